/*
 * Tests when a store visit begins, lasts and ends, on a fake clock and with positions that the
 * tests choose. `createServices` builds a locator over three stores and records its events as
 * short texts. The tests raise events through `tell` or call the locator, and then let time run
 * with `pass`, since the locator acts in a later frame or after a timer. Local storage and the
 * settings outlive `createServices`, so a second call within a test acts as a restart.
 */
import "vendora";
import context from "ambientbox";
import { Emitter } from "modelbase";
import { Settings } from "prefkeep";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import type { Position } from "../core/position/Geolocation";
import Locator from "./Locator";
import Stores from "./Stores";

/** The length of a thousandth of a degree of latitude, in metres. */
const METRES = 111.2263;
/**
 * All places lie on one meridian, so the distance depends on the latitude alone: 5000 m gives 5000
 * / 111.2263 / 1000, about 0.04495 degrees.
 */
const at = (metres: number): Position => ({
	latitude: metres / METRES / 1000,
	longitude: 0,
});

const getCurrentPosition = vi.fn();
let locator: Locator;
/** The events, as "in 1" or "out 1". */
let events: string[];

beforeEach(() => {
	vi.useFakeTimers();
	localStorage.clear();
	const settings = new Settings();
	settings.set("app:started", true);
	Object.assign(context, {
		settings,
		geolocation: { getCurrentPosition },
	});
	fillConfiguration();
	createServices();
});

afterEach(() => {
	vi.useRealTimers();
	vi.resetAllMocks();
	document.documentElement.className = "";
});

/** Creates all services again, as a restart of the app does. There are three stores. */
function createServices() {
	events = [];
	context.cache = new Cache();
	// The former locator keeps listening to the old emitter, so it doesn't hear what is told after
	// a restart.
	context.pubsub = new Emitter();
	const place = ({ latitude: lat, longitude: lng }: Position) => ({ lat, lng });
	const stores = [
		{ storeId: "1", code: "A1", name: "Duomo", ...place(at(0)) },
		{ storeId: "2", code: "A2", ...place(at(5000)) },
		{ storeId: "3", code: "A3", ...place(at(9000)) },
	].map((store) => ({ ...store, enabledForRFID: store.storeId !== "3" }));
	const collection = Object.assign(new Stores(stores), { fetched: true });
	locator = new Locator({ collection });
	// A continued visit comes without details, so its text has no lifetime. That tells it from a
	// new visit.
	locator.on("in:locator", (id, details) => {
		const kind = details ? ` for ${JSON.stringify(details.ttl)}` : "";
		events.push(`in ${id}${kind}`);
	});
	locator.on("out:locator", (id) => events.push(`out ${id}`));
}

/**
 * The extra 50 ms leave room for the animation frame in which the locator raises its events, so
 * `pass(0)` is enough for those.
 */
const pass = (minutes: number) =>
	vi.advanceTimersByTimeAsync(minutes * 60_000 + 50);
const tell = (name: string, ...args: unknown[]) =>
	context.pubsub.trigger(name, ...args);
const isShown = () => document.documentElement.matches(".in-store");

test("a visit by code lasts two hours, also after a restart, and ends at once", async () => {
	tell("store:in", "A1", { qrcode: true });
	await pass(0);
	expect(events).toEqual(['in 1 for {"hours":2}']);
	expect(locator.getStoreName()).toBe("Duomo");
	expect(isShown()).toBe(true);

	await pass(118);
	createServices();
	// With an empty collection, the name can come only from the stored visit.
	locator.setCollection(new Stores());
	locator.retryEntered();
	await pass(0.1);
	expect(events).toEqual(["in 1"]);
	expect(locator.getStoreName()).toBe("Duomo");
	expect(locator.getInStoreCheckInType()).toBe("qrcode");
	tell("store:out", "1");
	await pass(0);
	expect(events).toEqual(["in 1", "out 1"]);
	expect([locator.getStoreId(), isShown()]).toEqual(["ecommerce", false]);
	expect(getCurrentPosition).not.toHaveBeenCalled();
});

test("a visit by position ends when its time is over and the customer is far away", async () => {
	tell("store:in", "1");
	await pass(1);
	tell("store:out", "A1");
	// Distances are rounded to centimetres: 299.994 m becomes 299.99 and is too near, while the
	// later 299.996 m becomes 300.00 and ends the visit.
	getCurrentPosition.mockResolvedValue(at(299.994));
	// Tries come every 45 s after the first minute. The quarter of an hour ends at 900 s, this
	// step stops at 900.1 s, and the next try is due near 915 s.
	await pass(14);
	expect(getCurrentPosition).not.toHaveBeenCalled();
	await pass(2);
	expect(getCurrentPosition).toHaveBeenCalled();
	expect(locator.isInStore()).toBe(true);
	getCurrentPosition.mockResolvedValue(at(299.996));
	await pass(1);
	expect(events.at(-1)).toBe("out 1");
});

