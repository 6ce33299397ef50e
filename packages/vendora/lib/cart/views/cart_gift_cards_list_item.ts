import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { whose } from "../../core/views/whose";

/** How much it pays is taken off the total. The id is that of its code. */
export default (id: string, code: string, paid: string) => html`
<div class="pair"><span id="${id}">${code}</span><span>${paid}</span></div>
<button type="button" class="inline-button js-remove" ${whose(id, "remove")}>${l("CART_GIFT_CARD->REMOVE")}</button>`;
