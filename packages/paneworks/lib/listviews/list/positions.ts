import { countUntil, type ItemPosition, type ListRow } from "./layOut";

/** The items from one index up to another, without the latter. */
export interface ItemRange {
	from: number;
	to: number;
}

type StartOf = (row: ListRow) => number;

const topOf: StartOf = ({ start }) => start.top;
const leftOf: StartOf = ({ start }) => start.left;

/** Gives the function that reads where a row begins. */
export function getStartOf(isVertical: boolean): StartOf {
	return isVertical ? topOf : leftOf;
}

/** The items between two offsets. */
export function findRange(
	rows: ListRow[],
	startOf: StartOf,
	begin: number,
	end: number,
): ItemRange {
	const first = countUntil(rows, (row) => startOf(row) > begin) - 1;
	const last = countUntil(rows, (row) => startOf(row) >= end) - 1;
	return {
		from: rows[Math.max(0, first)]?.start.index ?? 0,
		to: (rows[last]?.end.index ?? -1) + 1,
	};
}

/** The greatest number of items that can be visible at the same time. */
export function countMostInView(
	rows: ListRow[],
	startOf: StartOf,
	size: number,
): number {
	let most = 0;
	let last = 0;
	for (const [index, { start }] of rows.entries()) {
		const next = rows[index + 1];
		const end = next ? startOf(next) + size : Number.POSITIVE_INFINITY;
		for (let row = rows[last + 1]; row && startOf(row) < end; ) {
			last++;
			row = rows[last + 1];
		}
		const shown = (rows[last]?.end.index ?? 0) - start.index + 1;
		most = Math.max(most, shown);
	}
	return most;
}

/** The item at a point of the content, or -1. */
export function findItem(
	rowItems: ItemPosition[][],
	isVertical: boolean,
	x: number,
	y: number,
): number {
	let low = 0;
	let high = rowItems.length - 1;
	while (low <= high) {
		const middle = (low + high) >> 1;
		const row = rowItems[middle] ?? [];
		const hit = row.find((position) => contains(position, x, y));
		if (hit) return hit.index;
		const first = row[0];
		const isBefore = first && (isVertical ? y < first.top : x < first.left);
		if (isBefore) high = middle - 1;
		else low = middle + 1;
	}
	return -1;
}

function contains(position: ItemPosition, x: number, y: number): boolean {
	const { left, right, top, bottom } = position;
	return left <= x && x <= right && top <= y && y <= bottom;
}
