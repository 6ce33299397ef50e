import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<p>${l("USER_NEWSLETTER->DESCRIPTION")}</p>
<div class="switch-row js-newsletter"><span>${l("USER_NEWSLETTER->NEWSLETTER")}</span></div>
<div class="switch-row js-comfort"><span>${l("USER_NEWSLETTER->NEWSLETTER_COMFORT")}</span><i class="icon-curvy-size-outline"></i></div>
<p class="note">${l("USER_NEWSLETTER->PRIVACY_POLICY")} <button type="button" class="inline-button js-policy">${l("USER_NEWSLETTER->PRIVACY_POLICY_BUTTON")}</button></p>`;
