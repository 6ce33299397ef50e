/*
 * Fills the blocking dialog with the text and button of its template, and leads a tap on that
 * button to `onClose`. Each call of `showModal` opens a new dialog.
 */
import type { EventTable } from "modelbase";
import type { Markup } from "paneworks";
import { l } from "../../country/localizations";
import { restartApp } from "../../device/restartApp";
import BlockingModal from "./BlockingModal";
import server_error_modal from "./server_error_modal";

/** Shown when the start fails, for example without a connection. Its button restarts the app. */
export default class ServerErrorModal extends BlockingModal {
	static showModal(): void {
		new ServerErrorModal().open();
	}

	override addClass(): string {
		return "server-error-modal";
	}

	override events(): EventTable {
		return { "click .js-server-error-modal-close-button": "onClose" };
	}

	/**
	 * Hides and destroys the dialog itself, because the inherited `close` does nothing.
	 */
	override onClose(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.el.style.display = "none";
		this.destroy();
		restartApp();
	}

	protected override describe(): Markup {
		return server_error_modal({ l });
	}
}
