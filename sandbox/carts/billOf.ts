/*
 * Turns a cart into the terms that `reckon` needs, and leaves the arithmetic on discounts,
 * delivery and payment to it. Delivery costs and loyalty discounts arrive in units of a currency,
 * so `cents` converts them before they go in.
 */
import { settingsOf } from "../features/country-settings/countries";
import { worth } from "../features/country-settings/money";
import type { Sandbox } from "../sandbox";
import type { Cart } from "./Cart";
import { type DeliveryMethod, deliveryMethodsIn } from "./deliveryMethods";
import { cents, goodsOf, type PricedGoods } from "./prices";
import { findCoupon } from "./reckoning/coupons";
import type { Loyalty } from "./reckoning/loyalty";
import { promotions } from "./reckoning/promotions";
import { type Bill, reckon } from "./reckoning/reckon";
import { taxIn } from "./taxes";

/** Calculates what a cart costs today, in its country and for its owner. */
export function billOf(
	sandbox: Sandbox,
	cart: Cart,
	method = methodOf(cart),
): Bill<PricedGoods> {
	const { carts, database, giftCards } = sandbox;
	const { country, coupon } = cart;
	const { currency, freeShippingTotalPrice } = settingsOf(country);
	const goods = cart.entries.map((entry) => goodsOf(database, country, entry));
	// A code that matches no coupon gives undefined here, so the cart gets the promotions again
	// while these are switched on.
	const offer = findCoupon(coupon);
	return reckon(goods, {
		offers: offer ? [offer] : carts.hasPromotions ? promotions : [],
		loyalty: loyaltyOf(sandbox, cart),
		delivery: {
			cost: cents(worth(method?.euros ?? 0, currency)),
			freeFrom: cents(freeShippingTotalPrice),
		},
		taxPercent: taxIn(country),
		giftCards: cart.giftCards.flatMap((code) => {
			// The empty array makes `flatMap` drop a code without a card. The order of the codes
			// matters, because the first card pays first.
			const card = giftCards.find(code);
			return card ? { code, balance: card.amountLeft } : [];
		}),
	});
}

/**
 * Gives undefined when the country doesn't offer the cart's method; `billOf` then takes 0 as the
 * delivery cost.
 */
export function methodOf(cart: Cart): DeliveryMethod | undefined {
	const methods = deliveryMethodsIn(cart.country);
	return methods.find(({ code }) => code === cart.deliveryMethod);
}

function loyaltyOf({ customers }: Sandbox, cart: Cart): Loyalty | undefined {
	const card = customers.find(cart.owner)?.loyaltyCard;
	if (!card) return undefined;
	const { fidelity } = settingsOf(cart.country);
	return {
		usablePoints: card.usablePoints,
		steps: fidelity.fidelityCardPointsToNextStep.map(
			({ points, discount }) => ({ points, discount: cents(discount) }),
		),
		wanted: cart.loyaltyDiscount,
		pointsAtFullPrice: fidelity.pointWithFullPrice,
		pointsInSales: fidelity.pointWithSalesPrice,
	};
}
