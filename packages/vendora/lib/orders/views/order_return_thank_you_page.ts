/*
 * Lays out the page that thanks the customer after a return, with one button that leads back to
 * the orders.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="thanks">
	<h1 class="title">${l("ORDER_RETURN_THANKYOU_PAGE->TITLE")}</h1>
	<p>${l("ORDER_RETURN_THANKYOU_PAGE->MESSAGE")}</p>
	<button type="button" class="important-button block-button js-back-to-orders">${l("ORDER_RETURN_THANKYOU_PAGE->BUTTON")}</button>
</div>`;
