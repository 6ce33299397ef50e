/*
 * Moves a list by code, either to a given offset or to hold its first visible item while the
 * columns change. Both write the element's scroll offset directly and then have the list update
 * itself.
 */
import { $ } from "modelbase";
import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import type ListView from "../ListView";

const RELAYOUT_MS = 100;

/** Scrolls a list. A finger can't scroll it meanwhile. */
export function scrollList(
	list: ListView,
	position: number,
	durationMs: number,
	done?: () => void,
): void {
	const property = list.isVertical() ? "scrollTop" : "scrollLeft";
	list.requestAnimationFrame(() => {
		list.pause();
		if (durationMs > 0) {
			$(list.el).animate(
				{ [property]: position },
				{
					duration: durationMs,
					progress: () => list.catchUp(),
					// `done` runs after `resume`, so it finds the list scrollable again.
					complete: () =>
						list.requestAnimationFrame(() => {
							list.resume();
							done?.();
						}),
				},
			);
			return;
		}
		list.el[property] = position;
		list.catchUp();
		list.resume();
		if (done) requestNextAnimationFrame(done);
	});
}

/**
 * Changes the number of columns after a short wait, and keeps the first visible item in its
 * place.
 */
export function changeItemsPerRow(list: ListView, count: number): void {
	if (Number(count) === list.getItemsPerRow()) return;
	setTimeout(() => {
		if (list.isDestroyed()) return;
		// Read before the new layout, which puts the same index into another row.
		const index = list.getStartIndex();
		const oldRow = list.getPositionAtIndex(index)?.row;
		list.options.itemsPerRow = count;
		list.resizeContainer();
		const row = list.getPositionAtIndex(index)?.row;
		if (row !== undefined && oldRow !== undefined) keepRow(list, oldRow, row);
		list.updateAllContents();
	}, RELAYOUT_MS);
}

/**
 * Keeps the row's distance from the edge of the view. `list.y` is the negative scroll offset: with
 * a height of 120, row 10 at offset 1230 gives 1200 - 1230 = -30, and as row 5 it needs 600 + 30 =
 * 630.
 */
function keepRow(list: ListView, oldRow: number, row: number): void {
	const { itemHeight, itemWidth } = list.options;
	if (list.isVertical()) {
		list.el.scrollTop = row * itemHeight - (oldRow * itemHeight + list.y);
	} else {
		list.el.scrollLeft = row * itemWidth - (oldRow * itemWidth + list.x);
	}
}
