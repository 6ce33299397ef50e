import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { CatchUp } from "../../core/requests/CatchUp";
import { isOrdered } from "./isOrdered";
import { forgetUnclear, isInDoubt } from "./unclear";

/** After that, a shop no longer makes an order of a payment. */
const PATIENCE_MS = 10 * 60_000;

let current: CatchUp | undefined;

/**
 * After an unclear payment, goes on looking whether the cart becomes an order: after longer
 * and longer pauses, and at once when another cart takes its place on the screen. Then calls
 * `tell`. There is one search at a time, and the next payment ends it.
 */
export function lookForOrder(cart: Cart, tell: () => Promise<void>): void {
	const end = Date.now() + PATIENCE_MS;
	const look = async () => {
		if (search !== current) return;
		const hasPaid = await isOrdered(cart, { tries: 1 });
		if (search !== current) return;
		if (hasPaid === false && Date.now() > end) forgetUnclear();
		if (!hasPaid && isInDoubt(cart.getCode())) {
			search.begin();
			return;
		}
		stopLooking();
		// What goes wrong there begins a search of its own.
		if (hasPaid) await tell().catch(() => {});
	};
	const search = new CatchUp(look);
	stopLooking();
	current = search;
	search.begin();
	context.cart.once("change:code", look);
}

export function stopLooking(): void {
	current?.end();
	current = undefined;
}
