import type { Goods } from "./Goods";
import { type Line, lineOf, totalOf } from "./Line";
import { type Loyalty, type LoyaltyStep, useCard } from "./loyalty";
import type { Offer } from "./Offer";
import { takeOff } from "./offers";

/** What a cart is reckoned by. Amounts are in cents. */
export interface Terms {
	/** Each starts from what the ones before it left. */
	offers: Offer[];
	/** Only for those who hold a card. */
	loyalty?: Loyalty;
	/** What it costs to send goods, and from which total on it's free. */
	delivery: { cost: number; freeFrom: number };
	/** Included in every price. */
	taxPercent: number;
	giftCards: { code: string; balance: number }[];
}

/** What a cart costs, and why. The lines and the delivery add up to the total. */
export interface Bill<G extends Goods = Goods> {
	/** In the order of the goods. */
	lines: Line<G>[];
	/** All goods as their pages show them. */
	subTotal: number;
	reductions: { offer: Offer; amount: number }[];
	loyalty?: { available: LoyaltyStep[]; used?: LoyaltyStep };
	deliveryCost: number;
	total: number;
	tax: number;
	payments: { code: string; amount: number }[];
	remainingToPay: number;
}

export function reckon<G extends Goods>(goods: G[], terms: Terms): Bill<G> {
	const lines = goods.map((line) => lineOf(line));
	const subTotal = totalOf(lines);
	const reductions = terms.offers
		.map((offer) => ({ offer, amount: takeOff(offer, lines) }))
		.filter(({ amount }) => amount > 0);
	const loyalty = terms.loyalty && useCard(terms.loyalty, lines);

	const sent = lines.filter(({ goods }) => !goods.isGiftCard);
	const isFree = totalOf(sent) >= terms.delivery.freeFrom;
	const deliveryCost = sent.length === 0 || isFree ? 0 : terms.delivery.cost;
	const total = totalOf(lines) + deliveryCost;
	const payments = payWith(terms.giftCards, total);
	return {
		lines,
		subTotal,
		reductions,
		loyalty,
		deliveryCost,
		total,
		tax: taxIn(totalOf(sent) + deliveryCost, terms.taxPercent),
		payments,
		remainingToPay: payments.reduce((rest, { amount }) => rest - amount, total),
	};
}

/** The first card pays what it can, the next one the rest. */
function payWith(giftCards: Terms["giftCards"], total: number) {
	let rest = total;
	return giftCards.map(({ code, balance }) => {
		const amount = Math.min(balance, rest);
		rest -= amount;
		return { code, amount };
	});
}

function taxIn(amount: number, percent: number): number {
	return amount - Math.round((amount * 100) / (100 + percent));
}
