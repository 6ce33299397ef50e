/** With more steps, a thumb can't hit a single one on a phone. */
const MAX_STEPS = 20;
const ROUND_STEPS = [1, 2, 5, 10];

/** Gives round amounts between two prices. The two prices and all `others` are among them. */
export function findPriceSteps(
	min: number,
	max: number,
	others: number[] = [],
): number[] {
	const least = (max - min) / MAX_STEPS;
	const magnitude = 10 ** Math.floor(Math.log10(Math.max(least, 1)));
	const step =
		magnitude *
		(ROUND_STEPS.find((factor) => factor * magnitude >= least) ?? 10);
	const first = Math.floor(min / step) + 1;
	const last = Math.ceil(max / step) - 1;
	const between = Array.from(
		{ length: Math.max(0, last - first + 1) },
		(_, index) => (first + index) * step,
	);
	const all = new Set([min, ...between, ...others, max]);
	return [...all].sort((a, b) => a - b);
}
