/*
 * Builds the markup of one card with a place for its security code. Only the labels are filled in
 * here; name, number, expiry, brand and code field are empty places with js- classes.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="lines">
	<b class="js-name"></b>
	<div class="js-number"></div>
	<div class="js-expiry"></div>
</div>
<span class="brand-mark js-brand"></span>
<div class="code js-code">
	<div>${l("FAST_CHECKOUT->CVV_LABEL")} <button type="button" class="inline-button js-help">${l("FAST_CHECKOUT->CVV_HELP")}</button></div>
	<div class="js-code-field"></div>
	<div class="ui-input-invalid" id="fav-cvc-invalid" data-invalid-field="fav_card_cvn"></div>
</div>
<button type="button" class="inline-button js-change-card">${l("FAST_CHECKOUT->CHANGE_CARD")}</button>`;
