import type Cart from "../../cart/Cart";
import { answerOf } from "../../core/requests/promises";

/** The shop's answer when something isn't in stock. */
const CONFLICT = 409;

/**
 * Called after a refused payment. If something has sold out since the checkout began, marks it
 * in the cart and throws the shop's answer.
 */
export async function checkShortage(cart: Cart): Promise<void> {
	try {
		await answerOf((done) => cart.checkAuthorization(done));
	} catch (failure) {
		if (Object(failure).status === CONFLICT) throw failure;
	}
}
