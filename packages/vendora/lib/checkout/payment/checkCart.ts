import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { describeDelivery } from "./delivery";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { amountDue } from "./priceOf";

/**
 * Called right before a cart is paid. Asks the shop to repair the invoice address, and reads the
 * cart from the answer. Throws when the price or the delivery isn't the one that the customer has
 * seen: a sale may have ended, or another device has changed the delivery. When the shop can't be
 * asked, the payment goes on.
 */
export async function checkCart(payment: Payment): Promise<void> {
	const cart = cartOf(payment);
	const amount = amountDue(cart);
	const { delivery = describeDelivery(cart) } = payment;
	await repairAddress(cart);
	expectAmount(cart, amount);
	expectDelivery(cart, delivery);
}

/** Throws when the cart is empty. The old one may have expired, or was bought on another device. */
export function expectGoods(cart: Cart): void {
	if (cart.isEmpty()) throw new PaymentError(l("CHECKOUT->EMPTY_CART"));
}

export function expectAmount(cart: Cart, seen: number): void {
	expectGoods(cart);
	if (amountDue(cart) !== seen)
		throw new PaymentError(l("CHECKOUT->PRICE_CHANGED"));
}

function expectDelivery(cart: Cart, seen: string): void {
	if (describeDelivery(cart) !== seen)
		throw new PaymentError(l("CHECKOUT->DELIVERY_CHANGED"));
}

/** Tries twice, because nothing else notices a change before the customer is charged. */
async function repairAddress(cart: Cart): Promise<void> {
	for (const isLast of [false, true]) {
		try {
			await request((handlers) =>
				cart.fetch({ customAction: "repairPaymentAddress", ...handlers }),
			);
			return;
		} catch (failure) {
			const verdict = judge(failure);
			if (verdict === "gone") throw failure;
			if (isLast || verdict !== "unclear") return;
		}
	}
}
