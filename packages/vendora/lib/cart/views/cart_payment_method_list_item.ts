import { html, type Markup } from "paneworks";
import { findMethod } from "../../checkout/payment/methods";
import { l } from "../../core/country/localizations";

/** The whole card is the label of the radio button. A method without a description is left empty. */
export default (id: string, code: string): Markup => {
	const method = findMethod(code)?.describe?.();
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
