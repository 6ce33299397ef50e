/**
 * Reformats an input while its user types, and puts the caret back by counting digits, since a
 * format may add or remove other characters around them.
 */
export function toDigits(text: string): string {
	return text.replace(/\D/g, "");
}

/** Formats the text of an input. The caret stays behind the same digit. */
export function rewriteInput(
	input: HTMLInputElement | HTMLTextAreaElement | undefined,
	format: (text: string) => string,
): void {
	if (!input) return;
	const { value, selectionStart } = input;
	const text = format(value);
	if (text === value) return;
	input.value = text;
	if (document.activeElement !== input || selectionStart === null) return;
	const isAtEnd = selectionStart === value.length;
	const digits = toDigits(value.slice(0, selectionStart)).length;
	const caret = isAtEnd ? text.length : findPlace(text, digits);
	input.setSelectionRange(caret, caret);
}

function findPlace(text: string, digits: number): number {
	// With 3 digits and "12 34" the match is "12 3", so the caret goes to 4. If the new text has
	// fewer digits, nothing matches and the caret goes to the end.
	const before = new RegExp(`^(?:\\D*\\d){${digits}}`).exec(text);
	return before?.[0].length ?? text.length;
}
