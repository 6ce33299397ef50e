import type Cart from "../../cart/Cart";
import { pause } from "../../core/helpers/pause";
import CoreModel from "../../core/records/CoreModel";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";

const PAUSE_MS = 1000;
/** A shop that is still at work is asked so often. */
const LOOKS = 5;
/** Without a proper answer it's asked again so often: a tunnel has an end. */
const MISHAPS = 10;
/** Once may be a slip of the line. */
const MISSES = 2;

/** Whether a cart has become an order: then it's gone. Nothing when the shop can't be asked. */
export async function isOrdered(
	cart: Cart,
	isUnderWay: boolean,
): Promise<boolean | undefined> {
	const looks = isUnderWay ? LOOKS : 1;
	const seen = { open: 0, gone: 0, unclear: 0, silent: 0 };
	for (;;) {
		// Below another customer there is no such cart either.
		if (cart.owner !== getUserId()) return undefined;
		seen[await look(cart)] += 1;
		if (seen.gone === MISSES) return true;
		if (seen.open === looks) return false;
		if (seen.silent > 0 || seen.unclear === MISHAPS) return undefined;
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
