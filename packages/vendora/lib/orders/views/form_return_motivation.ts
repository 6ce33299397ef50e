/*
 * Builds the form in which the customer picks one reason, with a place for an invalid choice and a
 * save button whose label the caller gives. The description and the pictures start hidden.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import save_button from "../../core/views/save_button";
import type ReturnReason from "../ReturnReason";

export default (reasons: ReturnReason[], buttonLabel: string) => html`
<div role="radiogroup" aria-label="${l("ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE")}">
	${reasons.map(reasonButton)}
</div>
<div class="ui-input-invalid" data-invalid-field="motivation"></div>
<div class="details js-description" hidden></div>
<div class="pictures js-photos" hidden></div>
${save_button(buttonLabel)}`;

function reasonButton(reason: ReturnReason) {
	// Ties the label to its input; the value of the input is the reason's code, or empty without
	// one.
	const id = `radio-${reason.id}`;
	return html`
	<div class="ui-radio-button">
		<input type="radio" name="motivation" data-field="motivation" id="${id}" value="${reason.get("code") ?? ""}">
		<label for="${id}">${reason.get("description")}</label>
	</div>`;
}
