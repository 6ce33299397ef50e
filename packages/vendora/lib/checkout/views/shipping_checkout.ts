/*
 * Lays out the shipping step of the checkout, with empty js- places for the child views.
 * Collecting in a store adds a block with a contact form above the address selector, and both
 * flags together choose the selector's heading. The invoice question is in the markup in every
 * case, but its block starts hidden.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import invoice_question from "./invoice_question";

interface ShippingCheckout {
	/** Whether the cart holds gift cards alone, so that no parcel is sent. */
	isDigital: boolean;
	/** Whether the customer collects the goods in a store. */
	isCollected: boolean;
}

export default ({ isDigital, isCollected }: ShippingCheckout) => html`
<div class="content-wrapper">
	<div class="js-checkoutStepsView"></div>
	${
		isCollected &&
		html`
	<div class="block">
		<h2 class="heading">${l("CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE")}</h2>
		<div class="js-contactAddressForm"></div>
	</div>`
	}
	<div class="block">
		<h2 class="heading">${getAddressTitle(isDigital, isCollected)}</h2>
		<div class="js-shippingAddressesSelectorView"></div>
	</div>
	${invoice_question({
		question: l("CHECKOUT_SHIPPING->BILLING_TOGGLE_TITLE"),
		title: l("CHECKOUT_SHIPPING->SELECT_BILLING_ADDRESS_TITLE"),
		place: "billingAddressesSelectorView",
	})}
	<div class="block js-cartSummaryView"></div>
</div>`;

/**
 * The digital cart is tested first and wins: with both flags true the heading asks for a contact
 * address, although the goods count as collected.
 */
function getAddressTitle(isDigital: boolean, isCollected: boolean): string {
	if (isDigital) return l("CHECKOUT_SHIPPING->SELECT_CONTACT_ADDRESS_TITLE");
	return isCollected
		? l("CHECKOUT_SHIPPING->SHIPPING_ADDRESS_TITLE")
		: l("CHECKOUT_SHIPPING->SELECT_SHIPPING_ADDRESS_TITLE");
}
