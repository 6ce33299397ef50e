import type Cart from "../../cart/Cart";
import { CALLED_OFF } from "../../core/requests/failures";

/**
 * For numbers of pieces that are on their way to the shop. Gives a check that throws once it
 * has refused one: she has just read in her cart why she can't have so many.
 */
export function expectQuantities(cart: Cart): () => void {
	const asked = cart.entries
		.filter((line) => line.isAhead())
		.map((line) => ({ line, quantity: line.get("quantity") }));
	return () => {
		const isRefused = asked.some(
			({ line, quantity }) => line.get("quantity") !== quantity,
		);
		if (isRefused) throw CALLED_OFF;
	};
}
