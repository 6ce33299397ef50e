import context from "ambientbox";
import { expect, test, vi } from "vitest";
import type { Mishap } from "../../../sandbox/http/mishaps";
import { gatewayMishaps } from "../../../tests/support/gatewayMishaps";
import { StoreVisit, useStores } from "../../../tests/support/StoreVisit";
import { kept } from "./core/kept";
import { l } from "./core/texts";
import { describeCounts } from "./follow/views/monitorMessage";

const HERE = "1001";
const ELSEWHERE = "1009";
const DRESS = "62213030000414";
const MINUTE_MS = 60_000;
/** By then the strip knows all news. */
const NEWS_MS = 3 * MINUTE_MS;

const shop = useStores();
let visit: StoreVisit;

/** The customer's steps from door to door. A step that has failed is done once more. */
const steps: Record<string, () => Promise<void>> = {
	async enters() {
		visit.enter(HERE);
		await visit.pass(1000);
		visit.tap(".js-button-repeat-request");
	},
	async scans() {
		await visit.scan(DRESS);
		await visit.add(DRESS);
	},
	async asks() {
		if (!context.collections.localPendingProductsPicking?.length)
			await visit.add(DRESS);
		await visit.ask();
	},
	waits: () => visit.pass(NEWS_MS),
	async "hears of it"() {
		await shop.moveRequests("ready");
		visit.hear("storepicking-checkstatus");
	},
	async leaves() {
		visit.leave();
	},
};

interface Fate {
	/** The time at which the visit begins. */
	time?: string;
	/** The steps that it strikes, all by default. */
	struck?: string[];
	strike(): Promise<unknown> | unknown;
	mend?(): Promise<unknown>;
}

/** Something between the phone and the shop goes wrong as the customer sends the request. */
const toFate = (mishap: Mishap): Fate => ({
	struck: ["asks"],
	strike: () => shop.misbehave({ method: "POST", ...mishap }),
	mend: () => shop.behave(),
});

const fates: Record<string, Fate> = {
	"without a connection": {
		strike: () => shop.close(),
		mend: () => shop.reopen(),
	},
	"with an answer that gets lost": {
		strike: () => shop.misbehave({ method: "POST", loseAnswer: true }),
		mend: () => shop.behave(),
	},
	"with a server that fails": {
		strike: () => shop.misbehave({ status: 500, times: 3 }),
		mend: () => shop.behave(),
	},
	"after the phone slept for an hour": {
		async strike() {
			context.pubsub.trigger("pause");
			await visit.pass(60 * MINUTE_MS);
			context.pubsub.trigger("resume");
		},
	},
	"after midnight": {
		time: "23:59",
		strike: () => visit.pass(2 * MINUTE_MS),
	},
	"in another store": {
		async strike() {
			visit.leave();
			await visit.pass(1000);
			visit.enter(ELSEWHERE);
		},
	},
	"without a camera": {
		struck: ["enters"],
		strike() {
			visit.camera.isAllowed = false;
			context.cache.set("QRScanner:authorized", false);
		},
	},
	"without a position": {
		struck: ["enters"],
		strike() {
			visit.knowsPosition = false;
		},
	},
	"after the app was killed": { strike: () => visit.start() },
	...Object.fromEntries(
		Object.entries(gatewayMishaps).map(([name, mishap]) => [
			`with ${name}`,
			toFate(mishap),
		]),
	),
};

async function take(step: () => Promise<void>): Promise<void> {
	let isOver = false;
	const end = () => {
		isOver = true;
	};
	step().then(end, end);
	while (!isOver) await visit.pass(1000);
	await visit.pass(1000);
}

/** The strip says the same as the store's records. Outside of a store there is neither a request nor a camera. */
async function expectTruth(): Promise<void> {
	const isThere = context.locator.isInStore();
	await visit.pass(NEWS_MS);
	if (!isThere) {
		await shop.forgetCalls();
		await visit.pass(10 * MINUTE_MS);
		expect(await shop.calls()).toEqual([]);
		expect(visit.camera.isOn).toBe(false);
		return;
	}
	const storeId = context.locator.getStoreId();
	const number = kept.pickingId(storeId).get();
	const requests = (await shop.requests()).filter(
		(size) => size.storeId === storeId && size.pickingId === number,
	);
	const count = (state: string) =>
		requests.filter((size) => size.state === state).length;
	const counts = {
		toRequest: context.collections.localPendingProductsPicking?.length ?? 0,
		pending: count("new"),
		ready: count("ready"),
		notFound: 0,
	};
	const message = describeCounts(counts) || l("WIDJET-MONITOR->MESSAGE_EMPTY");
	expect(visit.read()).toEqual({ number, message });
}

const table = Object.entries(fates).flatMap(([name, fate]) =>
	(fate.struck ?? Object.keys(steps)).map(
		(step) => [step, name, fate] as const,
	),
);

test.each(table)("the customer %s %s", async (struck, _name, fate) => {
	vi.setSystemTime(new Date(`2026-03-03T${fate.time ?? "16:00"}`));
	visit = await StoreVisit.begin(shop);
	const before = (await shop.requests()).length;
	for (const [name, step] of Object.entries(steps)) {
		if (name === struck) await fate.strike();
		await take(step);
		if (name !== struck) continue;
		await fate.mend?.();
		await take(step);
		await expectTruth();
	}
	await expectTruth();
	expect(await shop.requests()).toHaveLength(before + 1);
});
