/*
 * Lays out one order in the list, with fixed labels and empty places for the values. The subtotal
 * stands before the total in the same line, and the line of the points has a class of its own,
 * apart from its value.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="number"><span class="js-code"></span></div>
<div class="pair"><span>${l("ORDERS->ORDER_DATE")}</span><span class="js-placed"></span></div>
<div class="pair"><span>${l("ORDERS->ORDER_STATUS")}</span><span class="status js-status"></span></div>
<div class="pair"><span>${l("ORDERS->ORDER_PRICE")}</span><span class="prices js-prices"><span class="full-price js-subtotal"></span> <span class="js-total"></span></span></div>
<div class="pair js-points"><span>${l("ORDERS->ORDER_FIDELITY_POINTS")}</span><span class="js-points-value"></span></div>
<div class="pair"><span>${l("ORDERS->ORDER_ADDRESSEE")}</span><span class="js-recipient"></span></div>`;
