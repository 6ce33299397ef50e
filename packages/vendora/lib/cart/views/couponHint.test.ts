/*
 * Checks which text `getCouponHint` picks for a cart with and without a coupon. The customer is
 * signed in with a card throughout, so with a coupon the points alone decide: 549 is just below
 * the limit, and 550 is just enough.
 */
import context from "ambientbox";
import { beforeAll, expect, test } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import type Cart from "../Cart";
import type { CartAttributes } from "../CartAttributes";
import { getCouponHint } from "./couponHint";

useApp({ shop: "none" });

beforeAll(() => {
	const fidelityCard = { isAssociatedToUser: () => true };
	const auth = { isLoggedIn: () => true };
	Object.assign(context, { auth, user: { fidelityCard } });
});

const available = { fidelityDiscountsAvailable: [{ value: 10 }] };
/**
 * The available discount stays in here because the hint looks for it first. A used amount alone
 * would count as no loyalty discount.
 */
const used = { ...available, totalFidelity: { value: 10 } };

test.each<[boolean, boolean, CartAttributes, RegExp]>([
	[
		true,
		false,
		{ fidelityCardUsablePoints: 549 },
		/^If you remove.* advantage/,
	],
	[true, false, { fidelityCardUsablePoints: 550 }, /^If you remove.* Fidelity/],
	[false, false, {}, /^Enter your promocode/],
	[false, false, available, /cannot use the Fidelity coupon/],
	[false, false, used, /Fidelity coupon currently in place will be removed/],
	[false, true, {}, /promotions currently applied will be removed\.$/],
	[false, true, available, /removed and you will not be able to use/],
	[false, true, used, /promotions and Fidelity coupon currently applied/],
])(
	"with a coupon: %s, with promotions: %s, and %j, the hint is %s",
	(hasCoupon, hasPromotions, attributes, text) => {
		// The two branches read the cart differently, one through `get` and one through
		// `attributes`, so the double needs both.
		const cart = {
			attributes,
			get: (name: keyof typeof attributes) => attributes[name],
			hasPromotions: () => hasPromotions,
		} as unknown as Cart;
		expect(getCouponHint(cart, hasCoupon)).toMatch(text);
	},
);
