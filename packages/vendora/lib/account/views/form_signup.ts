import { html } from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";

/** What shows of it when, the stages of the registration say. */
export default () => {
	const alert =
		currentCountryIsItaly() && l("SIGNUP->LAST_NAME_FIDELITY_ALERT");
	const service = l("SIGNUP->FIDELITY_SERVICE_TITLE");
	return html`
<h1 class="title">${l("SIGNUP->PAGE_HEADER")}</h1>
<p class="note"><b>${l("SIGNUP->PAGE_HEADER_TEXT")}</b> ${l("SIGNUP->PAGE_HEADER_DESCRIPTION")}</p>
<div class="fields js-names"></div>
${alert && html`<p class="note alert">${alert}</p>`}
<div class="js-ask"></div>
<div class="fields js-card"></div>
<div class="mismatch js-mismatch" tabindex="-1">
	<i class="icon-alert"></i>
	<div>
		<b>${l("SIGNUP->FIDELITY_ASK_MISMATCH_TITLE")}</b>
		<p class="note">${l("SIGNUP->FIDELITY_ASK_MISMATCH_DESCRIPTION")}</p>
	</div>
</div>
<div class="fields js-email" tabindex="-1"></div>
<div class="or js-or">${l("SIGNUP->FIDELITY_ASK_MISMATCH_LABEL")}</div>
<div class="fields js-phone"></div>
<div class="fields js-account"></div>
<div class="part js-service">
	${service && html`<h2 class="heading">${service}</h2>`}
	<div class="js-subscription"></div>
	<div class="note js-description">${l("SIGNUP->FIDELITY_SERVICE_DESCRIPTION")}</div>
</div>
<div class="part js-previousOrders"></div>
<div class="part js-privacy"></div>
<button type="button" class="important-button block-button js-continue">${l("SIGNUP->PROCEED_BUTTON")}</button>
<button class="important-button block-button js-create">${l("SIGNUP->CREATE_ACCOUNT")}</button>`;
};
