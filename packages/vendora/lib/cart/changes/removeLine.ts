import { l } from "../../core/country/localizations";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine, isAlike } from "../findLine";
import { ensureLines } from "../flow/findCart";
import { createLine, deleteLine } from "./lineRequests";
import { type Changed, makeChange } from "./makeChange";

/** Removes a line from the cart. It succeeds, too, when the line is gone already. */
export function removeLine(
	cart: Cart,
	line: CartEntry,
): Promise<Changed<unknown>> {
	return cart.turns.take(async () => {
		await ensureLines(cart);
		const { entries } = cart;
		const count = () => countAlike(cart, line);
		const before = count();
		if (before === 0) return {};
		const { length } = entries;
		let next: CartEntry | undefined;
		const changed = await makeChange(cart, {
			async send() {
				const found = findLine(entries.models, line);
				if (!found) return null;
				next = entries.at(entries.indexOf(found) + 1);
				return deleteLine(found);
			},
			isShown: () => count() < before,
		});
		const isNextGone =
			next !== undefined &&
			entries.length === length - 2 &&
			!entries.includes(next);
		if (next && isNextGone) await putBack(cart, next);
		return changed;
	});
}

/** Counts the lines that look like this one. Two gift cards of the same amount for the same person are two such lines. */
function countAlike({ entries }: Cart, line: CartEntry): number {
	return entries.filter((other) => isAlike(other, line)).length;
}

/**
 * Adds a line again that was removed by mistake. A browser or a proxy can send a removal twice. If
 * the shop has given its lines new numbers, the second removal removes the next line.
 */
async function putBack(cart: Cart, line: CartEntry): Promise<void> {
	// The app can't order a gift card again: only the customer knows the message on it.
	if (line.isGiftcard()) throw new Error(l("CART->ERROR_REMOVE_ENTRY"));
	const code = line.get("product")?.code;
	const quantity = line.savedQuantity;
	await makeChange(cart, {
		send: () => createLine(cart, { code, quantity }),
		isShown: () => cart.entries.hasProductBySku(String(code)),
		addsUp: true,
	});
}
