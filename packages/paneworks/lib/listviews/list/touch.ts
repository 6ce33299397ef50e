import { debounceTrailing } from "../../utils/debounce";
import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import type { default as ListItemView } from "../ListItemView";
import type ListView from "../ListView";
import { putInOrder } from "./keys";
import type { Placeholder } from "./RowPool";

/** The row view that was tapped, and the topmost element under the finger. */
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

/** A touch that moves further than this isn't a tap. */
const TAP_SLOP_PX = 20;
/** For this time after a touch the browser raises mouse events for the same touch. */
const REPEATED_MS = 800;
/** The longest time for which a list scrolls on after a touch. */
const MOMENTUM_MS = 3000;
/** The list counts as still when no scroll event came for this time. */
const REST_MS = 150;

/** Calls the list's handlers for touches, clicks and keys. */
export function listenToFingers(list: ListView, signal: AbortSignal): void {
	let touchedAt = Number.NEGATIVE_INFINITY;
	let isTouched = false;
	const listen = <Name extends keyof HTMLElementEventMap>(
		name: Name,
		handler: (event: HTMLElementEventMap[Name]) => void,
		passive = true,
	) => list.el.addEventListener(name, handler, { signal, passive });

	/** Ignores mouse events that repeat a touch. They would mark the row a second time. */
	const unlessRepeated = (handler: (event: MouseEvent) => void) => {
		return (event: MouseEvent) => {
			if (event.timeStamp - touchedAt > REPEATED_MS) handler(event);
		};
	};
	const noteTouch = ({ timeStamp }: TouchEvent) => {
		touchedAt = timeStamp;
		isTouched = false;
	};
	/** A screen reader can scroll the list, and needs its rows in order. */
	const putInOrderLater = debounceTrailing(() => putInOrder(list), REST_MS);
	const onScroll = ({ timeStamp }: Event) => {
		const isByFinger = isTouched || timeStamp - touchedAt < MOMENTUM_MS;
		if (!isByFinger) putInOrderLater();
	};
	signal.addEventListener("abort", () => putInOrderLater.cancel());
	// The browser waits for listeners that can prevent scrolling, so only a list with a pull has
	// one.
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

/** The position of the event in the list and on the page. */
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

/** Marks the row under the finger in the next frame. */
export function markTouched(list: ListView, event: MouseEvent | TouchEvent) {
	const { x, y } = list.normalizeEvent(event);
	list.touchX = x;
	list.touchY = y;
	list.touchStartedAtScrollX = list.x;
	list.touchStartedAtScrollY = list.y;
	// The last touch can have ended on an element that was removed, without an event here.
	unmark(list);
	if (!list.onSelectItem || isOnControl(event.target)) return;
	const item = list.getItemFromXY(x - list.x, y - list.y);
	if (!item?.view) return;
	list.activeItem = item;
	list.requestAnimationFrame(() => {
		if (list.activeItem === item) toggleMark(list, item, true);
	});
}

/** Removes the mark when the finger moves on, as it scrolls the list or swipes the row. */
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

/** A click by a key or a screen reader has no position, only a target. */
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

/** Whether the target is another control in the row, which shows by itself that it is pressed. */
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
