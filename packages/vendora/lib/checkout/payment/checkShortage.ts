import type Cart from "../../cart/Cart";
import { answerOf } from "../../core/requests/promises";

/**
 * Called after a refused payment. If something has sold out since the checkout began, marks it
 * in the cart and throws the shop's answer.
 */
export async function checkShortage(cart: Cart): Promise<void> {
	try {
		await answerOf((done) => cart.checkAuthorization(done));
	} catch (failure) {
		if (cart.entries.someSoldOut()) throw failure;
	}
}
