import type Cart from "../../../cart/Cart";
import { pause } from "../../../core/helpers/pause";
import { isOrdered } from "../isOrdered";

/** How long the shop's pages may take, while the customer sees the loading screen. */
const PATIENCE_S = 60;

const PAUSE_MS = 3000;

/**
 * How long they may take to name an order that the shop has already made. Some pages say: "You
 * will return to the shop in five seconds".
 */
const NAMING_MS = 7000;

/**
 * Called when a payment is over, and the shop's pages make an order of it in a hidden window.
 * They may end at an error page. So the app also asks the shop for the order. Returns "break"
 * when there is none after a long time.
 */
export function awaitOrder(
	cart: Cart,
	signal: AbortSignal,
): Promise<"order" | "break"> {
	return Promise.race([askShop(cart, signal), losePatience(signal)]);
}

async function askShop(cart: Cart, signal: AbortSignal): Promise<"order"> {
	do {
		await pause(PAUSE_MS);
	} while (!signal.aborted && !(await isOrdered(cart, { tries: 1 })));
	await pause(NAMING_MS);
	return "order";
}

/**
 * Counts the seconds one by one, because a phone stops the app and its window while another app
 * is in front. One long wait would be over as soon as the customer comes back.
 */
async function losePatience(signal: AbortSignal): Promise<"break"> {
	for (let second = 0; second < PATIENCE_S && !signal.aborted; second++)
		await pause(1000);
	return "break";
}
