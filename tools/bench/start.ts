import { Stage } from "./Stage";

const RUNS = 5;

/** From opening the address until the first page is on screen. */
export async function benchStart(): Promise<void> {
	const stage = await Stage.open();
	for (const rate of [1, 4]) {
		await stage.slowDown(rate);
		const times: number[] = [];
		for (let run = 0; run < RUNS; run++) times.push(await open(stage));
		times.sort((a, b) => a - b);
		const median = times[Math.floor(RUNS / 2)] ?? 0;
		console.log(
			`first page on screen, processor ÷${rate}: ${median.toFixed(0)} ms`,
		);
	}
	await stage.close();
}

/** The placeholder's own wait is part of it: until then nobody sees the page. */
async function open({ page, address, devtools }: Stage): Promise<number> {
	await devtools.send("Network.clearBrowserCache");
	await page.goto("about:blank");
	await page.goto(address);
	await page.waitForFunction(() => window.AppBoot);
	return page.evaluate(() => performance.now());
}
