import type { Locator } from "vitest/browser";

/**
 * Two taps at once, of which the second hits whatever lies there by then. Clicks that come
 * from outside the page are two slow ones on a busy machine.
 */
export async function doubleTap(target: Locator): Promise<void> {
	// Waits until it can be tapped.
	await target.click({ trial: true });
	const { x, y, width, height } = target.element().getBoundingClientRect();
	const [clientX, clientY] = [x + width / 2, y + height / 2];
	const tap = () => {
		const options = { clientX, clientY, bubbles: true, cancelable: true };
		const tapped = document.elementFromPoint(clientX, clientY);
		tapped?.dispatchEvent(new MouseEvent("click", options));
	};
	// With a frame between them, a busy machine could take longer than any finger.
	tap();
	tap();
}
