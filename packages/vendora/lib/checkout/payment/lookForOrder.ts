import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { CatchUp } from "../../core/requests/CatchUp";
import { isOrdered } from "./isOrdered";
import {
	findSentPayment,
	forgetSentPayment,
	mayBeOrdered,
} from "./sentPayment";

/** This long after the last payment, a shop no longer makes an order from it. */
const TIMEOUT_MS = 10 * 60_000;

let current: CatchUp | undefined;

/**
 * After an unclear payment, asks the shop again and again whether it has made an order from
 * the cart. The pauses get longer, but it also asks at once when another cart appears on the
 * screen. If there is an order, calls `tell`. Only one search runs at a time, and the next
 * payment ends it.
 */
export function lookForOrder(cart: Cart, tell: () => Promise<void>): void {
	const look = async () => {
		if (search !== current) return;
		const { last = Date.now() } = findSentPayment() ?? {};
		// Only an answer that was asked for after the end proves that there is no order.
		const isOver = Date.now() > last + TIMEOUT_MS;
		const hasPaid = await isOrdered(cart, { tries: 1 });
		if (search !== current) return;
		if (hasPaid === false && isOver) giveUp();
		if (!hasPaid && mayBeOrdered(cart.getCode())) {
			search.begin();
			return;
		}
		stopLooking();
		// If `tell` fails, it starts a new search by itself.
		if (hasPaid) await tell().catch(() => {});
	};
	const search = new CatchUp(look);
	stopLooking();
	current = search;
	search.begin();
	context.cart.once("change:code", look);
}

/** Tells the customer that there is no order, if the app has promised to tell the result. */
function giveUp(): void {
	const { isPromised } = findSentPayment() ?? {};
	forgetSentPayment();
	if (isPromised)
		context.pubsub.trigger("error", l("CHECKOUT->CREDIT_CART_FAILURE"));
}

export function stopLooking(): void {
	current?.end();
	current = undefined;
}
