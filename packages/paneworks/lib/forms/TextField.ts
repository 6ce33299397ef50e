import context from "ambientbox";
import { hideAccessoryBar, showAccessoryBar } from "platform/keyboard";
import type { Attributes } from "../../templates/forms/attributes";
import text_field from "../../templates/forms/text_field";
import BaseView from "../BaseView";
import { bringsKeyboard } from "../utils/focus";
import { type Content, setContent } from "../utils/html";
import { fieldIdOf } from "./fieldIdOf";
import requireField from "./requireField";
import {
	inputAttributes,
	TEXT_FIELD_DEFAULTS,
	type TextFieldOptions,
} from "./textFieldOptions";
import "./fieldBox.css";
import "./TextField.css";

/** A key or change event of the input, or the key event of `setValue`. */
export type TextFieldEvent = KeyboardEvent | JQuery.TriggeredEvent;

/** The key code of a text that the program sets. Listeners for typed digits ignore it. */
const PROGRAM_KEY_CODE = 115;

/**
 * A text input with its label. Raises "focus" and "blur" with itself, and "change" with the
 * event and itself, for the first time when it renders.
 */
export default class TextField<
	Options extends TextFieldOptions = TextFieldOptions,
> extends BaseView<Options> {
	/** The attributes of the input. */
	textFieldAttributes: Attributes;
	isAndroid: boolean;
	/** These elements exist from the first render on. */
	input: HTMLInputElement | HTMLTextAreaElement | undefined;
	label: HTMLElement | undefined;
	counter: HTMLElement | undefined;

	constructor(options: Options) {
		super(requireField(options));
		// The option `id` is that of the input, but the library gives it to the view's element, too.
		this.el.removeAttribute("id");
		const { name, version } = context.device?.getOS() ?? {};
		this.isAndroid = name === "Android";
		if (this.isAndroid && Number(version) < 5) {
			Object.assign(this.options, { filled: true });
		}
		this.textFieldAttributes = inputAttributes(this.options, fieldIdOf(this));
		this.$el.addClass(this.options.addClass ?? "");
		this.addEvents({
			"click label": "onClickLabel",
			"focus input, textarea": "onFocus",
			"blur input, textarea": "onBlur",
			"change input, textarea": "onChange",
			"keyup input, textarea": "onChange",
			// A pasted or dictated text comes without a key event.
			"input input, textarea": "followText",
			"fill input, textarea": "followText",
		});
		this.el.addEventListener("touchstart", () => this.onTouchStart(), {
			passive: true,
		});
	}

	override defaults(): Partial<TextFieldOptions> {
		return { ...super.defaults(), ...TEXT_FIELD_DEFAULTS };
	}

	override className(): string {
		return `ui-input ui-input-text ${this.addClass()}`;
	}

	get enableCharacterCount(): boolean {
		return this.counter !== undefined;
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { disabled, filled, value } = this.options;
		const attributes = this.textFieldAttributes;
		setContent(this.el, text_field({ ...this.options, attributes }));
		this.input = this.$("input, textarea")[0] as typeof this.input;
		this.label = this.$("label")[0];
		this.counter = this.$(".ui-input-character-count")[0];
		this.$el
			.toggleClass(
				"ui-input-character-count-enabled",
				this.enableCharacterCount,
			)
			.toggleClass("disabled", disabled === true);
		this.setValue(value);
		if (filled) this.el.classList.add("filled");
	}

	/**
	 * Gives the input the focus. A second call replaces a delayed one. When the customer goes to
	 * another field during the delay, the focus stays there.
	 */
	focus(delay = 0): this {
		const { activeElement: before } = document;
		clearTimeout(this.cache.focusTimer as number | undefined);
		this.cache.focusTimer = setTimeout(() => {
			const { activeElement: now } = document;
			const hasGoneOn = now && now !== before && bringsKeyboard(now);
			if (delay === 0 || !hasGoneOn) this.input?.focus();
		}, delay);
		return this;
	}

	blur(): void {
		this.input?.blur();
	}

	/** Null before the first render. */
	getValue(): string | null {
		return this.input?.value ?? null;
	}

	setValue(
		value: string | number | null | undefined,
		{ silent = false } = {},
	): this {
		if (!this.input) {
			Object.assign(this.options, { value });
			return this;
		}
		this.input.value = String(value ?? "");
		const event = new KeyboardEvent("keypress", { keyCode: PROGRAM_KEY_CODE });
		if (silent) this.followText();
		else this.onChange(event);
		return this;
	}

	/** Empties the input without raising "change". */
	clear(): void {
		this.setValue("", { silent: true });
	}

	getFieldName(): string {
		return this.options.field;
	}

	setLabel(label: Content): void {
		Object.assign(this.options, { label });
		if (!this.input) return;
		if (!this.label) {
			this.label = document.createElement("label");
			this.label.setAttribute("for", this.input.id);
			this.el.prepend(this.label);
		}
		setContent(this.label, label);
	}

	enable(enabled: boolean): void {
		this.disabled(!enabled);
	}

	disabled(disabled: boolean): void {
		Object.assign(this.options, { disabled });
		if (!this.input) return;
		this.requestAnimationFrame(() => {
			this.$el.toggleClass("disabled", disabled);
			this.input?.toggleAttribute("disabled", disabled);
		});
	}

	/** Each line break counts as two characters. */
	textFieldLength(): number {
		const text = this.getValue() ?? "";
		return text.length + text.split("\n").length - 1;
	}

	formatCharacterCount(length: number): void {
		const { formatCharacterCount } = this.options;
		if (typeof formatCharacterCount === "function") {
			formatCharacterCount.call(this, length);
		} else if (this.counter) {
			const most = Number(this.input?.getAttribute("maxlength"));
			this.counter.textContent = String(most - length);
		}
	}

	/** Updates the counter and the label after any change of the text. */
	followText(): void {
		this.formatCharacterCount(this.textFieldLength());
		this.$el.toggleClass("filled", this.#holdsText());
	}

	onChange(event?: TextFieldEvent): void {
		this.#cutText();
		this.followText();
		this.trigger("change", event, this);
	}

	onFocus(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		if (this.options.selectAll) this.input?.select();
		this.el.classList.add("active");
		this.trigger("focus", this);
	}

	onBlur(_event: JQuery.TriggeredEvent): void {
		const isFilled = this.#holdsText() || this.options.filled === true;
		this.$el.removeClass("active").toggleClass("filled", isFilled);
		this.trigger("blur", this);
	}

	onTouchStart(): void {
		if (this.options.accessoryBar) showAccessoryBar();
		else hideAccessoryBar();
	}

	/**
	 * Gives the focus itself, because the label could find a field with the same id on a page
	 * below.
	 */
	onClickLabel(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.focus();
	}

	/**
	 * Whether the input shows a text. An incomplete date or number is shown, too, but its value is
	 * empty.
	 */
	#holdsText(): boolean {
		return this.textFieldLength() > 0 || this.input?.validity.badInput === true;
	}

	/** Cuts a text that is too long. Android's keyboards ignore the `maxlength` of an input. */
	#cutText(): void {
		const { maxLength } = this.options;
		if (!this.isAndroid || typeof maxLength !== "number" || !this.input) return;
		const { value } = this.input;
		if (value.length > maxLength) this.input.value = value.slice(0, maxLength);
	}
}
