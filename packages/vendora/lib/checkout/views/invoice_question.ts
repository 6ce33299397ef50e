import { html } from "paneworks";

interface InvoiceQuestion {
	question: string;
	/** The heading of the questions about the invoice. */
	title: string;
	/** The name of the child view with these questions. */
	place: string;
}

/**
 * Asks whether the customer wants an invoice, in a country where the shop writes some. Only then the
 * questions about it show.
 */
export default ({ question, title, place }: InvoiceQuestion) => html`
<div class="block js-invoice" hidden>
	<h2 class="heading">${question}</h2>
	<div class="js-billingToggleCheckboxField"></div>
	<div class="billing-address js-billing-address" hidden>
		<h2 class="heading">${title}</h2>
		<div class="js-${place}"></div>
	</div>
</div>`;
