/*
 * Lays out the claim form: an explanation, an empty place for the code, and the button.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<p>${l("ORDERS->CLAIM_ORDER_DESCRIPTION")}</p>
<div class="js-code"></div>
<button class="important-button block-button js-order-claim-button">${l("ORDERS->CLAIM_ORDER_BUTTON")}</button>`;
