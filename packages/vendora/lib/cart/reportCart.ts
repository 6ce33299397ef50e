/*
 * Condenses a cart into one plain record for analytics. `reportCart` picks the lines, splits them
 * into products and gift cards, and computes the subtotal once, so that the shares of coupon and
 * promotions have the same base. Parts without a value are reported as null, not left out.
 */
import context from "ambientbox";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import type PromoDiscount from "../products/PromoDiscount";
import type Cart from "./Cart";
import type CartEntries from "./CartEntries";
import type CartEntry from "./CartEntry";

/** The record of the cart that all analytics events of the checkout carry. */
export function reportCart(cart: Cart) {
	const cleared = cart.getClearedData("entries") as CartEntries | undefined;
	// Cleared lines win as long as there is at least one; an empty or missing collection falls
	// back to the current entries.
	const { models } = cleared?.length ? cleared : cart.entries;
	const subtotal = cart.getSubtotal();
	return {
		algoliaIndexUsed: context.cache.get("lastAlgoliaIndexUsed"),
		algoliaQueryID: context.cache.get("lastAlgoliaQueryID"),
		products: models.filter((line) => !line.isGiftcard()),
		giftcards: reportGiftCards(models.filter((line) => line.isGiftcard())),
		coupon: reportCoupon(cart, subtotal),
		promo: reportPromotions(cart, subtotal),
		fidelity: { value: cart.get("totalFidelity")?.value ?? null },
		cartTotal: cart.getTotalPrice(),
	};
}

/** `sizes` lists each amount once. `quantities` lists how many gift cards have each amount, the lowest amount first. */
function reportGiftCards(lines: CartEntry[]) {
	const prices = lines.map((line) => line.getUnitSellingPrice() ?? 0);
	const texts = lines.map(
		(line, index) => `${prices[index]}${line.totalPrice.get("currency")}`,
	);
	const counts: Record<number, number> = {};
	// Whole numbers as keys are listed in ascending order, whenever they were added: prices of 50,
	// 25 and 50 give "1,2".
	for (const price of prices) counts[price] = (counts[price] ?? 0) + 1;
	return {
		values: texts.join(),
		sizes: [...new Set(texts)].join(),
		quantities: Object.values(counts).join(),
		quantity: lines.length,
		total: prices.reduce((sum, price) => safeMathOperation(sum, price), 0),
	};
}

function reportCoupon(cart: Cart, subtotal: number) {
	const { productDiscounts, orderDiscounts } = cart.attributes;
	// A product discount comes before an order discount. Because of `||`, a 0 counts as no
	// discount.
	const amount = productDiscounts?.value || orderDiscounts?.value || null;
	if (cart.coupon.isEmpty() || amount === null) return nothing;
	return {
		name: cart.coupon.id,
		value: Number(amount),
		percentage: subtotal ? Number(amount) / subtotal : null,
	};
}

function reportPromotions(cart: Cart, subtotal: number) {
	if (!cart.hasPromotions()) return nothing;
	const promotions: PromoDiscount[] = [
		...cart.productDiscounts.models,
		...cart.orderDiscounts.models,
	];
	const value = promotions
		.map((promotion) => Number(promotion.get("diff")?.value ?? 0))
		.reduce((sum, amount) => safeMathOperation(sum, amount), 0);
	return {
		name: promotions
			.map((promotion) => promotion.get("title") ?? "")
			.join(" | "),
		value,
		percentage: subtotal ? value / subtotal : null,
	};
}

/**
 * Both reports return this same object, so nobody may change it.
 */
const nothing = { name: null, value: null, percentage: null };
