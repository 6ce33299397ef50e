import type { Goods } from "./Goods";
import type { Offer } from "./Offer";

/** A line during the calculation: each discount lowers its total. Amounts are in cents. */
export interface Line<G extends Goods = Goods> {
	goods: G;
	total: number;
	reductions: { offer: Offer; from: number; to: number }[];
	totalBeforeLoyalty: number;
	earnedPoints: number;
	spentPoints: number;
}

export function lineOf<G extends Goods>(goods: G): Line<G> {
	const total = goods.price * goods.quantity;
	return {
		goods,
		total,
		reductions: [],
		totalBeforeLoyalty: total,
		earnedPoints: 0,
		spentPoints: 0,
	};
}

export function totalOf(lines: { total: number }[]): number {
	return lines.reduce((sum, { total }) => sum + total, 0);
}

/** Splits an amount in proportion to the totals of the lines. The parts are whole, and add up to it. */
export function split(
	amount: number,
	lines: Line[],
	give: (line: Line, part: number) => void,
): void {
	const whole = totalOf(lines);
	let passed = 0;
	let given = 0;
	for (const line of lines) {
		passed += line.total;
		const due = whole > 0 ? Math.round((amount * passed) / whole) : 0;
		give(line, due - given);
		given = due;
	}
}
