import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="heading js-title">${l("CART_COUPON->TITLE")}</div>
<div class="heading js-title-active">${l("CART_COUPON->TITLE_ACTIVE")}</div>
<div class="note js-subtitle"></div>
<div class="js-entry"></div>
<div class="active-coupon js-active">
	<b class="js-code"></b>
	<button type="button" class="inline-button js-remove">${l("CART_COUPON->REMOVE")}</button>
</div>`;

export const apply = () =>
	html`<button type="submit" class="outline-button js-apply">${l("CART_COUPON->ACTIVATE")}</button>`;
