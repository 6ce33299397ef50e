import type { Page } from "playwright";
import { FRAME_MS, middleOf } from "./work";

/** The clock of the page isn't exact. By up to this time, a frame can seem late. */
const CLOCK_STEP_MS = 0.5;

/** The times between the frames that the page showed while something went on. */
export async function recordFrames(
	page: Page,
	act: () => Promise<unknown>,
): Promise<number[]> {
	await page.evaluate(() => {
		const times: number[] = [];
		const note = (time: number) => {
			times.push(time);
			requestAnimationFrame(note);
		};
		requestAnimationFrame(note);
		Object.assign(window, { frameTimes: times });
	});
	await act();
	const times = await page.evaluate(
		() => (window as unknown as { frameTimes: number[] }).frameTimes,
	);
	return times.slice(1).map((time, index) => time - (times[index] ?? time));
}

export function describeFrames(frames: number[]): string {
	const late = frames.filter((time) => time > FRAME_MS + CLOCK_STEP_MS).length;
	return `median ${middleOf(frames).toFixed(1)} ms, worst ${Math.max(...frames).toFixed(1)} ms, ${late} of ${frames.length} frames over ${FRAME_MS} ms`;
}
