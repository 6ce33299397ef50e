/*
 * Runs Settings against the real RecordStore over localStorage, with only the phone's services
 * faked. A switch method saves first and then tells the phone, so the tests look at stored state,
 * at the calls to the fakes and at the events. A second Settings object stands for the app after a
 * restart, since the two share nothing but the storage.
 */
import context from "ambientbox";
import * as prefkeep from "prefkeep";
import * as stashbox from "stashbox";
import { beforeEach, expect, test, vi } from "vitest";
import { setCountryCode } from "../country/countries";
import { setLanguage } from "../country/currentLanguage";
import Settings from "./Settings";

const geolocation = { enable: vi.fn(), disable: vi.fn() };
const nativeUtilities = { enableGeofence: vi.fn(), disableGeofence: vi.fn() };

beforeEach(() => {
	localStorage.clear();
	// Drops both the recorded calls and the fake answers, so that `toHaveBeenCalledOnce` counts
	// within one test.
	vi.resetAllMocks();
	for (const install of [prefkeep.middleware(), stashbox.middleware()])
		install(context, () => {});
	setCountryCode("es");
	setLanguage("es");
	Object.assign(context, { geolocation, nativeUtilities });
});

test("switches keep their state after a restart", () => {
	const success = vi.fn();
	const first = new Settings();
	// With nothing stored, the store answers with an empty list. `parse` then takes its missing
	// first entry, and the defaults stay in place without an id.
	first.fetch({ success });
	expect(success).toHaveBeenCalledOnce();
	expect(first.attributes).toEqual({
		pushNotification: false,
		geolocation: false,
		geofence: false,
		fingerprint: false,
		countryCode: "es",
		language: "es",
	});
	first.pushNotification(true).geolocation(true);
	// Only `true` itself switches on, so "yes" stores false over the true saved just before.
	first.pushNotification("yes");

	const second = new Settings();
	// Without the second argument, `enabled` looks at memory alone, which still holds the default.
	// The next call fetches first and so finds the stored true, along with the id checked below.
	expect(second.enabled("geolocation")).toBe(false);
	expect(second.enabled("geolocation", true)).toBe(true);
	expect(second.enabled("pushNotification")).toBe(false);
	expect(second.id).toBe(first.id);
});

test("the position service follows its switch", () => {
	const settings = new Settings();
	settings.geolocation(true);
	expect(geolocation.enable).toHaveBeenCalledOnce();
	settings.geolocation("true");
	expect(geolocation.disable).toHaveBeenCalledOnce();
});

// `enabled` compares `Number(value)` with 1: true and "1" both become 1, while "true" and
// undefined become NaN.
test.each([
	[true, 1],
	["1", 1],
	["true", 0],
	[undefined, 0],
])("a switch that holds %j is on: %i", (value, isOn) => {
	const settings = new Settings();
	settings.set("geofence", value as boolean);
	expect(settings.enabled("geofence")).toBe(Boolean(isOn));
});

test("the phone starts and stops noticing stores, and its answer reaches the caller", async () => {
	nativeUtilities.enableGeofence.mockImplementation((_done, failed) =>
		failed("no permission"),
	);
	nativeUtilities.disableGeofence.mockImplementation((done) => done("off"));
	const settings = new Settings();
	const [change, done] = [vi.fn(), vi.fn()];
	settings.on("change:geofence", change);
	// The first call is silent, so only the step from true back to false raises the change event.
	settings.geofence(true, done, true).geofence(false, done);
	expect(change).toHaveBeenCalledOnce();
	expect(context.cache.get("geofence")).toBe(false);
	// The cache is written at once, but the phone is told 150 ms later, so no answer can have come
	// yet.
	expect(done).not.toHaveBeenCalled();
	await vi.waitFor(() =>
		expect(done.mock.calls).toEqual([["no permission"], ["off"]]),
	);
});
