import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import consents from "./consents";

interface FastCheckout {
	/** Whether the cart holds gift cards alone, so that no parcel is sent. */
	isDigital: boolean;
	/** Whether the customer collects the goods in a store. */
	isCollected: boolean;
}

export default ({ isDigital, isCollected }: FastCheckout) => html`
<div class="content-wrapper">
	${
		isCollected &&
		html`
	<div class="block">
		<h2 class="heading">${l("CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE")}</h2>
		<div class="js-contactAddressForm"></div>
	</div>`
	}
	<div class="block">
		<h2 class="heading">${
			isDigital
				? l("CHECKOUT_SHIPPING->SELECT_CONTACT_ADDRESS_TITLE")
				: l("CHECKOUT_SHIPPING->SHIPPING_ADDRESS_TITLE")
		}</h2>
		<div class="js-addressSelectedItemView"></div>
	</div>
	<div class="block payment-methods">
		<h2 class="heading payment-heading">${l("FAST_CHECKOUT->PAYMENT_TITLE")}</h2>
		<div class="js-creditCardFavoriteView"></div>
	</div>
	${consents()}
	<div class="block js-cartSummaryView"></div>
</div>`;
