import { html } from "paneworks";

interface InvoiceQuestion {
	question: string;
	/** Heads what is asked for an invoice. */
	title: string;
	/** The name of the child that asks it. */
	place: string;
}

/** Whether she wants an invoice, and only then, for whom. */
export default ({ question, title, place }: InvoiceQuestion) => html`
<div class="block">
	<h2 class="heading">${question}</h2>
	<div class="js-billingToggleCheckboxField"></div>
	<div class="billing-address js-billing-address" hidden>
		<h2 class="heading">${title}</h2>
		<div class="js-${place}"></div>
	</div>
</div>`;
