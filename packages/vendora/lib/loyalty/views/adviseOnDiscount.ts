import type Cart from "../../cart/Cart";
import { l, type TextKey } from "../../core/country/localizations";
import { amountOf } from "../../core/helpers/money";

/** The smallest number of points for which there is a discount. */
const MIN_POINTS = 250;
/** The smallest total, in euros, from which the shop takes off a discount. */
const MIN_TOTAL = 11;

type Advice = TextKey & `FIDELITY_CARD->CART_DISCOUNT_${string}`;

/** Whether the shop would take a loyalty discount for this cart. */
function hasDiscounts(cart: Cart): boolean {
	const discounts = cart.get("fidelityDiscountsAvailable") ?? [];
	return discounts.some(({ value }) => Number(value) > 0);
}

/** Returns the text that tells the customer how to get or change a loyalty discount, or an empty text. */
export function adviseOnDiscount(cart: Cart, isUsed: boolean): string {
	const advice = findAdvice(cart, isUsed);
	return advice ? l(advice) : "";
}

function findAdvice(cart: Cart, isUsed: boolean): Advice | undefined {
	if (!cart.coupon.isNew()) return undefined;
	if (hasDiscounts(cart)) {
		const state = isUsed ? "SELECTED" : "AVAILABLE";
		return cart.hasPromotions()
			? `FIDELITY_CARD->CART_DISCOUNT_${state}_PROMO_DESCRIPTION`
			: `FIDELITY_CARD->CART_DISCOUNT_${state}_DESCRIPTION`;
	}
	const { fidelityCardUsablePoints: points, totalPrice } = cart.attributes;
	if (isUsed) return undefined;
	if ((points ?? 0) < MIN_POINTS)
		return "FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_POINTS_DESCRIPTION";
	return amountOf(totalPrice) < MIN_TOTAL
		? "FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_TOTAL_DESCRIPTION"
		: undefined;
}
