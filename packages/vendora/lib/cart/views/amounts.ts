import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { formatMoney } from "../../core/helpers/currency";
import { amountOf, type Money } from "../../core/helpers/money";

export function writeMoney(money: Money): string {
	return formatMoney(amountOf(money), money.currencyIso);
}

/** What is taken off; nothing when that is nothing. */
export function writeDiscount(money: Money | null | undefined): string | null {
	return money && amountOf(money) > 0 ? `- ${writeMoney(money)}` : null;
}

/** What the delivery costs, or that it's free. */
export function writeDelivery(cost: Money | null | undefined): Markup {
	return cost && amountOf(cost) > 0
		? html`${writeMoney(cost)}`
		: html`<span class="text-value">${l("CART_SUMMARY->FREE_DELIVERY")}</span>`;
}
