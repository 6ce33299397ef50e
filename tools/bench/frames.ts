import type { Page } from "playwright";

/** A frame takes this long at 60 a second, and a little for the clock's own steps. */
const FRAME_MS = 16.7;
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
	const sorted = [...frames].sort((a, b) => a - b);
	const median = sorted[Math.floor(sorted.length / 2)] ?? 0;
	const worst = sorted.at(-1) ?? 0;
	const late = frames.filter((time) => time > FRAME_MS + CLOCK_STEP_MS).length;
	return `median ${median.toFixed(1)} ms, worst ${worst.toFixed(1)} ms, ${late} of ${frames.length} frames over ${FRAME_MS} ms`;
}
