/*
 * Lays out the totals of the cart as labelled pairs, with the amounts, the title and the text of
 * the button left empty for other code to fill.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The name goes into three hooks: "coupon" gives `js-coupon`, `js-coupon-label` and
 * `js-coupon-value`. Renaming one here cuts off the code that looks for them.
 */
const line = (name: string, label: string, mark = "") => html`
<div class="pair ${mark} js-${name}"><span class="js-${name}-label">${label}</span><span class="js-${name}-value"></span></div>`;

export default () => html`
<h2 class="heading js-title"></h2>
${line("payment", l("CART_SUMMARY->PAYMENT_INFO"))}
${line("subtotal", l("CART_SUMMARY->SUBTOTAL"))}
<div class="js-promotions"></div>
${line("coupon", l("CART_SUMMARY->COUPON_DISCOUNTS"))}
${line("fidelity", l("CART_SUMMARY->FIDELITY_DISCOUNT"))}
${line("delivery", l("CART_SUMMARY->DELIVERY_COST"))}
<div class="note js-delivery-information"></div>
<div class="pair total"><span>${l("CART_SUMMARY->TOTAL")}</span><span class="js-total"></span></div>
<div class="js-gift-cards"></div>
${line("remaining", l("CART_SUMMARY->REMAINING_TO_PAY"), "total")}
<button type="button" class="important-button block-button js-checkout"></button>`;
