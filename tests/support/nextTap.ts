/** Longer than what any button takes for one tap. */
const DOUBLE_TAP_MS = 550;

/** A tap that comes sooner is the second one of a double tap, which doesn't count. */
export function nextTap(): Promise<void> {
	return new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
}
