import hearTouchEnd from "../../utils/hearTouchEnd";
import type SwipeListItemView from "../SwipeListItemView";

/** What isn't a number counts as 0. */
export function pointOf(event: TouchEvent): { x: number; y: number } {
	const touch = event.changedTouches?.[0];
	return { x: Number(touch?.pageX) || 0, y: Number(touch?.pageY) || 0 };
}

export function hasMoreFingers(event: TouchEvent): boolean {
	return event.touches?.length > 1;
}

/** Keeps the browser from making a scroll of it. */
export function holdPage(event: TouchEvent): void {
	if (event.cancelable) event.preventDefault();
}

/**
 * Brings the rest of a touch to its row, until the signal ends that. The listener
 * that can hold the page is there before the first move, as Chromium drops the taps
 * after a quick swipe whose moves weren't cancelled, and goes as soon as the touch is
 * a scroll.
 */
export function followFinger(
	row: SwipeListItemView,
	target: EventTarget,
	signal: AbortSignal,
): void {
	const move = (event: TouchEvent) => {
		if (row.status === "dragging") row.onTouchMove(event);
		else row.onCheckDirectionTouchMove(event);
	};
	const end = () => {
		if (row.status === "dragging") row.onTouchEnd();
		else row.letGo();
	};
	document.addEventListener("touchmove", move, { signal, passive: false });
	hearTouchEnd(target, end, signal);
}
