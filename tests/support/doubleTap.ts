import type { Locator } from "vitest/browser";

/**
 * Taps twice at one place. The second tap hits what lies there after the first. Both come from
 * inside the page: from outside they would be too slow on a busy machine.
 */
export async function doubleTap(target: Locator): Promise<void> {
	// Waits until the target can be tapped.
	await target.click({ trial: true });
	const { x, y, width, height } = target.element().getBoundingClientRect();
	const [clientX, clientY] = [x + width / 2, y + height / 2];
	const tap = () => {
		const options = { clientX, clientY, bubbles: true, cancelable: true };
		const tapped = document.elementFromPoint(clientX, clientY);
		tapped?.dispatchEvent(new MouseEvent("click", options));
	};
	tap();
	tap();
}
