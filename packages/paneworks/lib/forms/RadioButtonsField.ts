import { $ } from "modelbase";
import message_holder, {
	messageId,
} from "../../templates/forms/message_holder";
import radio_buttons_field, {
	type RadioButton,
} from "../../templates/forms/radio_buttons_field";
import type { Given } from "../BaseView";
import { addContent, type Content, Markup, setContent } from "../utils/html";
import ChoiceField, { type ChoiceFieldOptions } from "./ChoiceField";

export interface RadioButtonsFieldOptions extends ChoiceFieldOptions {
	/** The name of the field, which all its radio buttons share. */
	field?: string;
	/** The id of a radio button is this prefix and its value. */
	fieldIdPrefix?: string;
	/** The button that is checked at first. The field has no value before the customer chooses one. */
	selectedValue?: string | number | null;
	/** The heading of the group: a text or an element. */
	label?: Content | HTMLElement | JQuery | null;
	radioButtons?: RadioButton[];
	radioButtonClass?: string;
}

type Filled = "field" | "fieldIdPrefix" | "radioButtons" | "radioButtonClass";

/** A group of radio buttons. Raises "change" with the chosen value. */
export default class RadioButtonsField extends ChoiceField<RadioButtonsFieldOptions> {
	declare options: RadioButtonsFieldOptions &
		Given<RadioButtonsFieldOptions, Filled>;
	selectedValue: unknown;

	constructor(options?: RadioButtonsFieldOptions) {
		super(options);
		this.addEvents({ "click .ui-radio-button": "onRadioButtonClick" });
	}

	override defaults(): RadioButtonsFieldOptions {
		return {
			...super.defaults(),
			field: "radio",
			fieldIdPrefix: `${this.cid}-radio-button-`,
			selectedValue: null,
			label: null,
			radioButtons: [
				{ label: "Yes", value: 1 },
				{ label: "No", value: 0 },
			],
			radioButtonClass: "radio-button",
			disabled: false,
			invalid: false,
			addClass: null,
		};
	}

	/** The second class has an en dash, as in the style sheets. */
	override className(): string {
		return `ui-input ui–radio-buttons ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { selectedValue } = this.options;
		this.#check(
			hasValue(this.selectedValue) ? this.selectedValue : selectedValue,
		);
	}

	renderRadioButtons(): void {
		const wrapper = this.el.querySelector(".ui-radio-wrapper");
		if (wrapper) setContent(wrapper, radio_buttons_field(this.options));
		this.applyDisabled();
	}

	getValue(): unknown {
		return this.selectedValue;
	}

	setValue(
		value: unknown,
		{ setRadioButton = true, silent = false } = {},
	): void {
		this.selectedValue = value;
		if (setRadioButton) this.#check(value);
		if (!silent) this.trigger("change", value);
	}

	/**
	 * A tap beside the radio button clicks the button, so that the form notices the edit. The
	 * default of that click isn't prevented, or the browser would undo the choice.
	 */
	onRadioButtonClick(event: JQuery.ClickEvent): void {
		event.stopPropagation();
		const radio: HTMLInputElement = event.currentTarget.querySelector("input");
		if (event.target === radio) {
			this.setValue(radio.value, { setRadioButton: false });
		} else {
			event.preventDefault();
			radio.click();
		}
	}

	#build(): void {
		const { field, fieldIdPrefix, invalid, label } = this.options;
		const heading = toElement(label ?? "");
		heading.classList.add("ui-radio-label");
		// The name of the group is the question alone, without the notes below it.
		const question = heading.querySelector("h2, h3") ?? heading;
		question.id ||= `${this.cid}-label`;
		const wrapper = $('<div class="ui-radio-wrapper" role="radiogroup">').attr({
			"aria-labelledby": question.id,
			"aria-describedby": invalid ? messageId(fieldIdPrefix) : null,
		});
		this.$el.empty().append(heading, wrapper);
		this.renderRadioButtons();
		if (!invalid) return;
		addContent(this.el, message_holder({ field, fieldId: fieldIdPrefix }));
	}

	#check(value: unknown): void {
		for (const radio of this.el.querySelectorAll("input")) {
			if (radio.value === String(value)) radio.checked = true;
		}
	}
}

function toElement(label: Content | HTMLElement | JQuery): HTMLElement {
	const isContent = typeof label === "string" || label instanceof Markup;
	const element = isContent ? undefined : $(label)[0];
	if (element) return element;
	const made = document.createElement("div");
	if (isContent) setContent(made, label);
	return made;
}

function hasValue(value: unknown): boolean {
	return value !== undefined && value !== null && value !== "";
}
