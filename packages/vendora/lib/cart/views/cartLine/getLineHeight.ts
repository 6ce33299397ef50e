import type CartEntry from "../../CartEntry";

export const CART_LIST_ITEM_HEIGHT = 251;
const GIFT_CARD_HEIGHT = 190;
/** The additional height for a second price below the first. */
const PRICE_HEIGHT = 9;
const BADGE_HEIGHT = 21;
/** The additional height for the name and the price of a promotion. */
const PROMOTION_HEIGHT = 42;

/** The height of a row in pixels. It depends on the prices, badges and promotions of its line. */
export function getLineHeight(line: CartEntry | undefined): number {
	if (line?.isGiftcard()) return GIFT_CARD_HEIGHT;
	if (!line?.hasPromotions()) return CART_LIST_ITEM_HEIGHT;
	const { length: count } = line.promoDiscounts;
	const { isLookBook, isNewArrival } = line.get("product") ?? {};
	const isReduced = line.getProductSellingType() !== "V";
	let height = CART_LIST_ITEM_HEIGHT;
	if (count > 1 || isReduced) height += PRICE_HEIGHT;
	if (count > 2) height += (count - 2) * PROMOTION_HEIGHT;
	if (count < 2) return height;
	if (isReduced) return height + PROMOTION_HEIGHT;
	return isLookBook || isNewArrival ? height + BADGE_HEIGHT : height;
}
