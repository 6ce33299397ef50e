/*
 * Shows a small dialog with an exit and a cancel button at the place the caller hands in, and
 * gives the caller's callback one boolean. The exit button answers true and then closes;
 * cancelling just closes. The markup and the place are set at the first render only.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, ModalView, type ModalViewOptions, setContent } from "paneworks";
import { getStoreName } from "../../core/currentVisit";
import { l } from "../../core/texts";

/** In pixels. */
export interface Place {
	top?: number;
	left?: number;
	right?: number;
	bottom?: number;
}

interface ExitModalOptions extends ModalViewOptions {
	/** The place of the button that opened the dialog. */
	position?: Place;
}

/** Asks whether the customer leaves the store. Raises "exit" or "cancel". */
export default class BannerInStoreExitModal extends ModalView<
	ExitModalOptions,
	[leaves: boolean]
> {
	/**
	 * Set once the dialog is cancelled, so that a late click on the exit button no longer makes
	 * the customer leave.
	 */
	cancelled = false;

	static showModal(
		options: ExitModalOptions,
		done: (leaves: boolean) => void,
	): void {
		// A dialog that closes without an answer counts as staying.
		new BannerInStoreExitModal(options).open((leaves = false) => done(leaves));
	}

	override defaults(): ExitModalOptions {
		return { ...super.defaults(), position: {}, buttons: {}, scroll: false };
	}

	override addClass(): string {
		return "banner-instore-exit-button-modal";
	}

	override events(): EventTable {
		return {
			...super.events(),
			"click .js-exit": "onExitClick",
			"click .js-cancel": "onCancelClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { $container, $content } = this.cache;
		// The dialog hangs from the top right corner, so left and bottom aren't used. A missing
		// side counts as 0.
		const { top = 0, right = 0 } = this.options.position ?? {};
		$container.css({ top, right });
		this.el.ariaLabel = l("HOME->INSTORE_EXIT");
		const [content] = $content;
		if (content)
			setContent(
				content,
				html`
<button type="button" class="button-exit js-exit">${l("HOME->INSTORE_EXIT")}</button>
<button type="button" class="button-cancel js-cancel" aria-label="${l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE")}"><i class="icon-cross"></i></button>`,
			);
		return this;
	}

	override onClose(event?: JQuery.TriggeredEvent): void {
		this.trigger("cancel");
		super.onClose(event);
	}

	override onCancel(): void {
		this.cancelled = true;
		this.close();
	}

	onExitClick(): void {
		if (this.cancelled) return;
		// Read before the answer, because the caller may leave the store on it.
		const data = { storeName: getStoreName() };
		context.pubsub.trigger("analytics", "banner_instore_exit_button", data);
		this.trigger("exit");
		this.answer(true);
		this.close();
	}

	onCancelClick(): void {
		this.cancel();
	}
}
