import { type Line, split, totalOf } from "./Line";
import type { Offer } from "./Offer";

/** Lowers the totals of the lines that the offer covers, and returns the whole discount. */
export function applyOffer(offer: Offer, lines: Line[]): number {
	const covered = lines.filter(
		({ goods }) => !goods.isGiftCard && offer.covers(goods),
	);
	const pieces = covered.reduce((sum, { goods }) => sum + goods.quantity, 0);
	if (pieces < offer.leastPieces) return 0;

	const amount = Math.round((totalOf(covered) * offer.percent) / 100);
	split(amount, covered, (line, part) => {
		const from = line.total;
		line.total -= part;
		line.totalBeforeLoyalty = line.total;
		line.reductions.push({ offer, from, to: line.total });
	});
	return amount;
}
