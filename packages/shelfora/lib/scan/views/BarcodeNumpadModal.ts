import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	html,
	ModalView,
	type ModalViewOptions,
	setContent,
	TextField,
} from "paneworks";
import { CoreBarView, type Optional, utils } from "vendora";
import { l } from "../../core/texts";
import barcode_numpad_modal from "./barcode_numpad_modal";
import { drawBarcode } from "./drawBarcode";
import "./BarcodeNumpadModal.css";

interface NumpadOptions extends ModalViewOptions {
	/** The kind of barcode in which the typed digits are drawn. */
	barcodeType?: string;
	/** The digits that are drawn before any are typed. */
	placeholder?: string;
}

/** Called without a code when the customer closes the dialog. */
type Done = (error?: null, code?: string) => void;

const FOCUS_DELAY_MS = 350;
const LENGTH = 14;
/** What changes the height by less, such as a bar about a call, is no keyboard. */
const LEAST_KEYBOARD_PX = 100;

/**
 * A dialog in which the customer types the number of a label that the camera can't read.
 * Raises "confirm" (code) or "close".
 */
export default class BarcodeNumpadModal extends ModalView<
	NumpadOptions,
	[error: null, code: string]
> {
	readonly #parts = new utils.ViewParts(this.el);
	readonly #bar: CoreBarView;
	/** The size of the dialog without a keyboard, in pixels. */
	#width = 0;
	#height = 0;
	#keyboardHeight = 0;
	/** Whether this phone makes the page smaller for the keyboard. Others lay the keyboard over it. */
	#isPageCut = false;
	readonly #size = new ResizeObserver(() => this.#onResize());
	readonly #field = new TextField({
		field: "barcode",
		id: "barcode-number",
		type: "tel",
		pattern: "[0-9]*",
		placeholder: "0".repeat(LENGTH),
		maxLength: LENGTH,
	});

	constructor(options?: NumpadOptions) {
		super(options);
		this.#bar = new CoreBarView({
			addClass: "barcode-numpad-bar",
			back: false,
			title: l("BARCODE_NUMPAD_MODAL->TITLE"),
			left: html`<i class="icon-cross js-close"></i>`,
			popViewOnBackButton: false,
		});
		for (const method of ["onNavigationLeftSideClick", "onConfirm"])
			this.debounce(method);
		this.listenTo(this.#bar, "leftClick", () =>
			this.onNavigationLeftSideClick(),
		);
		const { textFieldAttributes } = this.#field;
		textFieldAttributes["aria-label"] = l("BARCODE_NUMPAD_MODAL->LABEL");
		this.listenTo(this.#field, "change", this.onChangeText);
		this.listenTo(
			context.pubsub,
			"keyboard:willShow keyboard:hide",
			this.onChangeKeyboard,
		);
	}

	static showModal(...args: Optional<NumpadOptions, Done>): void {
		const [options, done] = utils.readOptional(args);
		new BarcodeNumpadModal(options).open(done);
	}

	override defaults(): NumpadOptions {
		return {
			...super.defaults(),
			buttons: {},
			barcodeType: env.TAG_BARCODE_TYPE,
			placeholder: "0".repeat(LENGTH),
		};
	}

	/** The analysts' name of the screen. */
	getName(): string {
		return "manual-barcode-page";
	}

	override addClass(): string {
		return "barcode-numpad-modal";
	}

	override events(): EventTable {
		return {
			...super.events(),
			"click .js-confirm": "onConfirm",
			"click .js-numpad": "onClickNumpad",
			"keydown input": "onKey",
		};
	}

	getNavigationBar(): CoreBarView {
		return this.#bar;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		this.#size.observe(this.el);
		const { $content } = this.cache;
		const [content] = $content;
		if (content) setContent(content, barcode_numpad_modal());
		this.addSubView("navigationBar", this.#bar);
		$content.before(this.#bar.render().el);
		this.makeBarcode(this.options.placeholder ?? "");
		this.showSubView("field", this.#field, ".js-numpad");
		this.#field.focus(FOCUS_DELAY_MS);
		return this;
	}

	onNavigationLeftSideClick(): void {
		this.onClose();
	}

	override onCancel(): void {
		this.onClose();
	}

	override onClose(event?: JQuery.TriggeredEvent): void {
		this.trigger("close");
		super.onClose(event);
	}

	/** A tap anywhere around the field puts the focus into it. */
	onClickNumpad(): void {
		this.#field.focus();
	}

	onKey({ key }: JQuery.KeyDownEvent): void {
		if (key === "Enter") this.onConfirm();
	}

	/** Everything but digits is taken out, also from a pasted text. */
	onChangeText(): void {
		const text = this.#field.getValue() ?? "";
		const digits = text.replace(/\D/g, "");
		if (digits !== text) this.#field.setValue(digits, { silent: true });
		this.makeBarcode(digits);
	}

	onConfirm(): void {
		this.#field.blur();
		const code = this.#field.getValue()?.replace(/\D/g, "") ?? "";
		this.trigger("confirm", code);
		this.answer(null, code);
		this.close();
	}

	/** Draws the typed digits as a barcode, filled up with zeros. */
	makeBarcode(value: string): void {
		if (!value) return;
		const { barcodeType = "", placeholder = "" } = this.options;
		const code = value.padEnd(LENGTH, "0");
		const bars =
			drawBarcode(code, barcodeType) ?? drawBarcode(placeholder, barcodeType);
		this.requestAnimationFrame(() => {
			if (!bars) return;
			this.#parts.mark("preview", "empty", code === placeholder);
			this.#parts.write("preview", bars);
		});
	}

	onChangeKeyboard(event?: { keyboardHeight?: number }): void {
		this.#keyboardHeight = event?.keyboardHeight ?? 0;
		this.#placeButton();
	}

	override onDestroy(): void {
		this.#size.disconnect();
		super.onDestroy();
	}

	/** With the same width, a keyboard has changed the height. Otherwise the phone was turned. */
	#onResize(): void {
		const { clientHeight, clientWidth } = this.el;
		if (clientWidth === this.#width) {
			this.#isPageCut ||= this.#height - clientHeight > LEAST_KEYBOARD_PX;
			return;
		}
		this.#width = clientWidth;
		this.#height = clientHeight;
		this.#placeButton();
	}

	/** The button stays above the keyboard. */
	#placeButton(): void {
		const room = this.#height - this.#keyboardHeight;
		const edge = this.#isPageCut ? "0px" : `max(0px, 100% - ${room}px)`;
		this.requestAnimationFrame(() =>
			this.el.style.setProperty("--keyboard", edge),
		);
	}
}
