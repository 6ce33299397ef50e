/*
 * Lays out the page after a placed order: the order number, the customer service number, and
 * places for the entries, the summary, the loyalty points and the addresses. The loyalty, shipping
 * and billing blocks carry their js- class on the block itself and already hold a heading, so
 * whatever fills them has to add to the content and not replace it.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface ThankYou {
	code?: string;
	email?: string | null;
	/** The loyalty points that the customer has earned, as a text. */
	points?: string;
	/** The phone number of the customer service, as it is written and as it is dialled. */
	phone: string;
	/**
	 * Goes into the tel: link, while `phone` is the text that the customer reads.
	 */
	dialled: string;
}

/**
 * With a null or missing `email` the whole sentence about the sent mail is left out.
 */
export default ({ code, email, points, phone, dialled }: ThankYou) => html`
<div class="js-steps"></div>
<div class="block">
	<h1 class="title">${l("CHECKOUT_THANK_YOU->TITLE")}</h1>
	<div class="order-number"><span class="note">${l("CHECKOUT_THANK_YOU->ORDER_NUMBER")}</span><div>${code}</div></div>
	${email && html`<p>${l("CHECKOUT_THANK_YOU->EMAIL_SENT")} <b>${email}</b></p>`}
	<p class="help">${l("CHECKOUT_THANK_YOU->CUSTOMER_SERVICE_TEXT")} <a class="inline-button" href="tel:${dialled}">${phone}</a></p>
</div>
<div class="block">
	<h2 class="heading">${l("CHECKOUT_THANK_YOU->PRODUCT_LIST_BUTTON")}</h2>
	<div class="js-entries"></div>
</div>
<div class="block js-summary"></div>
<div class="block fidelity js-loyalty">
	<h2 class="heading">${l("CHECKOUT_THANK_YOU->FIDELITY_TITLE")}</h2>
	<div class="earned"><img src="assets/img/fidelity_card.svg" width="56" height="36" alt=""><span>${l("CHECKOUT_THANK_YOU->FIDELITY_DETAILS")} <b>${points}</b></span></div>
	<button type="button" class="inline-button">${l("CHECKOUT_THANK_YOU->FIDELITY_DISCOVER_BUTTON")}</button>
</div>
<div class="block js-shipping"><h2 class="heading">${l("CHECKOUT_THANK_YOU->SHIPPING_ADDRESS_TITLE")}</h2></div>
<div class="block js-billing"><h2 class="heading">${l("CHECKOUT_THANK_YOU->BILLING_ADDRESS_TITLE")}</h2></div>`;
