import type Cart from "../../cart/Cart";
import { formatMoney } from "../../core/helpers/currency";
import { amountOf, type Money } from "../../core/helpers/money";
import { safeMathOperation } from "../../core/helpers/safeMathOperation";

/** The part of a cart that tells what it costs. */
interface Payable {
	attributes: { remainingToPay?: Money; totalPrice?: Money };
	giftCards: { pluck(name: "amount"): Money[] };
}

/**
 * The amount left to pay. If the shop doesn't send it, it is the total without the part that
 * gift cards pay.
 */
export function amountDue({ attributes, giftCards }: Payable): number {
	const { remainingToPay, totalPrice } = attributes;
	if (remainingToPay) return toCents(amountOf(remainingToPay));
	const amounts: Money[] = giftCards.pluck("amount");
	return amounts.reduce(
		(rest, amount) => safeMathOperation(rest, amountOf(amount), "-"),
		toCents(amountOf(totalPrice)),
	);
}

/** The same amount in whole cents. Some services send 104.30000000000001. */
export function toCents(amount: number): number {
	return safeMathOperation(amount, 0);
}

/** The amount left to pay, as a text. */
export function priceOf(cart: Cart): string {
	return formatMoney(amountDue(cart), cart.getCurrency());
}

/** Whether gift cards pay for the whole cart. */
export function isPaidByGiftCards(cart: Cart): boolean {
	return cart.giftCards.length > 0 && amountDue(cart) <= 0;
}
