/*
 * Lays out the newsletter settings: two rows with texts, marked by `js-` classes for the code that
 * adds the controls, and a privacy note with its own button text.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { privacyText } from "../../core/views/PrivacyCheck";

export default () => html`
<p>${l("USER_NEWSLETTER->DESCRIPTION")}</p>
<div class="switch-row js-newsletter"><span>${l("USER_NEWSLETTER->NEWSLETTER")}</span></div>
<div class="switch-row js-comfort"><span>${l("USER_NEWSLETTER->NEWSLETTER_COMFORT")}</span><i class="icon-curvy-size-outline"></i></div>
<p class="note">${privacyText(l("USER_NEWSLETTER->PRIVACY_POLICY"), l("USER_NEWSLETTER->PRIVACY_POLICY_BUTTON"))}</p>`;
