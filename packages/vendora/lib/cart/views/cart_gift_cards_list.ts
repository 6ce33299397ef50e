/*
 * Builds the frame of the gift card block; its list starts empty.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<h2 class="heading">${l("CART_GIFT_CARD->TITLE")}</h2>
<div class="js-list"></div>
<div class="note">${l("CART_GIFT_CARD->MESSAGE")}</div>`;
