/*
 * Taps the app's tabs from the last to the first, with a pause after each, while the stage
 * measures the work.
 */
import { Stage } from "../Stage";

const MOVE_MS = 300;

/** Measures the work for a change of tabs. */
export default async function measureTabs(): Promise<void> {
	const stage = await Stage.openApp("home");
	const { page } = stage;
	const tabs = await page.getByRole("tab").all();
	// The places are read beforehand, so that finding the tabs doesn't count as work.
	const boxes = await Promise.all(tabs.map((tab) => tab.boundingBox()));
	await stage.measure("tabs", async () => {
		for (const box of boxes.reverse()) {
			if (!box) continue;
			await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
			await page.waitForTimeout(MOVE_MS);
		}
	});
	await stage.close();
}
