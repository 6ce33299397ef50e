/*
 * Applies or removes the cart's coupon, one change at a time, and shows a toast when that worked.
 * Which of the two it does is decided inside the turn, after `ensureCart`, so the choice rests on
 * the coupon the cart has by then.
 */
import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import { ensureCart } from "../flow/findCart";
import { makeChange } from "./makeChange";

const TOAST = { view: "NotificationCartCouponView", vibrate: true };

/** Applies a coupon. Without a code, it removes the applied one. */
export function toggleCoupon(cart: Cart, code = ""): Promise<unknown> {
	return cart.turns.take(async () => {
		await ensureCart(cart);
		// Without a code and without a coupon there is nothing to remove, so the empty code goes
		// to `applyCoupon`.
		return code || cart.coupon.isEmpty()
			? applyCoupon(cart, code)
			: removeCoupon(cart);
	});
}

async function applyCoupon(cart: Cart, couponId: string): Promise<unknown> {
	const network = "cart:addcoupon";
	const { answer = null, unread } = await makeChange(cart, {
		send: () =>
			request((handlers) =>
				cart.coupon.save({ couponId }, { network, ...handlers }),
			),
		// Case is ignored: "spring" typed by the customer matches the id "SPRING".
		isShown: () =>
			String(cart.coupon.id).toUpperCase() === couponId.toUpperCase(),
	});
	if (!unread && cart.hasAppliedCoupon())
		notify(l("CART->COUPON_ADDED_NOTIFICATION", { coupon: couponId }));
	return answer;
}

async function removeCoupon(cart: Cart): Promise<unknown> {
	const network = "cart:removecoupon";
	const { answer = null, unread } = await makeChange(cart, {
		send: () =>
			request((handlers) => cart.coupon.destroy({ network, ...handlers })),
		isShown: () => cart.coupon.isEmpty(),
	});
	if (!unread) notify(l("CART->COUPON_REMOVED_NOTIFICATION"));
	return answer;
}

function notify(text: string): void {
	context.pubsub.trigger("notify", text, TOAST);
}
