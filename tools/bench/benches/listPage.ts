import { SLOWDOWNS, Stage } from "../Stage";
import { measureWork, middleOf } from "../work";

declare global {
	interface Window {
		pop(): void;
	}
}

const RUNS = 9;
/** After this time, the page has arrived and its list is complete. */
const MOVE_MS = 600;

/** Measures the frame in which a page's list shows its rows. */
export default async function measureListPage(): Promise<void> {
	const stage = await Stage.open("listPage");
	const { page } = stage;
	await page.goto(stage.address);
	for (const rate of SLOWDOWNS) {
		await stage.slowDown(rate);
		const worst: number[] = [];
		for (let run = 0; run < RUNS; run++) {
			const frames = await measureWork(stage, async () => {
				await page.evaluate(() => window.push());
				await page.waitForTimeout(MOVE_MS);
			});
			worst.push(Math.max(...frames));
			await page.evaluate(() => window.pop());
		}
		console.log(
			`page with a list, processor ÷${rate}: ${middleOf(worst).toFixed(1)} ms for its longest frame`,
		);
	}
	await stage.close();
}
