import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** How much it pays is taken off the total. */
export default (code: string, paid: string) => html`
<div class="pair"><span>${code}</span><span>${paid}</span></div>
<button type="button" class="inline-button js-remove">${l("CART_GIFT_CARD->REMOVE")}</button>`;
