/*
 * Lays out the payment option with title and description from the caller. The status text starts
 * empty, and the save button comes from a shared template.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import save_button from "../../core/views/save_button";

interface Texts {
	payPalOptionTitle?: string;
	payPalOptionDescription?: string;
}

export default (texts: Texts) => html`
<h2 class="heading">${texts.payPalOptionTitle}</h2>
<p class="note">${texts.payPalOptionDescription}</p>
<div class="switch-row js-switch"><span class="js-status"></span></div>
${save_button(l("USER_PAYMENT_OPTIONS->SAVE"))}`;
