import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import { $ } from "modelbase";
import modal from "../../templates/dialogs/modal";
import BaseView, { type BaseViewOptions, type Given } from "../BaseView";
import { dropFocus } from "../utils/focus";
import FocusKeeper from "./FocusKeeper";
import { pushDialog } from "./pushDialog";
import "./ModalView.css";
import { setContent } from "../utils/html";

/** The labels of the buttons by name, in the order of the toolbar. */
export type ModalButtons = Record<string, string>;
/** Whether each button is enabled, by its name. Only false disables a button. */
export type ModalEnables = Record<string, unknown>;

export interface ModalViewOptions extends BaseViewOptions {
	/** The stack on which the dialog lies. */
	viewstack?: ViewStack | null;
	/** With an empty record the dialog has no toolbar. */
	buttons?: ModalButtons;
	enables?: ModalEnables;
	/** Whether the content scrolls. */
	scroll?: boolean;
}

/** These elements exist from the first render on. */
interface ModalElements {
	$container: JQuery;
	$content: JQuery;
	content: HTMLElement;
	/** Undefined in a dialog without buttons. */
	$toolbar?: JQuery;
}

interface Tap {
	currentTarget?: unknown;
	preventDefault(): void;
}

/** After a tap a button ignores other taps for this time. */
const TAP_PAUSE_MS = 300;

/**
 * A dialog above the pages. A subclass fills it. A tap on the button "confirm" calls
 * `onConfirm`, if the dialog has it, and raises "confirm" unless that returns false.
 * A tap beside the dialog calls `onCancel` and raises "cancel". Neither closes the
 * dialog: the subclass or the listener does.
 *
 * A dialog that asks a question declares the values of its answer, and passes them to
 * `answer`. The callback of `open` is called once:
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
		const [content = this.el] = this.cache.$content;
		this.cache.content = content;
		content.classList.toggle("overflow-scroll", this.options.scroll === true);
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

	/** Without `enables` all new buttons are enabled. */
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
	 * Shows the dialog. The callback gets the answer. It gets no values when the dialog was closed
	 * without an answer: by a button, the phone's back button, a cleared stack or a sign-out.
	 */
	open(done?: (...answer: Answer | []) => void): this {
		this.#done = done;
		pushDialog(this, this.viewstack);
		return this;
	}

	/** Passes the answer to the callback of `open`. Only the first answer counts. */
	answer(...answer: Answer | []): void {
		const done = this.#done;
		this.#done = undefined;
		done?.(...answer);
	}

	/** Called when the customer cancels. */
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
		dropFocus();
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

	/** Keeps a finger on the overlay from scrolling the page behind it. */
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
		this.#focus.restore();
		super.onDestroy();
	}

	/** The element of a dialog can contain another dialog, which one of its pages has opened. */
	#isOfInnerDialog({ currentTarget }: Tap): boolean {
		if (!(currentTarget instanceof Element)) return false;
		return currentTarget.closest(".ui-modal") !== this.el;
	}

	/** The Escape key taps the overlay, so that it does the same in every subclass. */
	#tapOverlay(): void {
		this.el.querySelector<HTMLElement>(":scope > .overlay")?.click();
	}
}

function disable($button: JQuery, disabled: boolean): void {
	if (disabled) $button.attr("disabled", "disabled");
	else $button.removeAttr("disabled");
}
