/*
 * Opens a list of 500 choices through each opener, and prints for every processor slowdown the
 * middle opening time and how even the frames were. One frame recording spans all runs of an
 * opener, while the times are collected one by one. Typing in the search field is then recorded on
 * its own, for its frames only. Both helpers close what they opened, so that the next run begins
 * from the same state.
 */
import { describeFrames, recordFrames } from "../frames";
import { SLOWDOWNS, Stage } from "../Stage";
import type { Opener } from "../stages/opening";
import { middleOf } from "../work";

declare global {
	interface Window {
		openTowns(name: Opener): Promise<number>;
		closeTowns(): void;
	}
}

const RUNS = 5;
/** After this time, a page or dialog no longer moves. */
const MOVE_MS = 600;
const KEY_MS = 100;
const OPENERS: Record<Opener, string> = {
	select: "select",
	dialog: "dialog",
	lookupPage: "lookup page",
};

/** Measures how soon 500 choices are on the screen, and how smoothly they appear. */
export default async function measureOpening(): Promise<void> {
	const stage = await Stage.open("opening");
	const { page } = stage;
	await page.goto(stage.address);
	for (const rate of SLOWDOWNS) {
		await stage.slowDown(rate);
		for (const [name, label] of Object.entries(OPENERS)) {
			const times: number[] = [];
			const frames = await recordFrames(page, async () => {
				for (let run = 0; run < RUNS; run++) {
					times.push(await open(stage, name as Opener));
				}
			});
			console.log(
				`${label} with 500 entries, processor ÷${rate}: ${middleOf(times).toFixed(0)} ms; ${describeFrames(frames)}`,
			);
		}
		const typed = await recordFrames(page, () => search(stage));
		console.log(
			`search in 500 entries, processor ÷${rate}: ${describeFrames(typed)}`,
		);
	}
	await stage.close();
}

async function open({ page }: Stage, name: Opener): Promise<number> {
	const time = await page.evaluate((opener) => window.openTowns(opener), name);
	// This wait isn't part of the returned time, but the frames of the movement still fall into
	// the recording.
	await page.waitForTimeout(MOVE_MS);
	await page.evaluate(() => window.closeTowns());
	return time;
}

async function search({ page }: Stage): Promise<void> {
	await page.evaluate(() => window.openTowns("lookupPage"));
	await page.waitForTimeout(MOVE_MS);
	await page.focus("input");
	await page.keyboard.type("milano 12", { delay: KEY_MS });
	const count = await page.locator(".ui-list-item > span:not(:empty)").count();
	// The typed text has to leave 1 to 12 filled rows. With 0 or 13 the bench stops, because its
	// frames wouldn't describe a narrowed list.
	if (count === 0 || count > 12) throw new Error(`${count} rows were found`);
	await page.evaluate(() => window.closeTowns());
}
