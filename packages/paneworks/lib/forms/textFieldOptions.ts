import type { Attributes } from "../../templates/forms/attributes";
import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";

export interface TextFieldOptions extends BaseViewOptions {
	/** The name of the field in its form. */
	field: string;
	/** The id of the input: by default `fieldId`, else one of its own. */
	id?: string | null;
	fieldId?: string | null;
	/** A text area in place of an input. */
	multiline?: boolean;
	label?: Content;
	/** A counter tells how many characters are left. */
	maxLength?: number | null;
	type?: string;
	addClass?: string | null;
	/** The label stays out of the way when the customer leaves the field empty. */
	filled?: boolean;
	autocorrect?: boolean;
	spellcheck?: boolean | null;
	autocomplete?: string | null;
	/** "numeric" stands for digits alone, in place of a `pattern`. */
	inputmode?: string | null;
	pattern?: string | null;
	/** Gives the message of a failed validation its place. */
	invalid?: boolean | null;
	/** Takes the place of the counter; gets the length, in which a line break is two. */
	formatCharacterCount?: ((length: number) => void) | null;
	/** Whether the keyboard has its bar of buttons for this field. */
	accessoryBar?: boolean;
	placeholder?: string | null;
	value?: string | number | null;
	disabled?: boolean;
	/** Selects the whole text when the field gets the focus. */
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

/** The attributes that the input has from the start. */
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
