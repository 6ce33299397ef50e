import { debounceTrailing } from "../../utils/debounce";
import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import type { default as ListItemView } from "../ListItemView";
import type ListView from "../ListView";
import { putInOrder } from "./keys";
import type { Placeholder } from "./RowPool";

/** What was tapped: the row view, and the topmost element under the finger. */
export interface ListSelection<Row extends ListItemView = ListItemView> {
	view: Row;
	element: Element;
}

/** A point in the list and on the page. */
export interface ListPoint {
	x: number;
	y: number;
	pageX: number;
	pageY: number;
}

/** A touch that goes further is no tap. */
const TAP_SLOP_PX = 20;
/** For so long after a touch the browser plays a mouse that does the same. */
const REPEATED_MS = 800;
/** So long a list goes on after a finger has let it go. */
const MOMENTUM_MS = 3000;
/** Without a sign of scrolling for that long, the list is at rest. */
const REST_MS = 150;

/** Brings the touches, clicks and keys on a list's element to its handlers. */
export function hearFingers(list: ListView, signal: AbortSignal): void {
	let touchedAt = Number.NEGATIVE_INFINITY;
	let isTouched = false;
	const listen = <Name extends keyof HTMLElementEventMap>(
		name: Name,
		handler: (event: HTMLElementEventMap[Name]) => void,
		passive = true,
	) => list.el.addEventListener(name, handler, { signal, passive });

	/** A row marked by the touch would blink if the mouse marked it again. */
	const unlessRepeated = (handler: (event: MouseEvent) => void) => {
		return (event: MouseEvent) => {
			if (event.timeStamp - touchedAt > REPEATED_MS) handler(event);
		};
	};
	const noteTouch = ({ timeStamp }: TouchEvent) => {
		touchedAt = timeStamp;
		isTouched = false;
	};
	/** What scrolls without a finger may be a screen reader. */
	const putInOrderLater = debounceTrailing(() => putInOrder(list), REST_MS);
	const onScroll = ({ timeStamp }: Event) => {
		const isByFinger = isTouched || timeStamp - touchedAt < MOMENTUM_MS;
		if (!isByFinger) putInOrderLater();
	};
	signal.addEventListener("abort", () => putInOrderLater.cancel());
	// A listener that may hold the scrolling makes every touch wait for it.
	const isPassive = list.options.pullToRefresh !== true;
	const onMove = (event: MouseEvent | TouchEvent) => list.onTouchMove(event);

	listen("scroll", onScroll);
	listen("touchstart", (event) => {
		isTouched = true;
		list.onTouchStart(event);
	});
	listen("touchmove", onMove, isPassive);
	listen("touchend", (event) => list.onTouchEnd(event));
	listen("touchcancel", (event) => list.onTouchCancel(event));
	listen("touchend", noteTouch);
	listen("touchcancel", noteTouch);
	listen(
		"mousedown",
		unlessRepeated((event) => list.onTouchStart(event)),
	);
	listen("mousemove", unlessRepeated(onMove), isPassive);
	listen(
		"mouseup",
		unlessRepeated((event) => list.onTouchEnd(event)),
	);
	listen("click", (event) => list.onClick(event));
	listen("keydown", (event) => list.onKeyDown(event), false);
}

/** Where the event is in the list and on the page. */
export function toPoint(
	list: ListView,
	event: MouseEvent | TouchEvent,
): ListPoint {
	const { left = 0, top = 0 } = list.$el.offset() ?? {};
	list.offsetX = left;
	list.offsetY = top;
	const point = "changedTouches" in event ? event.changedTouches[0] : event;
	const { pageX = 0, pageY = 0 } = point ?? {};
	return { x: pageX - left, y: pageY - top, pageX, pageY };
}

/** Marks the row under a new touch, in the next frame. */
export function markTouched(list: ListView, event: MouseEvent | TouchEvent) {
	const { x, y } = list.normalizeEvent(event);
	list.touchX = x;
	list.touchY = y;
	list.touchStartedAtScrollX = list.x;
	list.touchStartedAtScrollY = list.y;
	// The end of the last touch may have gone to an element that is no more.
	unmark(list);
	if (!list.onSelectItem || isOnControl(event.target)) return;
	const item = list.getItemFromXY(x - list.x, y - list.y);
	if (!item?.view) return;
	list.activeItem = item;
	list.requestAnimationFrame(() => {
		if (list.activeItem === item) toggleMark(list, item, true);
	});
}

/** A finger that goes on scrolls the list, or swipes the row. */
export function unmarkMoved(list: ListView, event: MouseEvent | TouchEvent) {
	if (!list.activeItem) return;
	const { x, y } = list.normalizeEvent(event);
	const distance = Math.max(
		Math.abs(x - list.touchX),
		Math.abs(y - list.touchY),
	);
	if (distance > TAP_SLOP_PX) unmark(list, requestAnimationFrame);
}

export function unmarkReleased(list: ListView): void {
	unmark(list, requestNextAnimationFrame);
}

export function unmark(
	list: ListView,
	wait: (run: (time: number) => void) => unknown = (run) => run(0),
): void {
	const item = list.activeItem;
	if (!item) return;
	wait(() => {
		toggleMark(list, item, false);
		if (list.activeItem === item) list.activeItem = undefined;
	});
}

/** A click by a key or a screen reader has no place on the page, only a target. */
export function findClicked<Row extends ListItemView>(
	list: ListView<Row>,
	event: MouseEvent,
) {
	const element = event.target as Element;
	if (event.detail === 0 && element !== list.el) {
		return {
			item: list.items.find(({ el }) => el.contains(element)),
			element,
		};
	}
	const { x, y } = list.normalizeEvent(event);
	return {
		item: list.getItemFromXY(x - list.x, y - list.y),
		element: document.elementFromPoint(event.clientX, event.clientY),
	};
}

/** A button within a row shows its taps itself. */
function isOnControl(target: EventTarget | null): boolean {
	const control = (target as Element).closest("button, a[href], input, select");
	return control?.matches(":not(.row-button)") === true;
}

function toggleMark(list: ListView, item: Placeholder, isOn: boolean): void {
	const { touchActiveClassName } = list.options;
	if (touchActiveClassName) {
		item.el.classList.toggle(touchActiveClassName, isOn);
	}
}
