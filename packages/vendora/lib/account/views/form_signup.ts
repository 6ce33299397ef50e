/*
 * Builds the whole registration form at once, with empty containers that are filled later. Options
 * can leave out the card service and the previous orders; the other parts are in the markup even
 * when a stage hides them. The `js-` names match the names of the parts in the stages, so a change
 * to one needs the other.
 */
import { html } from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import type { SignUpChoice, SignUpLabels } from "./signUpOptions";

/** All parts of the registration. `showStage` shows those of the current stage. */
export default (options: SignUpChoice & SignUpLabels) => {
	// Outside Italy this is false, and the paragraph with the alert is left out.
	const alert =
		currentCountryIsItaly() && l("SIGNUP->LAST_NAME_FIDELITY_ALERT");
	const service = l("SIGNUP->FIDELITY_SERVICE_TITLE");
	// With `applePay` the button shows just an icon, so its text moves to `aria-label` for screen
	// readers. "continue" is a plain button and doesn't submit the form; "create" does.
	const button = (name: string, type: string, text: string) => html`
<button type="${type}" class="important-button block-button js-${name}" ${options.applePay && html`aria-label="${text}"`}>${options.applePay ? html`<i class="icon-credit-card"></i>` : text}</button>`;
	return html`
<h1 class="title">${l("SIGNUP->PAGE_HEADER")}</h1>
<p class="note"><b>${l("SIGNUP->PAGE_HEADER_TEXT")}</b> ${l("SIGNUP->PAGE_HEADER_DESCRIPTION")}</p>
<div class="fields names js-names"></div>
${alert && html`<p class="note alert">${alert}</p>`}
<div class="js-ask"></div>
<div class="fields js-card"></div>
<div class="notice js-mismatch" tabindex="-1">
	<i class="icon-alert"></i>
	<div>
		<b>${l("SIGNUP->FIDELITY_ASK_MISMATCH_TITLE")}</b>
		<p class="note">${l("SIGNUP->FIDELITY_ASK_MISMATCH_DESCRIPTION")}</p>
	</div>
</div>
<div class="fields js-email" tabindex="-1"></div>
<div class="or js-or">${options.fidelityAskFormStep2Label}</div>
<div class="fields js-phone"></div>
<div class="fields js-account"></div>
${
	options.fidelityServiceSubscription &&
	html`
<div class="form-part js-service">
	${service && html`<h2 class="heading">${service}</h2>`}
	<div class="js-subscription"></div>
	<div class="note js-description">${l("SIGNUP->FIDELITY_SERVICE_DESCRIPTION")}</div>
</div>`
}
${options.previousOrders && html`<div class="form-part js-previousOrders"></div>`}
<div class="form-part js-privacy"></div>
${button("continue", "button", l("SIGNUP->PROCEED_BUTTON"))}
${button("create", "submit", l("SIGNUP->CREATE_ACCOUNT"))}`;
};
