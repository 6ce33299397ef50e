import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import { $ } from "modelbase";
import modal from "../../templates/dialogs/modal";
import BaseView, { type BaseViewOptions, type Given } from "../BaseView";
import FocusKeeper from "./FocusKeeper";
import { pushDialog } from "./pushDialog";
import "./ModalView.css";
import { setContent } from "../utils/html";

/** The labels by the name of their button, in the order of the toolbar. */
export type ModalButtons = Record<string, string>;
/** By the name of the button; only false disables it. */
export type ModalEnables = Record<string, unknown>;

export interface ModalViewOptions extends BaseViewOptions {
	/** The stack that the dialog is closed from. */
	viewstack?: ViewStack | null;
	/** An empty record gives a dialog without a toolbar. */
	buttons?: ModalButtons;
	enables?: ModalEnables;
	/** Whether the content scrolls. */
	scroll?: boolean;
}

/** There from the first render on. */
interface ModalElements {
	$container: JQuery;
	$content: JQuery;
	/** Missing in a dialog without buttons. */
	$toolbar?: JQuery;
}

interface Tap {
	currentTarget?: unknown;
	preventDefault(): void;
}

/** For that long a button that was tapped takes no other tap. */
const TAP_PAUSE_MS = 300;

/**
 * A dialog above the pages, which a subclass fills. A tap on the button "confirm"
 * calls `onConfirm`, when the dialog has it, and then raises "confirm", unless the
 * handler returned false. A tap beside the dialog calls `onCancel` and raises
 * "cancel"; closing is left to whoever listens.
 *
 * A dialog that asks something names the values of its answer, and gives them with
 * `answer`. The caller hears of it once:
 *
 *     class SizeModal extends ModalView<ModalViewOptions, [size: string]> {
 *       onSizeClick(event) {
 *         this.answer(event.currentTarget.value);
 *         this.close();
 *       }
 *     }
 *     new SizeModal().open((size) => {
 *       if (size) add(size);
 *     });
 */
export default class ModalView<
	Options extends ModalViewOptions = ModalViewOptions,
	Answer extends unknown[] = [],
> extends BaseView<Options> {
	declare options: Options & Given<ModalViewOptions, "buttons" | "enables">;
	declare cache: ModalElements & Record<string, unknown>;
	viewstack: ViewStack | null | undefined;
	template = modal;
	buttons: ModalButtons;
	enables: ModalEnables;
	#focus: FocusKeeper;
	#done: ((...answer: Answer | []) => void) | undefined;

	constructor(options?: Options) {
		super(options);
		this.viewstack = this.options.viewstack;
		delete this.options.viewstack;
		this.addEvents({
			"click .toolbar button": "onButtonClick",
			"click .overlay": "cancel",
			"touchmove .overlay": "onOverlayTouchMove",
		});
		this.buttons = this.options.buttons;
		this.enables = this.options.enables;
		this.#focus = new FocusKeeper(this.el, () => this.#tapOverlay());
	}

	override defaults(): ModalViewOptions {
		return {
			...super.defaults(),
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			buttons: { cancel: "Cancel", confirm: "Ok" },
			enables: { confirm: true, cancel: true },
			scroll: true,
		};
	}

	override className(): string {
		return `ui-modal ${this.addClass()}`;
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		setContent(this.el, this.template());
		this.cache.$container = this.$(".js-container").first();
		this.cache.$content = this.$(".js-content").first();
		this.cache.$content.toggleClass(
			"overflow-scroll",
			this.options.scroll === true,
		);
		this.renderToolbar();
		return this;
	}

	renderToolbar(): void {
		const buttons = Object.entries(this.buttons);
		this.cache.$toolbar?.empty();
		this.$el.toggleClass("has-toolbar", buttons.length > 0);
		if (buttons.length === 0) return;
		this.cache.$toolbar ??= $('<div class="toolbar">').appendTo(
			this.cache.$container,
		);
		for (const [name, label] of buttons) {
			if (typeof label !== "string" || !label) continue;
			const $button = $('<button type="button">')
				.attr("data-button-name", name)
				.addClass(["button", name])
				.text(label)
				.appendTo(this.cache.$toolbar);
			this.cache[`button-${name}`] = $button;
			disable($button, this.enables[name] === false);
		}
	}

	/** Without `enables` every new button is enabled. */
	setButtons(buttons: ModalButtons, enables?: ModalEnables): void {
		this.buttons = buttons;
		this.enables =
			enables ??
			Object.fromEntries(Object.keys(buttons).map((name) => [name, true]));
		if (this.rendered) this.renderToolbar();
	}

	setButtonEnabled(name: string, enabled: boolean): void {
		this.enables[name] = enabled;
		const $button = this.cache[`button-${name}`] as JQuery | undefined;
		if ($button) disable($button, !enabled);
	}

	isButtonEnabled(name: string): unknown {
		return this.enables[name];
	}

	/**
	 * Shows the dialog. The callback gets the answer, or no values when the dialog goes
	 * without one: closed, by the phone's back button, with its stack or at a sign-out.
	 */
	open(done?: (...answer: Answer | []) => void): this {
		this.#done = done;
		pushDialog(this, this.viewstack);
		return this;
	}

	/** Tells the caller what was chosen. Only the first answer counts. */
	answer(...answer: Answer | []): void {
		const done = this.#done;
		this.#done = undefined;
		done?.(...answer);
	}

	/** What a subclass does when the customer cancels. */
	onCancel?(): unknown;

	cancel(event?: Tap): void {
		if (event && this.#isOfInnerDialog(event)) return;
		event?.preventDefault();
		this.onCancel?.();
		this.trigger("cancel");
	}

	onClose(event?: Tap): void {
		event?.preventDefault();
		this.close();
	}

	close(): void {
		const { activeElement } = document;
		if (activeElement instanceof HTMLElement) activeElement.blur();
		this.viewstack?.popView(this, { animated: true });
	}

	onButtonClick(event: JQuery.TriggeredEvent): void {
		if (this.#isOfInnerDialog(event)) return;
		event.preventDefault();
		const name = $(event.currentTarget).attr("data-button-name");
		if (!name || this.cache[name] === true) return;
		this.cache[name] = true;
		setTimeout(() => {
			this.cache[name] = false;
		}, TAP_PAUSE_MS);
		const handler = `on${name.charAt(0).toUpperCase()}${name.slice(1)}`;
		const handlers = this as unknown as Record<string, unknown>;
		const handle = handlers[handler];
		if (typeof handle === "function" && handle.call(this) === false) return;
		this.trigger(name);
	}

	/** Nothing behind the dialog scrolls. */
	onOverlayTouchMove(event: Tap): void {
		event.preventDefault();
	}

	onActivate(_firstTime: boolean): void {
		this.#focus.keep();
	}

	onBeforeDeactivate(): void {
		this.#focus.release();
	}

	onPop(): void {
		this.answer();
	}

	override onDestroy(): void {
		this.answer();
		this.#focus.giveBack();
		super.onDestroy();
	}

	/** A dialog opened from a page of this one stands inside its element. */
	#isOfInnerDialog({ currentTarget }: Tap): boolean {
		if (!(currentTarget instanceof Element)) return false;
		return currentTarget.closest(".ui-modal") !== this.el;
	}

	/** The Escape key does what a tap beside the dialog does, in every subclass. */
	#tapOverlay(): void {
		this.el.querySelector<HTMLElement>(":scope > .overlay")?.click();
	}
}

function disable($button: JQuery, disabled: boolean): void {
	if (disabled) $button.attr("disabled", "disabled");
	else $button.removeAttr("disabled");
}
