import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { BRANDS } from "../../creditCards/views/brands";

interface PaymentMethod {
	title: string;
	details: Markup;
}

const card = () => ({
	title: l("PAYMENT_METHOD->CC_TITLE"),
	details: html`<span class="brands">${Object.values(BRANDS).map((name) => html`<span class="brand-mark">${name}</span>`)}</span>`,
});
const wallet = () => ({
	title: l("PAYMENT_METHOD->PAYPAL_TITLE"),
	details: html`${l("PAYMENT_METHOD->PAYPAL_DESCRIPTION")}`,
});
const giftCard = () => ({
	title: l("PAYMENT_METHOD->GIFTCARD_TITLE"),
	details: html`${l("PAYMENT_METHOD->GIFTCARD_DESCRIPTION")}`,
});

/** By the code of the method. */
const METHODS: Record<string, (() => PaymentMethod) | undefined> = {
	creditcard: card,
	paypal: wallet,
	braintree: wallet,
	braintree_paypal: wallet,
	giftcard: giftCard,
};

/** The whole card can be tapped. One that the app can't describe shows nothing. */
export default (id: string, code: string): Markup => {
	const method = METHODS[code]?.();
	return html`${
		method &&
		html`
<div class="ui-radio-button">
	<input type="radio" name="payment-method" id="${id}" aria-labelledby="${id}-title" aria-describedby="${id}-details">
	<label for="${id}">
		<b id="${id}-title">${method.title}</b>
		<span>${l("PAYMENT_METHOD->GRATIS")}</span>
		<span class="note details" id="${id}-details">${method.details}</span>
	</label>
</div>`
	}`;
};
