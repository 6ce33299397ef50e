import type ListView from "../ListView";

/** The arguments of "change:direction". */
export const TOP_DOWN = 1;
export const DOWN_TOP = 2;
export const LEFT_RIGHT = 4;
export const RIGHT_LEFT = 8;

/**
 * Reads the scroll offset of a list, and raises "change:direction" when it has changed its
 * direction.
 */
export function followScrolling(list: ListView): void {
	if (list.isVertical()) followVertically(list);
	else followHorizontally(list);
}

/** A new direction counts after a certain distance. */
function followVertically(list: ListView): void {
	const { changeDirectionPan } = list.options;
	list.y = -list.el.scrollTop;
	list.direction = list.y < list.previousY ? TOP_DOWN : DOWN_TOP;
	if (list.direction !== list.previousDirection && list.y < 0) {
		list.startChangeDirectionAt = list.y;
		list.previousDirection = list.direction;
	}
	const turnedAt = list.startChangeDirectionAt ?? list.y;
	if (Math.abs(turnedAt - list.y) > changeDirectionPan) {
		list.startChangeDirectionAt = undefined;
		list.trigger("change:direction", list.direction);
	}
	list.previousY = list.y;
}

function followHorizontally(list: ListView): void {
	list.x = -list.el.scrollLeft;
	list.direction = list.x < list.previousX ? LEFT_RIGHT : RIGHT_LEFT;
	if (list.direction !== list.previousDirection && list.x < 0) {
		list.previousDirection = list.direction;
		list.trigger("change:direction", list.direction);
	}
	list.previousX = list.x;
}
