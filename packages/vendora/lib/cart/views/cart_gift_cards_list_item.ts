import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { whose } from "../../core/views/whose";

/** A gift card, with its amount as a discount. The element with the card's code gets the id. */
export default (id: string, code: string, paid: string) => html`
<div class="pair"><span id="${id}">${code}</span><span>${paid}</span></div>
<button type="button" class="inline-button js-remove" ${whose(id, "remove")}>${l("CART_GIFT_CARD->REMOVE")}</button>`;
