/*
 * Builds the yes-or-no question about the loyalty card from the texts it is given.
 */
import { html } from "paneworks";
import RadioButtonsField from "../../core/views/widgets/RadioButtonsField";
import type { SignUpLabels } from "./signUpOptions";

/** Asks whether the customer already has a loyalty card. */
export function createCardQuestion(labels: SignUpLabels): RadioButtonsField {
	// The answers are the numbers 1 and 0. As 0 is falsy, a plain truth test can't tell "no" from
	// a missing answer.
	return new RadioButtonsField({
		field: "fidelityAsk",
		label: html`
<h2 class="heading">${labels.fidelityAskTitle}</h2>
<p class="note">${labels.fidelityAskDescription}</p>`,
		radioButtons: [
			{ value: 1, label: labels.fidelityAskYesLabel },
			{ value: 0, label: labels.fidelityAskNoLabel },
		],
		addClass: "fidelity-ask",
	});
}
