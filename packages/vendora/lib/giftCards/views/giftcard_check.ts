/*
 * Renders the form that asks for a code, and the list with the balance that was found. The amounts
 * and dates go into the markup as they are, so the caller formats them first.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export const giftcard_check_form = () => html`
<p class="note">${l("GIFTCARD->GIFTCARD_CHECK_DESCRIPTION")}</p>
<div class="code js-code"></div>
<button class="important-button block-button disabled js-save" aria-disabled="true">${l("GIFTCARD->CHECK")}</button>`;

interface Balance {
	/**
	 * A finished text with its currency, such as "€ 180,50".
	 */
	left: string;
	total: string;
	/** Dates. Either can be missing. */
	issued: string;
	expires: string;
}

/**
 * A date that is missing takes its whole row with it, label included.
 */
export const giftcard_check_result = (balance: Balance) => html`
<dl>
	<dt class="note">${l("GIFTCARD->TOTAL_AVAILABLE")}</dt>
	<dd class="left">${balance.left}</dd>
	<div><dt>${l("GIFTCARD->AMOUNT")}</dt><dd>${balance.total}</dd></div>
	${balance.issued && html`<div><dt>${l("GIFTCARD->ADDED_DATE")}</dt><dd>${balance.issued}</dd></div>`}
	${balance.expires && html`<div><dt>${l("GIFTCARD->EXPIRY_DATE")}</dt><dd>${balance.expires}</dd></div>`}
</dl>`;
