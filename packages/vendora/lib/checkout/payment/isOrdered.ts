import type Cart from "../../cart/Cart";
import { pause } from "../../core/helpers/pause";
import CoreModel from "../../core/records/CoreModel";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";

const PAUSE_MS = 1000;
/** The shop must say so often that a cart is gone. */
const MISSES = 2;

interface Patience {
	/** After so many looks at a cart that is still there, no order has come of it. */
	looks?: number;
	/** After so many failed requests, the answer is undefined. */
	tries?: number;
}

/** Whether a cart has become an order: then it is gone. Undefined when the shop can't be asked. */
export async function isOrdered(
	cart: Cart,
	{ looks = 1, tries = 10 }: Patience = {},
): Promise<boolean | undefined> {
	const seen = { open: 0, gone: 0, unclear: 0, silent: 0 };
	for (;;) {
		// The shop would call the cart of another customer gone, too.
		if (cart.owner !== getUserId()) return undefined;
		seen[await look(cart)] += 1;
		if (seen.gone === MISSES) return true;
		if (seen.open === looks) return false;
		if (seen.silent > 0 || seen.unclear === tries) return undefined;
		if (seen.gone === 0) await pause(PAUSE_MS);
	}
}

async function look(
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
