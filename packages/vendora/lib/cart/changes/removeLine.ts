import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine, isAlike } from "../findLine";
import { ensureCart } from "../flow/findCart";
import { type Changed, makeChange } from "./makeChange";

/** Removes a line from the cart. It succeeds, too, when the line is gone already. */
export function removeLine(
	cart: Cart,
	line: CartEntry,
): Promise<Changed<unknown>> {
	return cart.turns.take(async () => {
		await ensureCart(cart);
		const count = () => countAlike(cart, line);
		const before = count();
		if (before === 0) return {};
		return makeChange(cart, {
			async send() {
				const found = findLine(cart.entries.models, line);
				return found
					? request((handlers) => found.destroy({ wait: true, ...handlers }))
					: null;
			},
			isShown: () => count() < before,
		});
	});
}

/** Two gift cards of the same amount for the same person are two lines that look alike. */
function countAlike({ entries }: Cart, line: CartEntry): number {
	return entries.filter((other) => isAlike(other, line)).length;
}
