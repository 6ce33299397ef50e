/*
 * Builds a dialog that offers to move a product to the wishlist instead of deleting it.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The close button holds just an icon, so its `aria-label` is what screen readers announce.
 */
export default () => html`
<h2 class="title">${l("CART->MOVE_TO_WISHLIST_TITLE")}</h2>
<p class="note">${l("CART->MOVE_TO_WISHLIST_MESSAGE")}</p>
<button type="button" class="close js-close" aria-label="${l("NAVIGATION_BAR->CLOSE")}"><i class="icon-close"></i></button>
<button type="button" class="important-button block-button js-move">${l("CART->MOVE_TO_WISHLIST_BUTTON")}</button>
<button type="button" class="outline-button block-button js-delete">${l("CART->DELETE_PRODUCT_BUTTON")}</button>`;
