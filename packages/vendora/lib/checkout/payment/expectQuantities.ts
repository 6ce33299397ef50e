import type Cart from "../../cart/Cart";
import { CANCELLED } from "../../core/requests/failures";

/**
 * Remembers the quantities in the cart that the shop hasn't confirmed yet. Returns a function that
 * throws if the shop has refused one of them since. The error is `CANCELLED`, because the cart has
 * already told the customer the reason.
 */
export function expectQuantities({ added, entries }: Cart): () => void {
	const asked = [...entries.filter((line) => line.isAhead()), ...added].map(
		(line) => ({
			line,
			quantity: line.get("quantity"),
			former: line.savedQuantity ?? 0,
		}),
	);
	return () => {
		const isRefused = asked.some(
			({ line, quantity, former }) =>
				line.get("quantity") !== quantity && line.get("quantity") === former,
		);
		if (isRefused) throw CANCELLED;
	};
}
