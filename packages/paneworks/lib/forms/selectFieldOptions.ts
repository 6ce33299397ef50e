import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";
import type { Choices, ChoiceValue, GroupBy } from "./choices";

/** All options but the choices, since the `collection` of a view can't be a plain list. */
export interface SelectFieldSettings extends BaseViewOptions {
	field: string;
	/** The id of the select. By default it is a unique one. */
	fieldId?: string;
	label?: Content | null;
	/** The text of a first option that has no value. */
	empty?: string | null;
	/** The same as `empty`, or true for a first option without a text. */
	firstOptionEmpty?: boolean | string;
	selectedValue?: ChoiceValue | null;
	groupBy?: GroupBy | null;
	/** The delay before the options are built, in milliseconds. */
	delayRender?: number | null;
	disabled?: boolean | null;
	/** Whether a tap beside the select gives it the focus. */
	autoFocus?: boolean;
	/** Whether the bar above the keyboard is shown for this field. */
	accessoryBar?: boolean;
	/** Whether there is a place for the message of a failed validation. */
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
