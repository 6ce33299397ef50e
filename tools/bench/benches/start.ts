import { returning } from "../../../tests/support/phone";
import { filmStart, recordReadyTime, type Start } from "../film";
import { SLOWDOWNS, Stage } from "../Stage";
import { middleOf } from "../work";

const RUNS = 7;
const CUSTOMER = "giulia.ferri@calvory.example";

/** The kinds of starts, each with the records that the phone has stored. */
const starts: Record<string, (stage: Stage) => Record<string, string>> = {
	"first start, to the choice of country": () => ({}),
	"a guest's start": () => returning,
	"a customer's start": ({ shop }) => {
		const { access_token, expires_in } = shop.gateway.tokens.issue(CUSTOMER);
		const expiry = new Date(Date.now() + expires_in * 1000);
		return {
			...returning,
			user_id: CUSTOMER,
			auth_token: access_token,
			expires_in: expiry.toISOString(),
			login_type: "HYBRIS",
		};
	},
};

/** Measures how soon the first screen is complete, and how soon it takes taps. */
export default async function measureStart(): Promise<void> {
	for (const rate of SLOWDOWNS)
		for (const name of Object.keys(starts)) await bench(name, rate);
}

async function bench(name: string, rate: number): Promise<void> {
	const stage = await Stage.open();
	const records = starts[name]?.(stage) ?? {};
	await recordReadyTime(stage);
	await stage.page.goto(stage.address);
	for (const isCold of [true, false]) {
		const times: Start[] = [];
		for (let run = 0; run < RUNS; run++)
			times.push(await open(stage, records, isCold, rate));
		const tell = (moment: keyof Start) => {
			const all = times.map((time) => time[moment]);
			return `${middleOf(all).toFixed(0)} ms (best ${Math.min(...all).toFixed(0)})`;
		};
		console.log(
			`${name}, ${isCold ? "cold" : "warm"} cache, processor ÷${rate}: complete after ${tell("complete")}, takes taps after ${tell("ready")}`,
		);
	}
	await stage.close();
}

/**
 * Starts the app in a new process, as a phone does. The country's settings of the last
 * start are still stored.
 */
async function open(
	stage: Stage,
	records: Record<string, string>,
	isCold: boolean,
	rate: number,
): Promise<Start> {
	await stage.page.goto(`${stage.address}/empty.gif`);
	await stage.page.evaluate((entries) => {
		const { countrySettings } = localStorage;
		localStorage.clear();
		for (const [key, value] of entries) localStorage.setItem(key, value);
		if (entries.length > 0 && countrySettings)
			localStorage.setItem("countrySettings", countrySettings);
	}, Object.entries(records));
	if (isCold) await stage.devtools.send("Network.clearBrowserCache");
	await stage.replacePage();
	await stage.slowDown(rate);
	return filmStart(stage);
}
