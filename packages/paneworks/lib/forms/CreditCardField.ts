import TextField, { type TextFieldEvent } from "./TextField";
import type { TextFieldOptions } from "./textFieldOptions";

const MAX_LENGTH = 16;

/** Backspace, Tab, Enter, Escape, End to the arrows, Delete: they write nothing. */
const PASSING_KEYS = [8, 9, 13, 27, 35, 36, 37, 38, 39, 40, 46];
/** The decimal point of the number pad, and the period. */
const POINTS = [110, 190];

interface Key {
	charCode?: number;
	keyCode?: number;
	ctrlKey?: boolean;
	metaKey?: boolean;
	preventDefault(): void;
}

/** A field for a card number, which it shows in groups of four digits. */
export default class CreditCardField extends TextField {
	constructor(options: TextFieldOptions) {
		super(options);
		// Its groups would make a number wrong for screen readers.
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

	/** False when the key would write what no card number has, or more than it has. */
	keyDown(event: Key): boolean {
		const key = event.charCode || event.keyCode || 0;
		const isShortcut = event.ctrlKey || event.metaKey;
		if (isShortcut || PASSING_KEYS.includes(key)) return true;
		const hasRoom = withoutSpaces(this.getValue() ?? "").length < MAX_LENGTH;
		if (hasRoom && (isDigit(key) || POINTS.includes(key))) return true;
		event.preventDefault();
		return false;
	}

	/** The "change" that it raises carries no event. */
	override onChange(_event?: TextFieldEvent): void {
		this.#group();
		super.onChange();
	}

	/** The caret stays behind the digit that it stood behind. */
	#group(): void {
		const { input } = this;
		if (!input || input.selectionStart === null) return;
		const grouped = inGroups(input.value);
		if (grouped === input.value) return;
		const caret = inGroups(input.value.slice(0, input.selectionStart)).length;
		input.value = grouped;
		if (document.activeElement === input) input.setSelectionRange(caret, caret);
	}
}

/** Of the upper row, or of the number pad. */
function isDigit(key: number): boolean {
	return (key >= 48 && key <= 57) || (key >= 96 && key <= 105);
}

function inGroups(text: string): string {
	return withoutSpaces(text).replace(/\d{4}/g, "$& ").trim();
}

function withoutSpaces(text: string): string {
	return text.replace(/\s/g, "");
}
