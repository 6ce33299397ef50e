import { CheckboxField, html } from "paneworks";
import { l } from "../../core/country/localizations";
import RadioButtonsField from "../../core/views/widgets/RadioButtonsField";

/** Whether she has a loyalty card already. */
export function createCardQuestion(): RadioButtonsField {
	return new RadioButtonsField({
		field: "fidelityAsk",
		label: html`
<h2 class="heading">${l("SIGNUP->FIDELITY_ASK_TITLE")}</h2>
<p class="note">${l("SIGNUP->FIDELITY_ASK_DESCRIPTION")}</p>`,
		radioButtons: [
			{ value: 1, label: l("SIGNUP->FIDELITY_ASK_YES") },
			{ value: 0, label: l("SIGNUP->FIDELITY_ASK_NO") },
		],
		addClass: "fidelity-ask",
	});
}

/** Whether she wants one. */
export function createSubscription(): CheckboxField {
	return new CheckboxField({
		field: "fidelityServiceSubscription",
		label: l("SIGNUP->FIDELITY_SERIVCE_SUBSCRIPTION"),
	});
}

/** That she has read how her data is treated; the text stands behind "click:link". */
export function createPrivacyCheck(): CheckboxField {
	return new CheckboxField({
		field: "privacy",
		label: `${l("SIGNUP->PRIVACY_POLICY")} `,
		link: l("SIGNUP->PRIVACY_POLICY_BUTTON"),
		invalid: true,
	});
}
