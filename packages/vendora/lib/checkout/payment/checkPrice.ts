import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { PaymentError } from "./PaymentError";
import { amountDue } from "./priceOf";

/**
 * Right before a cart is paid, brings its invoice address in order, and learns what it
 * costs by now: a sale may have ended since she saw the price. Throws then, so that nobody
 * pays another amount than the one on the button.
 */
export async function checkPrice(cart: Cart): Promise<void> {
	const seen = amountDue(cart);
	await request((handlers) =>
		cart.fetch({ customAction: "repairPaymentAddress", ...handlers }),
	).catch((failure) => {
		if (judge(failure) === "gone") throw failure;
	});
	expectAmount(cart, seen);
}

/** A cart that has expired, or was bought on another device, gives way to an empty one. */
export function expectGoods(cart: Cart): void {
	if (cart.isEmpty()) throw new PaymentError(l("CHECKOUT->EMPTY_CART"));
}

export function expectAmount(cart: Cart, seen: number): void {
	expectGoods(cart);
	if (amountDue(cart) !== seen)
		throw new PaymentError(l("CHECKOUT->PRICE_CHANGED"));
}
