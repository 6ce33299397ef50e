/**
 * Calls when the finger that touched the target leaves, until the signal comes. The
 * target hears it as well as the document: taken out of the page meanwhile, it alone does.
 */
export default function hearTouchEnd(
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
