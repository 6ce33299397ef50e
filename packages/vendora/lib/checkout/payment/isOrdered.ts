import type Cart from "../../cart/Cart";
import { pause } from "../../core/helpers/pause";
import CoreModel from "../../core/records/CoreModel";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";

const PAUSE_MS = 1000;
/** How often the shop must say that a cart is gone, before the app believes it. */
const MISSES = 2;

interface Limits {
	/** How often the cart must still be there, before the answer is false. */
	checks?: number;
	/** How many requests may fail, before the answer is undefined. */
	tries?: number;
}

/**
 * Whether an order was made from a cart. After an order, the shop says that the cart is gone.
 * Undefined when the shop can't be asked.
 */
export async function isOrdered(
	cart: Cart,
	{ checks = 1, tries = 10 }: Limits = {},
): Promise<boolean | undefined> {
	const seen = { open: 0, gone: 0, unclear: 0 };
	for (;;) {
		// The shop also says that the cart of another customer is gone.
		if (cart.owner !== getUserId()) return undefined;
		const state = await readState(cart);
		if (state === "silent") return undefined;
		seen[state] += 1;
		if (seen.gone === MISSES) return true;
		// A single 404 and a single cart contradict each other, so another answer decides.
		if (seen.open === checks + seen.gone) return false;
		if (seen.unclear === tries) return undefined;
		await pause(PAUSE_MS);
	}
}

async function readState(
	cart: Cart,
): Promise<"open" | "gone" | "unclear" | "silent"> {
	const options = { url: cart.url(), params: { fields: "FULL" } };
	try {
		await request((handlers) =>
			new CoreModel().fetch({ ...options, ...handlers }),
		);
		return "open";
	} catch (failure) {
		const verdict = judge(failure);
		return verdict === "gone" || verdict === "silent" ? verdict : "unclear";
	}
}
