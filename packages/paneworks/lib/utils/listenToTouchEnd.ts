/**
 * Calls back when the finger leaves the target, until the signal comes. The target has
 * listeners as well as the document: when it is removed from the page during the touch, only
 * the target gets the event.
 */
export default function listenToTouchEnd(
	target: EventTarget,
	end: (event: TouchEvent) => void,
	signal: AbortSignal,
): void {
	const hear = (event: Event) => end(event as TouchEvent);
	for (const place of [target, document]) {
		place.addEventListener("touchend", hear, { signal });
		place.addEventListener("touchcancel", hear, { signal });
	}
}
