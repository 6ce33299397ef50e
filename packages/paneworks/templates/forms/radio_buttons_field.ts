/*
 * Builds one block for each radio button. All inputs take the field as their name, so the browser
 * lets only one of them be chosen.
 */
import { type Content, html } from "../../lib/utils/html";

export interface RadioButton {
	label: Content;
	value: string | number;
}

interface RadioButtons {
	field: string;
	/**
	 * The prefix and the value form the id: "size-" and 2 give "size-2". Values must differ, or
	 * labels would point to the same input.
	 */
	fieldIdPrefix: string;
	radioButtonClass: string;
	radioButtons: RadioButton[];
}

export default (data: RadioButtons) =>
	html`${data.radioButtons.map(({ label, value }) => {
		const id = `${data.fieldIdPrefix}${value}`;
		return html`
<div class="ui-radio-button ${data.radioButtonClass}">
	<input type="radio" id="${id}" data-field="${data.field}" name="${data.field}" value="${value}">
	<label for="${id}">${label}</label>
</div>`;
	})}`;
