import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { answerOf } from "../../core/requests/promises";
import { PaymentError } from "./PaymentError";
import { amountDue } from "./priceOf";

/**
 * Right before a cart is paid, brings its invoice address in order, and learns what it
 * costs by now: a sale may have ended since she saw the price. Throws then, so that nobody
 * pays another amount than the one on the button.
 */
export async function checkPrice(cart: Cart): Promise<void> {
	const seen = amountDue(cart);
	await answerOf((done) => cart.repairPaymentAddress(done));
	expectAmount(cart, seen);
}

export function expectAmount(cart: Cart, seen: number): void {
	if (amountDue(cart) !== seen)
		throw new PaymentError(l("CHECKOUT->PRICE_CHANGED"));
}
