import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { formatMoney } from "../../core/helpers/currency";
import { amountOf, type Money } from "../../core/helpers/money";

export function writeMoney(money: Money): string {
	return formatMoney(amountOf(money), money.currencyIso);
}

/** A discount with a minus sign, or null when there is none. */
export function writeDiscount(money: Money | null | undefined): string | null {
	return money && amountOf(money) > 0 ? `- ${writeMoney(money)}` : null;
}

/** The price of the delivery, or the word for "free". */
export function writeDelivery(cost: Money | null | undefined): Markup {
	return cost && amountOf(cost) > 0
		? html`${writeMoney(cost)}`
		: html`<span class="text-value">${l("CART_SUMMARY->FREE_DELIVERY")}</span>`;
}
