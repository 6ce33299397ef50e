import type Cart from "../../cart/Cart";
import { formatMoney } from "../../core/helpers/currency";
import { amountOf } from "../../core/helpers/money";

/** What is left to pay: all of it, unless the shop says otherwise. */
export function amountDue(cart: Cart): number {
	const { remainingToPay, totalPrice } = cart.attributes;
	return amountOf(remainingToPay ?? totalPrice);
}

/** The amount left to pay, as a text. */
export function priceOf(cart: Cart): string {
	return formatMoney(amountDue(cart), cart.getCurrency());
}

/** Whether gift cards pay for the whole cart. */
export function isPaidByGiftCards(cart: Cart): boolean {
	return cart.giftCards.length > 0 && amountDue(cart) <= 0;
}
