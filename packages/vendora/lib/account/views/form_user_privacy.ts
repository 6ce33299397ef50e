/*
 * Lays out the consents as an accordion with one section for each brand, all marked as collapsed
 * at first, and a shared save button at the end.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { privacyText } from "../../core/views/PrivacyCheck";
import save_button from "../../core/views/save_button";

interface UserPrivacyForm {
	brands: string[];
	privacyPolicyLabel?: string;
	privacyPolicyButtonLabel?: string;
}

/**
 * The position of a brand in `brands` numbers its container: two brands give `js-consents-0` and
 * `js-consents-1`. Code that fills the containers must use the same order. The same privacy text
 * stands in each section.
 */
export default ({ brands, ...texts }: UserPrivacyForm) => html`
<div class="header">
	<p class="note">${l("USER_PRIVACY->DESCRIPTION")}</p>
	<div class="pair">
		<b>${l("USER_PRIVACY->GROUP_BRAND")}</b>
		<button type="button" class="inline-button js-help">${l("USER_PRIVACY->HEADER_HELP")}</button>
	</div>
</div>
${brands.map(
	(brand, index) => html`
<div class="accordion">
	<button type="button" class="accordion-title js-brand" aria-expanded="false">${brand}</button>
	<div class="js-consents-${index}">
		<p class="note">${privacyText(texts.privacyPolicyLabel, texts.privacyPolicyButtonLabel)}</p>
	</div>
</div>`,
)}
${save_button(l("USER_PRIVACY->SAVE"))}`;
