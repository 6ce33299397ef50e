import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { labelRowButton } from "../../core/views/labelRowButton";

/** A gift card, with its amount as a discount. The element with the card's code gets the id. */
export default (id: string, code: string, paid: string) => html`
<div class="pair"><span id="${id}">${code}</span><span>${paid}</span></div>
<button type="button" class="inline-button js-remove" ${labelRowButton(id, "remove")}>${l("CART_GIFT_CARD->REMOVE")}</button>`;
