import { returning } from "../../../tests/support/phone";
import { SLOWDOWNS, Stage } from "../Stage";
import { middleOf } from "../work";

const RUNS = 7;

const FIRST_START = {};

/** From opening the address until a thumb can use what is on screen. */
export default async function measureStart(): Promise<void> {
	for (const rate of SLOWDOWNS) {
		await bench("first start, to the choice of country", FIRST_START, rate);
		await bench("later start, to the tab bar", returning, rate);
	}
}

async function bench(name: string, records: object, rate: number) {
	const stage = await Stage.open();
	await stage.page.goto(stage.address);
	await stage.slowDown(rate);
	for (const isCold of [true, false]) {
		const times: number[] = [];
		for (let run = 0; run < RUNS; run++) {
			times.push(await open(stage, records, isCold));
		}
		const cache = isCold ? "cold" : "warm";
		console.log(
			`${name}, ${cache} cache, processor ÷${rate}: ${middleOf(times).toFixed(0)} ms`,
		);
	}
	await stage.close();
}

/**
 * The placeholder takes touches until it goes; its own wait is part of the time. What
 * the shop told about the country at the last start is still there at a later one.
 */
async function open(stage: Stage, records: object, isCold: boolean) {
	const { page, address, devtools } = stage;
	await page.evaluate((entries) => {
		const { countrySettings } = localStorage;
		localStorage.clear();
		for (const [key, value] of entries) localStorage.setItem(key, value);
		if (entries.length > 0 && countrySettings) {
			localStorage.setItem("countrySettings", countrySettings);
		}
	}, Object.entries(records));
	if (isCold) await devtools.send("Network.clearBrowserCache");
	await page.goto("about:blank");
	await page.goto(address);
	await page.waitForFunction(() => window.AppBoot);
	return page.evaluate(() => performance.now());
}
