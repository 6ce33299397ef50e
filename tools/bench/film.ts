import type { Browser } from "playwright";
import type { Stage } from "./Stage";

/** A picture of the screen. The time is in milliseconds since the page was asked for. */
interface Shot {
	time: number;
	picture: string;
}

export interface Start {
	/** The time at which the screen was complete. */
	complete: number;
	/** The time from which the screen took taps. */
	ready: number;
}

/** How long the screen is watched for later changes. */
const REST_MS = 800;
/** A smaller change of the screen doesn't count, such as a number at a tab. */
const NEGLIGIBLE = 0.005;

/**
 * Opens the app and measures its start. The browser takes the pictures, because code in the
 * page would slow the start down.
 */
export async function filmStart({ page, address }: Stage): Promise<Start> {
	const browser = page.context().browser() as Browser;
	await page.goto("about:blank");
	const categories = ["blink.user_timing"];
	await browser.startTracing(page, { screenshots: true, categories });
	const end = page.waitForEvent("console", (line) => line.text() === "ready");
	await page.goto(address);
	await end;
	await page.waitForTimeout(REST_MS);
	const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
	const shots = readShots(traceEvents, address);
	const pictures = shots.map(({ picture }) => picture);
	const differences = await page.evaluate(compareWithLast, pictures);
	const last = differences.findLastIndex((part) => part > NEGLIGIBLE);
	const ready = await page.evaluate(
		() => performance.getEntriesByName("ready")[0]?.startTime ?? 0,
	);
	return { complete: shots[last + 1]?.time ?? 0, ready };
}

/** Lets all pages of a stage store the time from which they take taps. */
export async function recordReadyTime({ page }: Stage): Promise<void> {
	await page.context().addInitScript(() => {
		addEventListener("placeholderremoved", () => {
			performance.mark("ready");
			console.debug("ready");
		});
	});
}

interface TraceEvent {
	name: string;
	ts: number;
	args: { snapshot?: string; data?: { documentLoaderURL?: string } };
}

function readShots(events: TraceEvent[], address: string): Shot[] {
	const begin = events.find(
		({ name, args }) =>
			name === "navigationStart" &&
			args.data?.documentLoaderURL?.startsWith(address),
	);
	return events
		.flatMap(({ ts, args }) => {
			const time = (ts - (begin?.ts ?? 0)) / 1000;
			return args.snapshot ? { time, picture: args.snapshot } : [];
		})
		.sort((a, b) => a.time - b.time);
}

/** Runs in the page. Gives how much of each picture differs from the last picture. */
async function compareWithLast(pictures: string[]): Promise<number[]> {
	const read = async (picture: string) => {
		const image = new Image();
		image.src = `data:image/jpeg;base64,${picture}`;
		await image.decode();
		const { width, height } = image;
		const canvas = new OffscreenCanvas(width, height).getContext("2d");
		canvas?.drawImage(image, 0, 0);
		return canvas?.getImageData(0, 0, width, height).data ?? [];
	};
	/** How much compression alone can change a pixel's red, green or blue. */
	const NOISE = 8;
	const last = await read(pictures.at(-1) ?? "");
	const parts: number[] = [];
	for (const [index, picture] of pictures.entries()) {
		if (picture === pictures[index - 1]) {
			parts.push(parts[index - 1] ?? 0);
			continue;
		}
		const values = await read(picture);
		let count = 0;
		for (let i = 0; i < last.length; i += 4)
			if (
				Math.abs((values[i] ?? 0) - (last[i] ?? 0)) > NOISE ||
				Math.abs((values[i + 2] ?? 0) - (last[i + 2] ?? 0)) > NOISE
			)
				count++;
		parts.push(count / (last.length / 4));
	}
	return parts;
}
