import type { Model } from "modelbase";

/** The place of an item in the content, in pixels. */
export interface ItemPosition {
	row: number;
	column: number;
	index: number;
	top: number;
	right: number;
	bottom: number;
	left: number;
}

export interface ListRow {
	start: ItemPosition;
	end: ItemPosition;
}

/** The place of a group's header, in pixels. */
export interface ListGroup {
	group: unknown;
	/** The distance from the end of the previous header. */
	margin: number;
	size: number;
	/** The beginning of the header. */
	offset: number;
}

interface Plan {
	models: Model[];
	isVertical: boolean;
	itemsPerRow: number;
	/** The width of the list, or its height when it is horizontal. */
	breadth: number;
	/** The space before the first row. */
	start: number;
	sizeOf(model: Model, index: number): number;
	/** The group of an item. With null or undefined it belongs to the group before it. */
	groupOf(model: Model): unknown;
	groupSizeOf(group: unknown): number;
}

export interface Layout {
	positionAtIndex: ItemPosition[];
	rows: ListRow[];
	rowItems: ItemPosition[][];
	groups: ListGroup[];
	/** The height of the content, or its width in a horizontal list. */
	containerSize: number;
}

/** Computes the places of all items and group headers. */
export function layOut(plan: Plan): Layout {
	const { models, isVertical, itemsPerRow, start } = plan;
	const cellSize = plan.breadth / itemsPerRow;
	const positionAtIndex: ItemPosition[] = [];
	const rows: ListRow[] = [];
	const rowItems: ItemPosition[][] = [];
	const groups: ListGroup[] = [];
	let offset = start;
	let groupEnd = 0;
	let lastGroup: unknown;
	let row: ItemPosition[] = [];
	let rowSize = 0;

	function closeRow(): void {
		const first = row[0];
		const last = row.at(-1);
		if (!first || !last) return;
		rows.push({ start: first, end: last });
		rowItems.push(row);
		offset += rowSize;
		row = [];
		rowSize = 0;
	}

	/** All items of a row get the size of the largest one. */
	function stretchRow(): void {
		for (const position of row) {
			position[isVertical ? "bottom" : "right"] = offset + rowSize;
		}
	}

	function addGroup(group: unknown): void {
		closeRow();
		const size = plan.groupSizeOf(group);
		groups.push({ group, margin: offset - groupEnd, size, offset });
		offset += size;
		groupEnd = offset;
		lastGroup = group;
	}

	for (const [index, model] of models.entries()) {
		const group = plan.groupOf(model);
		// biome-ignore lint/suspicious/noDoubleEquals: 1 and "1" are the same group
		if (group != null && group != lastGroup) addGroup(group);
		const size = plan.sizeOf(model, index);
		const column = row.length;
		const near = column * cellSize;
		const far = near + cellSize;
		const end = offset + size;
		const position = isVertical
			? { top: offset, right: far, bottom: end, left: near }
			: { top: near, right: end, bottom: far, left: offset };
		const item = { row: rows.length, column, index, ...position };
		positionAtIndex.push(item);
		row.push(item);
		rowSize = Math.max(rowSize, size);
		if (row.length < itemsPerRow && index < models.length - 1) continue;
		if (itemsPerRow > 1) stretchRow();
		closeRow();
	}
	return { positionAtIndex, rows, rowItems, groups, containerSize: offset };
}

/**
 * The number of entries before the first one for which `isBeyond` is true. The entries must be
 * in order.
 */
export function countUntil<T>(
	entries: T[],
	isBeyond: (entry: T) => boolean,
): number {
	let low = 0;
	let high = entries.length;
	while (low < high) {
		const middle = (low + high) >> 1;
		const entry = entries[middle];
		if (entry === undefined || isBeyond(entry)) high = middle;
		else low = middle + 1;
	}
	return low;
}
