import type { PricedGoods } from "../carts/prices";
import type { Line } from "../carts/reckoning/Line";
import type { Row } from "./Order";

/** Makes a row for each piece of a line. The amounts of the rows add up to those of the line. */
export function rowsOf(line: Line<PricedGoods>): Row[] {
	const { quantity } = line.goods;
	return Array.from({ length: quantity }, (_, index) => {
		const share = (amount: number) =>
			Math.round((amount * (index + 1)) / quantity) -
			Math.round((amount * index) / quantity);
		return {
			line,
			paid: share(line.total),
			loyaltyDiscount: share(line.totalBeforeLoyalty - line.total),
			earnedPoints: share(line.earnedPoints),
			spentPoints: share(line.spentPoints),
			state: "waiting",
		};
	});
}
