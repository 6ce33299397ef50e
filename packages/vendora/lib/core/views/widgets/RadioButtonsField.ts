import { RadioButtonsField as RadioButtons } from "paneworks";
import "./RadioButtonsField.css";

/** Radio buttons whose preselected choice counts as the field's value. */
export default class RadioButtonsField extends RadioButtons {
	/** The second class has an en dash, as in `paneworks`. */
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
