/*
 * Checks how the app's own switch, kept in `localStorage`, and the phone's answers together decide
 * whether the position can be used. A mocked diagnostic plugin plays the phone, and a test that
 * deletes `window.plugins` plays the browser. With the plugin present, a service counts as
 * disabled until its first state check, so tests that read a position call `checkState` first.
 */
import context from "ambientbox";
import device from "gadgetinfo";
import { Emitter } from "modelbase";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import GeolocationPlugin from "./GeolocationPlugin";

const { CheckState } = GeolocationPlugin.Events;

const diagnostic = {
	isEnabled: vi.fn(),
	isAuthorized: vi.fn(),
	isAvailable: vi.fn(),
	getPermission: vi.fn(),
	requestPermission: vi.fn(),
	getAccuracy: vi.fn(),
};
const position = vi.spyOn(navigator.geolocation, "getCurrentPosition");

beforeEach(() => {
	context.device = device;
	// The constructor subscribes to "resume" here, so the emitter must exist before a service is
	// made. A new one for each test keeps earlier services from reacting.
	context.pubsub = new Emitter();
	localStorage.setItem("geolocation", "true");
	window.plugins = { positionDiagnostic: diagnostic };
	diagnostic.isEnabled.mockResolvedValue(true);
	diagnostic.isAvailable.mockResolvedValue(true);
	diagnostic.getPermission.mockResolvedValue("whenInUse");
	diagnostic.getAccuracy.mockResolvedValue("full");
});

afterEach(() => {
	delete window.plugins;
	localStorage.clear();
	vi.resetAllMocks();
});

test("the position can be used as soon as the phone allows it, also again later", async () => {
	const service = new GeolocationPlugin();
	const follow = vi.fn((_error, { available }) =>
		available ? service.enable() : service.disable(),
	);
	// Subscribers are held in a set, so the same callback registered twice is told once per check.
	service.register(CheckState, follow).register(CheckState, follow);
	// The stored switch is "true", but the phone hasn't answered yet.
	expect(service.isEnabled()).toBe(false);
	await service.checkState();
	expect(service.isEnabled()).toBe(true);

	// Some phones answer 0 and 1.
	diagnostic.isAvailable.mockResolvedValueOnce(0).mockResolvedValue(1);
	// Each check asks `isAvailable` once, so the first resume gets 0 and the second gets 1. The
	// callback has to enable the service again, because the 0 made it store "false".
	context.pubsub.trigger("resume");
	await vi.waitFor(() => expect(service.isEnabled()).toBe(false));
	context.pubsub.trigger("resume");
	await vi.waitFor(() => expect(service.isEnabled()).toBe(true));
	expect(follow).toHaveBeenLastCalledWith(null, {
		available: true,
		background: false,
	});
	// One direct check and two resumes.
	expect(follow).toHaveBeenCalledTimes(3);
});

test("in a browser, the app's own switch alone decides", async () => {
	delete window.plugins;
	const service = new GeolocationPlugin();
	const tell = vi.fn();
	service.register(CheckState, tell);
	expect(service.isEnabled()).toBe(true);
	expect(await service.checkState()).toEqual({
		available: true,
		background: true,
	});
	// Without the shell, `checkState` returns before it reaches the subscribers.
	expect(tell).not.toHaveBeenCalled();
});

// Only an iPhone whose permission is no longer "notRequested" is left unasked, and wanting
// "always" overrides even that.
test.each([
	["an Android phone", false, "denied", false, "whenInUse"],
	["an iPhone", true, "notRequested", false, "whenInUse"],
	["an iPhone that was asked before", true, "denied", false, undefined],
	["an iPhone that is asked for more", true, "whenInUse", true, "always"],
])(
	"%s is asked for a permission only if it then shows the question",
	async (_name, isIos, permission, always, question) => {
		vi.spyOn(device, "isIos").mockReturnValue(isIos);
		diagnostic.getPermission.mockResolvedValue(permission);
		// The phone grants whatever it is asked for, so the result follows from the question;
		// unasked, the permission stays "denied".
		diagnostic.requestPermission.mockImplementation(async (wanted) => wanted);
		const service = new GeolocationPlugin();
		const tell = vi.fn();
		service.register(CheckState, tell);
		expect(await service.promptNativeRequest(always)).toEqual({
			foreground: question !== undefined,
			background: question === "always",
		});
		expect(diagnostic.requestPermission.mock.calls).toEqual(
			question ? [[question]] : [],
		);
		// The state is checked once even when no question was shown.
		expect(tell).toHaveBeenCalledOnce();
	},
);

test("a phone that gives a rough position only isn't asked for an exact one", async () => {
	const service = new GeolocationPlugin();
	await service.checkState();
	diagnostic.getAccuracy.mockResolvedValue("reduced");
	position.mockImplementation((found) =>
		found({ coords: { latitude: 45, longitude: 9 } } as never),
	);
	await service.getCurrentPosition({ enableHighAccuracy: true });
	// An accuracy other than "full" overrides the caller's explicit true.
	expect(position.mock.calls[0]?.[2]?.enableHighAccuracy).toBe(false);
});

test("a failure says when the phone's position services are off", async () => {
	const service = new GeolocationPlugin();
	await service.checkState();
	// Code 3 isn't a refusal, so the switch stays on and the second request reaches the phone,
	// too.
	position.mockImplementation((_found, failed) =>
		failed?.({ code: 3 } as GeolocationPositionError),
	);
	await expect(service.getCurrentPosition()).rejects.toEqual({ code: 3 });
	diagnostic.isEnabled.mockResolvedValue(false);
	await expect(service.getCurrentPosition()).rejects.toThrow("GPS_OFF");
});

test("only state checks can be subscribed to", () => {
	const service = new GeolocationPlugin();
	expect(() => service.register(Symbol("other"), vi.fn())).toThrow(
		"Invalid subscription type: other",
	);
});
