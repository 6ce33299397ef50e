import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** `phone` is shown, `address` is dialled. A country without customer service has neither. */
export default (phone = "", address = "") => html`
<i class="icon-cart"></i>
<div class="heading">${l("CART_EMPTY->TITLE")}</div>
<div class="note">${l("CART_EMPTY->TEXT")}</div>
<button type="button" class="outline-button js-go-to">${l("CART_EMPTY->BUTTON")}</button>
<button type="button" class="inline-button js-sign-in">${l("CART_HEADER->AUTHENTICATION_TITLE")}</button>
<div class="help">
	<div>${l("CART_EMPTY->CUSTOMER_SERVICE_HELP")}</div>
	<button type="button" class="inline-button js-help">${l("CART_EMPTY->CUSTOMER_SERVICE_TEXT")}</button>
	${phone && html`<a class="inline-button" href="tel:${address}">${phone}</a>`}
</div>`;
