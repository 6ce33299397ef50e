import type { Attributes } from "../../templates/forms/attributes";
import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";

export interface TextFieldOptions extends BaseViewOptions {
	/** The name of the field in its form. */
	field: string;
	/** The id of the input. By default it is `fieldId`, or else a unique one. */
	id?: string | null;
	fieldId?: string | null;
	/** Whether the field is a text area with several lines. */
	multiline?: boolean;
	label?: Content;
	/** The greatest number of characters. A counter shows how many are left. */
	maxLength?: number | null;
	type?: string;
	addClass?: string | null;
	/** Whether the label stays above the text also when the field is empty. */
	filled?: boolean;
	autocorrect?: boolean;
	spellcheck?: boolean | null;
	autocomplete?: string | null;
	/** With "numeric" the field takes digits alone, and needs no `pattern`. */
	inputmode?: string | null;
	pattern?: string | null;
	/** Whether there is a place for the message of a failed validation. */
	invalid?: boolean | null;
	/** Replaces the counter. It gets the length, in which a line break counts as two characters. */
	formatCharacterCount?: ((length: number) => void) | null;
	/** Whether the bar above the keyboard is shown for this field. */
	accessoryBar?: boolean;
	placeholder?: string | null;
	value?: string | number | null;
	disabled?: boolean;
	/** Whether the whole text is selected when the field gets the focus. */
	selectAll?: boolean;
	autocapitalize?: string | null;
	step?: string | number | null;
	min?: string | number | null;
	max?: string | number | null;
	tabindex?: number | null;
}

export const TEXT_FIELD_DEFAULTS = {
	fieldId: null,
	id: null,
	multiline: false,
	label: "",
	maxLength: null,
	type: "text",
	addClass: null,
	filled: false,
	autocorrect: false,
	spellcheck: null,
	autocomplete: null,
	inputmode: null,
	pattern: null,
	invalid: null,
	formatCharacterCount: null,
	accessoryBar: true,
	placeholder: null,
	value: null,
	disabled: false,
	selectAll: false,
	autocapitalize: null,
	step: null,
	min: null,
	max: null,
	tabindex: null,
} satisfies Partial<TextFieldOptions>;

/** The attributes of the input at the first render. */
export function inputAttributes(
	options: TextFieldOptions,
	ownId: string,
): Attributes {
	const { spellcheck } = options;
	return {
		"data-field": options.field,
		id: options.id || options.fieldId || ownId,
		maxlength: options.maxLength,
		step: options.step,
		autocorrect: options.autocorrect ? null : "off",
		autocomplete: options.autocomplete,
		spellcheck: typeof spellcheck === "boolean" ? String(spellcheck) : null,
		pattern: options.inputmode === "numeric" ? "[0-9]*" : options.pattern,
		inputmode: options.inputmode,
	};
}
