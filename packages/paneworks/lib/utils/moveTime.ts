/** Not 0: views wait for the ends of transitions, and one without length has none. */
const STILL_MS = 1;

/** Whether the customer has told her device that nothing shall slide. */
export function isStill(): boolean {
	return matchMedia("(prefers-reduced-motion: reduce)").matches;
}

/** How long a move lasts for her, in milliseconds. */
export function toMoveTime(duration?: number): number | undefined {
	return duration && isStill() ? STILL_MS : duration;
}
