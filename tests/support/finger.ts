import { cdp } from "vitest/browser";

/** Moves a finger over the screen. The browser turns it into a tap, a scroll or a swipe. */
export async function finger(...way: [x: number, y: number][]): Promise<void> {
	const frame = window.frameElement?.getBoundingClientRect();
	for (const [index, [x, y]] of way.entries()) {
		await cdp().send("Input.dispatchTouchEvent", {
			type: index === 0 ? "touchStart" : "touchMove",
			touchPoints: [{ x: x + (frame?.x ?? 0), y: y + (frame?.y ?? 0) }],
		});
		await new Promise(requestAnimationFrame);
	}
	await cdp().send("Input.dispatchTouchEvent", {
		type: "touchEnd",
		touchPoints: [],
	});
}
