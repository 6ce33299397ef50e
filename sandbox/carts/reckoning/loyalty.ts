import { type Line, split, totalOf } from "./Line";

/** The points of a loyalty card, and how they are spent and earned. Amounts are in cents. */
export interface Loyalty {
	usablePoints: number;
	/** The discounts that points can buy, the smallest first. */
	steps: LoyaltyStep[];
	/** The discount that the customer asked for, 0 for none. */
	wanted: number;
	/** Points earned with one unit of the currency. */
	pointsAtFullPrice: number;
	pointsInSales: number;
}

export interface LoyaltyStep {
	points: number;
	discount: number;
}

/** After the discount, at least this much of the goods must remain to be paid. */
const MIN_REMAINING_CENTS = 100;

/**
 * Buys the wanted discount, which is only for goods that are neither in the sales nor gift
 * cards. Then counts the points that each line earns.
 */
export function useCard(loyalty: Loyalty, lines: Line[]) {
	const regular = lines.filter(
		({ goods }) => !goods.isInSales && !goods.isGiftCard,
	);
	const limit = totalOf(regular) - MIN_REMAINING_CENTS;
	const available = loyalty.steps.filter(
		({ points, discount }) =>
			points <= loyalty.usablePoints && discount <= limit,
	);
	const used = available.find(({ discount }) => discount === loyalty.wanted);
	if (used) {
		split(used.points, regular, (line, part) => {
			line.spentPoints = part;
		});
		split(used.discount, regular, (line, part) => {
			line.total -= part;
		});
	}
	for (const line of lines) line.earnedPoints = pointsFor(line, loyalty);
	return { available, used };
}

function pointsFor({ goods, total }: Line, loyalty: Loyalty): number {
	if (goods.isGiftCard) return 0;
	const { pointsAtFullPrice, pointsInSales } = loyalty;
	const rate = goods.isInSales ? pointsInSales : pointsAtFullPrice;
	return Math.floor((total * rate) / 100);
}
