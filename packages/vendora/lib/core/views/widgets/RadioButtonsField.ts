import { RadioButtonsField as RadioButtons } from "paneworks";
import "./RadioButtonsField.css";

/** Radios whose first choice counts as the customer's own, until she makes another. */
export default class RadioButtonsField extends RadioButtons {
	/** The second class has an en dash, as the kit's. */
	override className(): string {
		return `ui-base-view ui–radio-buttons ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const { selectedValue } = this.options;
		const isOpen = (this.getValue() ?? "") === "";
		if (isOpen && (selectedValue ?? null) !== null)
			this.setValue(selectedValue, { silent: true });
	}
}
