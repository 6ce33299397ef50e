/*
 * Checks the position service against a mocked browser geolocation and the real `localStorage`,
 * where the customer's switch is kept. The switch is set to "true" before each test, because a
 * service that is switched off rejects a request without asking the phone.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import Geolocation from "./Geolocation";

const device = vi.spyOn(navigator.geolocation, "getCurrentPosition");

/** What the phone answers the next time that it is asked. */
function answer(latitude: number, longitude: number): void {
	const coords = { latitude, longitude };
	device.mockImplementationOnce((found) => found({ coords } as never));
}

beforeEach(() => {
	device.mockReset();
	localStorage.setItem("geolocation", "true");
});

afterEach(() => {
	localStorage.clear();
});

test.each([
	["true", true],
	["false", false],
	["yes", false],
	[undefined, false],
])("a switch stored as %s counts as %s", (stored, enabled) => {
	// Removes the "true" from `beforeEach`; otherwise the undefined row would find it.
	localStorage.clear();
	if (stored) localStorage.setItem("geolocation", stored);
	expect(new Geolocation().isEnabled()).toBe(enabled);
});

test("a position raises one event, and the options of a request take precedence", async () => {
	const service = new Geolocation({ timeout: 500 });
	const change = vi.fn();
	service.on("change", change);
	expect(service.getLastKnownPosition()).toEqual({
		latitude: null,
		longitude: null,
	});
	answer(45, 9);
	// The second answer has the same coordinates, so it replaces nothing and raises no second
	// "change".
	answer(45, 9);
	await service.getCurrentPosition({ maximumAge: 0 });
	const position = await service.getCurrentPosition();
	expect(position).toEqual({ latitude: 45, longitude: 9 });
	expect(change).toHaveBeenCalledExactlyOnceWith(position);
	// The request's 0 wins over the default `maximumAge`, the constructor's 500 over the default
	// `timeout`, and the accuracy keeps its default.
	expect(device.mock.calls[0]?.[2]).toEqual({
		maximumAge: 0,
		timeout: 500,
		enableHighAccuracy: true,
	});
});

test("a customer who refuses the position isn't asked again", async () => {
	const service = new Geolocation();
	device.mockImplementationOnce((_found, failed) =>
		failed?.({ code: 1 } as GeolocationPositionError),
	);
	await expect(service.getCurrentPosition()).rejects.toEqual({ code: 1 });
	expect(localStorage.getItem("geolocation")).toBe("false");
	// The refusal has switched the service off, so this error is made by the service itself and
	// the phone gets no second call.
	await expect(service.getCurrentPosition()).rejects.toMatchObject({
		message: "PERMISSION_DENIED",
		code: 1,
	});
	expect(device).toHaveBeenCalledOnce();
});

test("one watch runs at a time, until it is cleared", () => {
	const watch = vi
		.spyOn(navigator.geolocation, "watchPosition")
		.mockReturnValue(7);
	const clear = vi.spyOn(navigator.geolocation, "clearWatch");
	const service = new Geolocation();
	service.watchPosition();
	// The first watch's stop function is still held, so this call starts nothing.
	service.watchPosition();
	expect(watch).toHaveBeenCalledOnce();
	service.clearWatch();
	expect(clear).toHaveBeenCalledExactlyOnceWith(7);
	expect(service.isWatchingPosition()).toBe(false);
});

test.each([
	[0, ""],
	[0.0004, ""],
	[0.25, "250m"],
	[0.999, "999m"],
	[1, "1km"],
	[3.7, "3km"],
])("%s km reads %s", (distance, text) => {
	// Both units are rounded down: 0.0004 km is 0.4 m and gives no text, and 3.7 km loses its 700
	// m.
	expect(new Geolocation().humanize(distance)).toBe(text);
});
