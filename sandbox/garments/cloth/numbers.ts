/**
 * Rounds, limits and counts numbers for the drawings; halves round upwards, so 0.25 becomes 0.3
 * and -0.25 becomes -0.2.
 */
export function round(value: number, digits = 1): number {
	return Math.round(value * 10 ** digits) / 10 ** digits;
}

export function clamp(value: number, low: number, high: number): number {
	return Math.max(low, Math.min(high, value));
}

export function series<Item>(
	count: number,
	make: (index: number) => Item,
): Item[] {
	return Array.from({ length: count }, (_, index) => make(index));
}
