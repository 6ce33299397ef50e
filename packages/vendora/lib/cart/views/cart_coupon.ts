/*
 * Builds the frame of the coupon block. Both titles are in it at once, and the subtitle, entry and
 * code start empty for the caller to fill.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<h2 class="heading js-title">${l("CART_COUPON->TITLE")}</h2>
<h2 class="heading js-title-active">${l("CART_COUPON->TITLE_ACTIVE")}</h2>
<div class="note js-subtitle"></div>
<div class="js-entry"></div>
<div class="active-coupon js-active">
	<b class="js-code"></b>
	<button type="button" class="inline-button js-remove">${l("CART_COUPON->REMOVE")}</button>
</div>`;

/**
 * A submit button acts through its form, so it must be placed inside one.
 */
export const apply = () =>
	html`<button type="submit" class="outline-button js-apply">${l("CART_COUPON->ACTIVATE")}</button>`;
