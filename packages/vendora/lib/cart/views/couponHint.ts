import context from "ambientbox";
import { l, type TextKey } from "../../core/country/localizations";
import { amountOf } from "../../core/helpers/money";
import type Cart from "../Cart";

/** The number of loyalty points from which a customer can get a discount. */
const MIN_POINTS = 550;

type Hint = TextKey & `CART_COUPON->INFO_${string}`;

/**
 * Returns the text that tells which discounts a coupon would replace, or which ones come back when
 * the coupon is removed.
 */
export function getCouponHint(cart: Cart, hasCoupon: boolean): string {
	return l(hasCoupon ? findActiveHint(cart) : findInactiveHint(cart));
}

function findActiveHint(cart: Cart): Hint {
	const points = cart.get("fidelityCardUsablePoints") ?? 0;
	const { auth, user } = context;
	const hasCard = auth.isLoggedIn() && user?.fidelityCard.isAssociatedToUser();
	return hasCard && points >= MIN_POINTS
		? "CART_COUPON->INFO_ACTIVE_FIDELITY"
		: "CART_COUPON->INFO_ACTIVE_NO_FIDELITY";
}

/** A coupon replaces promotions and the loyalty discount, so the text names those that the cart has. */
function findInactiveHint(cart: Cart): Hint {
	const { fidelityDiscountsAvailable, totalFidelity } = cart.attributes;
	const promotions = cart.hasPromotions() ? "PROMO" : "NO_PROMO";
	if (!fidelityDiscountsAvailable?.[0]?.value)
		return `CART_COUPON->INFO_INACTIVE_${promotions}_NO_FIDELITY`;
	return amountOf(totalFidelity) > 0
		? `CART_COUPON->INFO_INACTIVE_${promotions}_FIDELITY_USED`
		: `CART_COUPON->INFO_INACTIVE_${promotions}_FIDELITY_AVAILABLE`;
}
