/*
 * Checks which stores get a fence on the phone, and that switching off wins over work already
 * under way. A fake plugin holds the fences in a list, and fake native functions share its on/off
 * state. Stores are brought in by hand with a "sync" event, and the faked clock then runs past the
 * waits before fences are set.
 */
import context from "ambientbox";
import type { Geofence, Geofences } from "platform/geofences";
import { Cache } from "stashbox";
import { Stores } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { enableGeofence, initializeGeofence } from "./geofences";

/** Longer than all waits of the fences together. */
const SETTLED_MS = 10_000;

/** The phone's fences, and whether the customer lets it use them. */
class Fences implements Geofences {
	isOn = true;
	set: Geofence[] = [];
	onTransition?: Geofences["onTransition"];

	async initialize(): Promise<unknown> {
		return "OK";
	}

	async removeAll(): Promise<void> {
		this.set = [];
	}

	async addOrUpdate(fences: Geofence[]): Promise<void> {
		// Appends without looking for equal ids, so fences would show up twice if the old ones
		// weren't removed first.
		this.set.push(...fences);
	}
}

let fences: Fences;
let stores: Stores;

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.useFakeTimers();
	fences = new Fences();
	window.plugins = { geofence: fences };
	stores = new Stores();
	// Switching on fetches the stores, and only the "sync" event matters here: it starts the
	// refresh that sets the fences.
	stores.fetch = () => stores.trigger("sync") as never;
	const change = (isOn: boolean) => (done: (answer: unknown) => void) => {
		fences.isOn = isOn;
		done("OK");
	};
	// The position is refused by default; the fences must be set all the same.
	Object.assign(context, {
		cache: new Cache(),
		collections: { stores },
		geolocation: { getCurrentPosition: () => Promise.reject({ code: 1 }) },
		nativeUtilities: {
			enableGeofence: change(true),
			disableGeofence: change(false),
			geofenceStatus: (done: (isOn: boolean) => void) => done(fences.isOn),
		},
	});
});

afterEach(() => {
	delete window.plugins;
	vi.useRealTimers();
});

/** The second store takes no requests, the third has no position, and the fourth no code. */
async function bringStores(): Promise<void> {
	const records = Array.from({ length: 30 }, (_, index) => ({
		storeId: String(index),
		code: index === 3 ? null : `c${index}`,
		enabledForRFID: index !== 1,
		...(index !== 2 && { lat: 45, lng: 9 + index }),
	}));
	stores.reset(records);
	// The refresh listens to "sync", so the event is raised by hand once the records are in place.
	// Fences follow after 250 ms and another 5000 ms.
	stores.trigger("sync");
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
}

test("each of the nearest stores that take requests gets one fence", async () => {
	initializeGeofence();
	await bringStores();
	await bringStores();
	// Only the first 21 of the 30 stores count, and three of them are unfit: 21 - 3 = 18. Bringing
	// the list twice must not double them.
	expect(fences.set).toHaveLength(18);
	// Stores 1 to 3 are skipped, so store 4 comes right after store 0, with longitude 9 + 4 = 13.
	expect(fences.set[1]).toEqual({
		id: "c4",
		latitude: 45,
		longitude: 13,
		radius: 100,
	});
	const heard = vi.fn();
	context.pubsub.on("all", heard);
	fences.onTransition?.([
		{ id: "c3", type: "exit" },
		{ id: "c4", type: "enter" },
	]);
	// Only the first transition of a batch is passed on, so the entry to c4 isn't heard.
	expect(heard.mock.calls).toEqual([["store:out", "c3"]]);
});

test("switched off, no fence is set, not even by a new list of stores, and switched on all are back", async () => {
	initializeGeofence();
	await bringStores();
	const done = vi.fn();
	// The setting may come as text, and "false" must switch off although a filled string is
	// truthy.
	enableGeofence("false", done);
	await bringStores();
	expect(fences.set).toEqual([]);
	enableGeofence(done);
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	expect(fences.set).toHaveLength(18);
	expect(done).toHaveBeenCalledTimes(2);
});

test("switched off while the fences are being set, none is left", async () => {
	initializeGeofence();
	let find = () => {};
	// Holds the registration at the point where it has removed the old fences and waits for the
	// position, until the test calls find.
	context.geolocation.getCurrentPosition = () =>
		new Promise((resolve) => {
			find = () => resolve({ latitude: 45, longitude: 9 });
		});
	await bringStores();
	enableGeofence(false);
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	// The position arrives after the switch-off. The setting is read again just before the fences
	// are added; without that, they would come back after their removal.
	find();
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	expect(fences.set).toEqual([]);
});
