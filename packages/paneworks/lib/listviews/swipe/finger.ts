import listenToTouchEnd from "../../utils/listenToTouchEnd";
import type SwipeListItemView from "../SwipeListItemView";

/** The position of the finger. Missing numbers are 0. */
export function pointOf(event: TouchEvent): { x: number; y: number } {
	const touch = event.changedTouches?.[0];
	return { x: Number(touch?.pageX) || 0, y: Number(touch?.pageY) || 0 };
}

export function hasMoreFingers(event: TouchEvent): boolean {
	return event.touches?.length > 1;
}

/** Keeps the browser from scrolling. */
export function holdPage(event: TouchEvent): void {
	if (event.cancelable) event.preventDefault();
}

/**
 * Calls the row for the rest of a touch, until the signal comes. The listener that can prevent
 * scrolling is added before the first movement, because Chromium ignores taps after a quick
 * swipe that wasn't prevented. It is removed as soon as the touch turns out to be a scroll.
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
		else row.stopFollowing();
	};
	document.addEventListener("touchmove", move, { signal, passive: false });
	listenToTouchEnd(target, end, signal);
}
