/*
 * Pushes a page and swipes it away again at each slowdown, with a separate frame recording for
 * each movement. The swipe goes through the devtools session as touch events, so the page gets it
 * as it would from a finger. Each round has to end with exactly one page, since the next begins
 * with a push, and the count after the swipe enforces this.
 */
import { describeFrames, recordFrames } from "../frames";
import { SLOWDOWNS, Stage } from "../Stage";

declare global {
	interface Window {
		push(): void;
		countPages(): number;
	}
}

const MOVE_MS = 500;
const SWIPE_STEPS = 24;

/** Measures how smoothly a page moves in, and out with a finger. */
export default async function measurePages(): Promise<void> {
	const stage = await Stage.open("pages");
	const { page } = stage;
	await page.goto(stage.address);
	await page.waitForTimeout(MOVE_MS);
	for (const rate of SLOWDOWNS) {
		await stage.slowDown(rate);
		const pushed = await recordFrames(page, async () => {
			await page.evaluate(() => window.push());
			await page.waitForTimeout(MOVE_MS);
		});
		console.log(`page push, processor ÷${rate}: ${describeFrames(pushed)}`);
		const swiped = await recordFrames(page, () => swipeBack(stage));
		console.log(`swipe back, processor ÷${rate}: ${describeFrames(swiped)}`);
		if ((await page.evaluate(() => window.countPages())) !== 1) {
			throw new Error("The swipe didn't take the page away");
		}
	}
	await stage.close();
}

async function swipeBack({ page, devtools }: Stage): Promise<void> {
	// Without an x the list of points is empty, which the protocol demands for touchEnd.
	const touch = (type: "touchStart" | "touchMove" | "touchEnd", x?: number) =>
		devtools.send("Input.dispatchTouchEvent", {
			type,
			touchPoints: x === undefined ? [] : [{ x, y: 400 }],
		});
	await touch("touchStart", 5);
	for (let step = 1; step <= SWIPE_STEPS; step++) {
		// The finger goes from x = 5 to 345 in 24 steps of about 14 pixels. Step 12, for example,
		// is at 175.
		await touch("touchMove", 5 + (step * 340) / SWIPE_STEPS);
		await page.waitForTimeout(10);
	}
	await touch("touchEnd");
	await page.waitForTimeout(MOVE_MS);
}
