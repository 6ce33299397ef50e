/*
 * Holds the markup for buying a gift card. The parts are functions, so their texts are looked up
 * at the time of rendering. Classes that start with "js-" mark the slots and buttons that code can
 * find.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export const giftcard_buy = () => html`
<div class="js-container">
<div class="column-pictures js-banners"></div>
<p class="giftcard-help note">${l("GIFCARD->HELP_LABEL")} <button type="button" class="inline-button js-faq">${l("GIFCARD->FAQ_BUTTON")}</button> ${l("GIFCARD->HELP_CONTACT_LABEL")}</p>
<div class="js-form"></div>
<p class="giftcard-footer note">${l("GIFTCARD->SHIPPING_NOTES")}</p>
</div>`;

/** A picture and two lines, as the editors' banners are. */
export const giftcard_placeholder = () => html`
<div class="giftcard-banners-placeholder">
	<div class="banner-view"><div class="ui-image"></div></div>
	<div class="banner-text"><div class="skeleton line"></div><div class="skeleton line"></div></div>
</div>`;

/**
 * The button starts as disabled in two ways, by its class and by aria-disabled, and both have to
 * change together when it is enabled.
 */
export const giftcard_buy_form = () => html`
<h2 class="heading">${l("GIFTCARD->SELECT_AMOUNT")}</h2>
<div class="js-amounts"></div>
<p class="note js-range"></p>
<div class="js-own-amount"></div>
<div class="present js-present"></div>
<div class="agreement js-agreement"></div>
<button class="important-button block-button disabled js-add-to-cart" aria-disabled="true"><i class="icon-cart"></i>${l("GIFTCARD->ADD_TO_CART")}</button>`;

/**
 * The button is a value inside the translated sentence, so each language decides where it stands.
 * Its type keeps it from submitting a form around it.
 */
export const agreement = () =>
	l("GIFTCARD->AGREE_TO_ADD_TO_CART", {
		agreeToAddToCartButton: html`<button type="button" class="inline-button link-rules js-rules">${l("GIFTCARD->AGREE_TO_ADD_TO_CART_BUTTON")}</button>`,
	});
