import context from "ambientbox";
import { Emitter } from "modelbase";
import type { Geofence, Geofences } from "platform/geofences";
import { Settings } from "prefkeep";
import { Cache } from "stashbox";
import { Stores } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import { enableGeofence, initializeGeofence } from "./geofences";

/** Long enough for all that the app waits for. */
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
		this.set.push(...fences);
	}
}

let fences: Fences;
let stores: Stores;

beforeEach(() => {
	vi.useFakeTimers();
	fillConfiguration();
	fences = new Fences();
	window.plugins = { geofence: fences };
	stores = new Stores();
	stores.fetch = () => stores.trigger("sync") as never;
	const change = (isOn: boolean) => (done: (answer: unknown) => void) => {
		fences.isOn = isOn;
		done("OK");
	};
	Object.assign(context, {
		cache: new Cache(),
		settings: new Settings(),
		pubsub: new Emitter(),
		collections: { stores },
		models: {},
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

/** The second one takes no requests, and of the third nobody knows where it is. */
async function bringStores(): Promise<void> {
	const records = Array.from({ length: 30 }, (_, index) => ({
		storeId: String(index),
		code: `c${index}`,
		enabledForRFID: index !== 1,
		...(index !== 2 && { lat: 45, lng: 9 + index }),
	}));
	stores.reset(records);
	stores.trigger("sync");
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
}

test("the nearest stores that take requests have a fence, once each", async () => {
	initializeGeofence();
	await bringStores();
	await bringStores();
	expect(fences.set).toHaveLength(19);
	expect(fences.set[1]).toEqual({
		id: "c3",
		latitude: 45,
		longitude: 12,
		radius: 100,
	});
	const heard = vi.fn();
	context.pubsub.on("all", heard);
	fences.onTransition?.([
		{ id: "c3", type: "exit" },
		{ id: "c4", type: "enter" },
	]);
	expect(heard.mock.calls).toEqual([["store:out", "c3"]]);
});

test("switched off there is none, also when stores come then, and switched on they are back", async () => {
	initializeGeofence();
	await bringStores();
	const done = vi.fn();
	enableGeofence("false", done);
	await bringStores();
	expect(fences.set).toEqual([]);
	enableGeofence(done);
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	expect(fences.set).toHaveLength(19);
	expect(done).toHaveBeenCalledTimes(2);
});

test("who switches them off while they are being set has none", async () => {
	initializeGeofence();
	let find = () => {};
	context.geolocation.getCurrentPosition = () =>
		new Promise((resolve) => {
			find = () => resolve({ latitude: 45, longitude: 9 });
		});
	await bringStores();
	enableGeofence(false);
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	find();
	await vi.advanceTimersByTimeAsync(SETTLED_MS);
	expect(fences.set).toEqual([]);
});
