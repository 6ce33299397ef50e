/*
 * Plays a whole store visit for each pair of a disturbance and a step, and checks that it adds
 * exactly one request to the shop and that the strip agrees with the shop's records. The
 * disturbance begins right before its step; the step is taken, the disturbance is mended, the step
 * is taken again, and the strip is compared. The other steps are taken once. All tests share one
 * `shop`, while `visit` begins anew in each.
 */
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
/** After this time, the strip shows the latest states of the requests. */
const NEWS_MS = 3 * MINUTE_MS;

const shop = useStores();
let visit: StoreVisit;

/** What the customer does during a visit, in this order. A step that has failed is done once more. */
const steps: Record<string, () => Promise<void>> = {
	async "enters a store"() {
		visit.enter(HERE);
		await visit.pass(1000);
		visit.tap(".js-button-repeat-request");
	},
	async "scans a label"() {
		await visit.scan(DRESS);
		await visit.add(DRESS);
	},
	async "requests a size"() {
		// Asking needs a size in the list, which can be empty when this step is repeated.
		if (!context.collections.localPendingProductsPicking?.length)
			await visit.add(DRESS);
		await visit.ask();
	},
	waits: () => visit.pass(NEWS_MS),
	async "gets a message about the request"() {
		await shop.moveRequests("ready");
		visit.hear("storepicking-checkstatus");
	},
	async "leaves the store"() {
		visit.leave();
	},
};

interface Disturbance {
	/** The time at which the visit begins. */
	time?: string;
	/** The steps during which it happens. By default, all of them are tested. */
	during?: string[];
	happen(): Promise<unknown> | unknown;
	/**
	 * Ends the disturbance before the step is repeated. Without it the new situation stays, such
	 * as the next day or the other store.
	 */
	mend?(): Promise<unknown>;
}

/** Something between the phone and the shop goes wrong when the customer sends the request. */
const toDisturbance = (mishap: Mishap): Disturbance => ({
	during: ["requests a size"],
	happen: () => shop.misbehave({ method: "POST", ...mishap }),
	mend: () => shop.behave(),
});

const disturbances: Record<string, Disturbance> = {
	"without a connection": {
		happen: () => shop.close(),
		mend: () => shop.reopen(),
	},
	"with an answer that gets lost": {
		happen: () => shop.misbehave({ method: "POST", loseAnswer: true }),
		mend: () => shop.behave(),
	},
	"with a server that fails": {
		happen: () => shop.misbehave({ status: 500, times: 3 }),
		mend: () => shop.behave(),
	},
	"after the phone slept for an hour": {
		async happen() {
			context.pubsub.trigger("pause");
			await visit.pass(60 * MINUTE_MS);
			context.pubsub.trigger("resume");
		},
	},
	"after midnight": {
		time: "23:59",
		happen: () => visit.pass(2 * MINUTE_MS),
	},
	"after a visit to another store": {
		async happen() {
			visit.leave();
			await visit.pass(1000);
			visit.enter(ELSEWHERE);
		},
	},
	"without a camera": {
		during: ["enters a store"],
		happen() {
			visit.camera.isAllowed = false;
			context.cache.set("QRScanner:authorized", false);
		},
	},
	"without a position": {
		during: ["enters a store"],
		happen() {
			visit.knowsPosition = false;
		},
	},
	"after the app was killed": { happen: () => visit.start() },
	...Object.fromEntries(
		Object.entries(gatewayMishaps).map(([name, mishap]) => [
			`with ${name}`,
			toDisturbance(mishap),
		]),
	),
};

async function take(step: () => Promise<void>): Promise<void> {
	let isOver = false;
	const end = () => {
		isOver = true;
	};
	// A step that fails counts as over, just like one that succeeds, since a disturbance may well
	// make it fail. What matters is the state after the repetition, which `expectTruth` checks.
	step().then(end, end);
	while (!isOver) await visit.pass(1000);
	await visit.pass(1000);
}

/** The strip says the same as the store's records. Outside of a store there is neither a request nor a camera. */
async function expectTruth(): Promise<void> {
	const isThere = context.locator.isInStore();
	await visit.pass(NEWS_MS);
	if (!isThere) {
		// Earlier calls are forgotten first, so that any call in the list was made during the ten
		// minutes after the visit.
		await shop.forgetCalls();
		await visit.pass(10 * MINUTE_MS);
		expect(await shop.calls()).toEqual([]);
		expect(visit.camera.isOn).toBe(false);
		return;
	}
	const storeId = context.locator.getStoreId();
	const number = kept.pickingId(storeId).get();
	// The shop can also hold requests of another store or under another number. The strip must not
	// count those.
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
	// Without products `describeCounts` returns an empty string, and the strip is expected to show
	// how to request some.
	const message = describeCounts(counts) || l("WIDJET-MONITOR->MESSAGE_EMPTY");
	expect(visit.read()).toEqual({ number, message });
}

/**
 * A disturbance without `during` gives six rows, one for each step; "without a camera" gives a
 * single row.
 */
const table = Object.entries(disturbances).flatMap(([name, disturbance]) =>
	(disturbance.during ?? Object.keys(steps)).map(
		(step) => [step, name, disturbance] as const,
	),
);

test.each(table)("the customer %s %s", async (during, _name, disturbance) => {
	// The text names no time zone, so it means local time: from "23:59", two minutes lead past the
	// local midnight.
	vi.setSystemTime(new Date(`2026-03-03T${disturbance.time ?? "16:00"}`));
	visit = await StoreVisit.begin(shop);
	const before = (await shop.requests()).length;
	for (const [name, step] of Object.entries(steps)) {
		if (name === during) await disturbance.happen();
		await take(step);
		if (name !== during) continue;
		await disturbance.mend?.();
		await take(step);
		await expectTruth();
	}
	await expectTruth();
	// The shop may hold requests from earlier tests, so only the difference counts. A repeated
	// "requests a size" must not leave a second request.
	expect(await shop.requests()).toHaveLength(before + 1);
});