test("a visit lasts until the phone knows its position, whatever other stores say", async () => {
	tell("store:in", "1");
	await pass(16);
	getCurrentPosition.mockRejectedValue({ code: 2 });
	tell("store:out", "1");
	// Without a code, store 2 can't replace the visit, and it leaves the timer for the next try
	// running.
	tell("store:in", "2");
	await pass(2);
	expect(locator.getStoreId()).toBe("1");
	getCurrentPosition.mockResolvedValue(at(400));
	await pass(1);
	expect(events.at(-1)).toBe("out 1");
});

test("a store's code makes a visit by position last for two hours", async () => {
	tell("store:in", "1");
	tell("store:in", "A1", { qrcode: true });
	await pass(0);
	expect(events.at(-1)).toBe('in 1 for {"hours":2}');
	events = [];
	tell("store:in", "A1", { qrcode: true });
	await pass(0);
	expect(events).toEqual([]);
});

test("leaving the area of another store ends no visit, but the code of another store does", async () => {
	tell("store:in", "1", { qrcode: true });
	tell("store:in", "2");
	tell("store:out", "A2");
	await pass(0);
	expect(locator.getStoreId()).toBe("1");
	tell("store:in", "A3", { qrcode: true });
	await pass(0);
	expect(events.at(-1)).toBe('in 3 for {"hours":2}');
	// Force replaces even a visit by code. Without details the new visit counts as one by
	// position, hence the 15 minutes.
	locator.storeIn("2", true);
	await pass(0);
	expect(events.at(-1)).toBe('in 2 for {"minutes":15}');
	locator.storeOut({ force: true });
	await pass(0);
	expect(events.at(-1)).toBe("out 2");
});

test.each([
	["in a store", at(5000), "in 2"],
	["in a store without requests", at(9000), undefined],
	["in the street", at(2500), undefined],
])(
	"an app that starts %s looks for the store",
	async (_place, position, event) => {
		getCurrentPosition.mockResolvedValue(position);
		locator.retryEntered();
		// The second call finds the first one's timer pending and returns, so the position is
		// asked for once.
		locator.retryEntered();
		await pass(0.1);
		expect(getCurrentPosition).toHaveBeenCalledOnce();
		expect(events[0]?.slice(0, 4)).toBe(event);
	},
);

test("the position can come before the stores", async () => {
	const stores = locator.collection as Stores;
	const models = stores.models.slice();
	stores.reset();
	Object.assign(stores, { fetched: false, fetching: true });
	getCurrentPosition.mockResolvedValue(at(0));
	locator.retryEntered();
	await pass(0.1);
	stores.reset(models);
	stores.fetched = true;
	// The waiting search goes on at this event, so the stores have to be in place before it.
	stores.trigger("sync", stores);
	await pass(0);
	expect(locator.getStoreId()).toBe("1");
});

test("stores that didn't come at the start are asked for when the app is opened again", async () => {
	const stores = locator.collection as Stores;
	const models = stores.models.slice();
	stores.reset();
	stores.fetched = false;
	vi.spyOn(stores, "fetch").mockImplementation(() => {
		stores.fetching = true;
		setTimeout(() => {
			stores.reset(models);
			stores.fetched = true;
			stores.trigger("sync", stores);
		}, 1000);
		return undefined as never;
	});
	getCurrentPosition.mockResolvedValue(at(0));
	tell("resume");
	await pass(0.1);
	expect(locator.getStoreId()).toBe("1");
});

test("after a long time, the old visit ends before the new store is looked for", async () => {
	tell("store:in", "1");
	// The 15 minutes are over, but a visit by position stays until something asks for its end,
	// here the resume.
	await pass(60);
	getCurrentPosition.mockResolvedValue(at(5000));
	tell("resume");
	await pass(0.1);
	const [, ...later] = events;
	expect(later).toEqual(["out 1", 'in 2 for {"minutes":15}']);
});

test("a code that is read during the search for the position counts", async () => {
	getCurrentPosition.mockImplementation(async () => {
		// The position belongs to store 2, but after the wait the search finds a visit under way
		// and leaves it alone.
		tell("store:in", "1", { qrcode: true });
		return at(5000);
	});
	locator.retryEntered();
	await pass(0.1);
	expect(events).toEqual(['in 1 for {"hours":2}']);
});

test("no position is looked for before the first run has ended", () => {
	context.settings.remove("app:started");
	const done = vi.fn();
	locator.retryEntered(done);
	expect(done).toHaveBeenCalledOnce();
	// A count of zero shows that the call returned early, before it could plan a search.
	expect(vi.getTimerCount()).toBe(0);
});
