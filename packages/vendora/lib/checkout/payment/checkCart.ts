import type Cart from "../../cart/Cart";
import { LAG_MS } from "../../cart/flow/findCart";
import { pause } from "../../core/helpers/pause";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import { cartOf, type Payment } from "./Payment";
import { expectSeen, findChange, summarizeCart } from "./seen";

/**
 * Called right before a cart is paid. Asks the shop to repair the invoice address, and reads the
 * cart from the answer. Throws when it isn't as the payment has copied it from the customer's screen:
 * a sale may have ended, or another device has changed the cart. When the shop can't be asked, the
 * payment goes on.
 */
export async function checkCart(payment: Payment): Promise<void> {
	const cart = cartOf(payment);
	const seen = summarizeCart(cart);
	await repairAddress(cart);
	if (findChange(cart, seen)) {
		// The answer can be older than the customer's own last change.
		await pause(LAG_MS);
		await repairAddress(cart);
	}
	expectSeen(cart, seen);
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
			// After the end of the session, the wallet would ask the customer for a payment in vain.
			if (verdict === "gone" || cart.owner !== getUserId()) throw failure;
			if (isLast || verdict !== "unclear") return;
		}
	}
}
