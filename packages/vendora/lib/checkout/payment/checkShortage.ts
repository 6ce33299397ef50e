import type Cart from "../../cart/Cart";
import { answerOf } from "../../core/requests/promises";

/** The shop refuses so what it hasn't in stock. */
const CONFLICT = 409;

/**
 * A payment was refused. Throws what the shop says when something has sold out since the
 * checkout began, and marks it in the cart.
 */
export async function checkShortage(cart: Cart): Promise<void> {
	try {
		await answerOf((done) => cart.checkAuthorization(done));
	} catch (failure) {
		if (Object(failure).status === CONFLICT) throw failure;
	}
}
