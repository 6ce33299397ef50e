/*
 * Returns the guest's checkout page as a template: shipping form, invoice question, consents and
 * cart summary; the js- elements are empty here, and the invoice form's place is passed on by
 * name.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import consents from "./consents";
import invoice_question from "./invoice_question";

export default () => html`
<div class="content-wrapper">
	<div class="js-checkoutStepsView"></div>
	<div class="block">
		<h2 class="heading">${l("CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE")}</h2>
		<div class="js-shippingAddressFormView"></div>
	</div>
	${invoice_question({
		question: l("CHECKOUT_ANONYMOUS->BILLING_TOGGLE_TITLE"),
		title: l("CHECKOUT_ANONYMOUS->ADD_BILLING_ADDRESS_TITLE"),
		place: "billingAddressFormView",
	})}
	${consents()}
	<div class="block js-cartSummaryView"></div>
</div>`;
