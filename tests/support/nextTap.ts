/** A button ignores a second tap within a shorter time. */
const DOUBLE_TAP_MS = 550;

/** Waits until the next tap isn't taken for the second one of a double tap. */
export function nextTap(): Promise<void> {
	return new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
}
