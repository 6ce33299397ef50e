import TextField, { type TextFieldEvent } from "./TextField";
import type { TextFieldOptions } from "./textFieldOptions";

const MAX_LENGTH = 16;

/**
 * The codes of keys that write nothing: Backspace, Tab, Enter, Escape, End, Home, the arrows,
 * Delete.
 */
const PASSING_KEYS = [8, 9, 13, 27, 35, 36, 37, 38, 39, 40, 46];
/** The codes of the decimal point on the number pad, and of the period. */
const POINTS = [110, 190];

interface Key {
	charCode?: number;
	keyCode?: number;
	ctrlKey?: boolean;
	metaKey?: boolean;
	preventDefault(): void;
}

/** A field for a card number, which is shown in groups of four digits. */
export default class CreditCardField extends TextField {
	constructor(options: TextFieldOptions) {
		super(options);
		// The pattern allows the blanks between the groups. Otherwise screen readers would call the
		// number invalid.
		Object.assign(this.textFieldAttributes, {
			autocomplete: "off",
			pattern: "[0-9 ]*",
		});
		this.addEvents({ "keydown input": "keyDown" });
	}

	override defaults(): Partial<TextFieldOptions> {
		return { ...super.defaults(), inputmode: "numeric" };
	}

	override className(): string {
		return `ui-input ui-input-text ui-input-credit-card ${this.addClass()}`;
	}

	/**
	 * Returns false for a key that writes neither a digit nor a point, or when the number is
	 * complete.
	 */
	keyDown(event: Key): boolean {
		const key = event.charCode || event.keyCode || 0;
		const isShortcut = event.ctrlKey || event.metaKey;
		if (isShortcut || PASSING_KEYS.includes(key)) return true;
		const hasRoom = withoutSpaces(this.getValue() ?? "").length < MAX_LENGTH;
		if (hasRoom && (isDigit(key) || POINTS.includes(key))) return true;
		event.preventDefault();
		return false;
	}

	/** Raises "change" without an event. */
	override onChange(_event?: TextFieldEvent): void {
		this.#groupDigits();
		super.onChange();
	}

	/** Groups the digits, and keeps the caret after the same digit. */
	#groupDigits(): void {
		const { input } = this;
		if (!input || input.selectionStart === null) return;
		const grouped = inGroups(input.value);
		if (grouped === input.value) return;
		const caret = inGroups(input.value.slice(0, input.selectionStart)).length;
		input.value = grouped;
		if (document.activeElement === input) input.setSelectionRange(caret, caret);
	}
}

/** Whether it is a digit of the upper row or of the number pad. */
function isDigit(key: number): boolean {
	return (key >= 48 && key <= 57) || (key >= 96 && key <= 105);
}

function inGroups(text: string): string {
	return withoutSpaces(text).replace(/\d{4}/g, "$& ").trim();
}

function withoutSpaces(text: string): string {
	return text.replace(/\s/g, "");
}
