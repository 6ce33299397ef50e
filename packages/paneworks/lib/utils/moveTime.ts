/** Not 0: views wait for the event at the end of a transition, and one of 0 ms raises none. */
const STILL_MS = 1;

/** Whether the customer has switched movements off on the device. */
export function isMotionReduced(): boolean {
	return matchMedia("(prefers-reduced-motion: reduce)").matches;
}

/** The time of a movement in milliseconds, which is short when the customer wants none. */
export function toMoveTime(duration?: number): number | undefined {
	return duration && isMotionReduced() ? STILL_MS : duration;
}
