import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";
import type { Choices, ChoiceValue, GroupBy } from "./choices";

/** All but the choices: the `collection` of a view is never a plain list. */
export interface SelectFieldSettings extends BaseViewOptions {
	field: string;
	/** The id of the select; by default one of its own. */
	fieldId?: string;
	label?: Content | null;
	/** The text of a first option that has no value. */
	empty?: string | null;
	/** The same, or true for a first option without a text. */
	firstOptionEmpty?: boolean | string;
	selectedValue?: ChoiceValue | null;
	groupBy?: GroupBy | null;
	/** What the options wait for, in milliseconds. */
	delayRender?: number | null;
	disabled?: boolean | null;
	/** A tap beside the select gives it the focus. */
	autoFocus?: boolean;
	/** Whether the keyboard has its bar of buttons for this field. */
	accessoryBar?: boolean;
	/** Gives the message of a failed validation its place. */
	invalid?: boolean | null;
	addClass?: string | null;
}

export interface SelectFieldOptions
	extends Omit<SelectFieldSettings, "collection"> {
	collection?: Choices;
}

export const SELECT_FIELD_DEFAULTS = {
	label: null,
	empty: null,
	firstOptionEmpty: false,
	selectedValue: null,
	groupBy: null,
	delayRender: null,
	disabled: null,
	autoFocus: false,
	accessoryBar: true,
	invalid: false,
	addClass: null,
} satisfies Partial<SelectFieldSettings>;
