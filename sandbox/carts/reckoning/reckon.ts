import type { Goods } from "./Goods";
import { type Line, lineOf, totalOf } from "./Line";
import { type Loyalty, type LoyaltyStep, useCard } from "./loyalty";
import type { Offer } from "./Offer";
import { applyOffer } from "./offers";

/** What the total of a cart depends on, besides its goods. Amounts are in cents. */
export interface Terms {
	/** Each discount is calculated on the price that the offers before it have left. */
	offers: Offer[];
	/** Missing for a customer without a loyalty card. */
	loyalty?: Loyalty;
	/** The delivery costs, and the total from which delivery is free. */
	delivery: { cost: number; freeFrom: number };
	/** All prices include this tax. */
	taxPercent: number;
	giftCards: { code: string; balance: number }[];
}

/** All sums of a cart. The lines and the delivery costs add up to the total. */
export interface Bill<G extends Goods = Goods> {
	/** In the order of the goods. */
	lines: Line<G>[];
	/** The price of all goods before any offer. */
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
		.map((offer) => ({ offer, amount: applyOffer(offer, lines) }))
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

/** The first card pays as much as it can, the next one pays from the rest. */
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
