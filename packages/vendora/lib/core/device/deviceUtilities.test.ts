/*
 * Tests the wrappers around native plugins by putting fakes on `window.plugins` or `context` and
 * looking at what reaches them. Where a plugin answers through callbacks, the fake either answers
 * at once or the test takes the callbacks from the recorded call and runs them itself. The fakes
 * sit on shared objects, so they are removed after each test.
 */
import context from "ambientbox";
import device from "gadgetinfo";
import { afterEach, expect, test, vi } from "vitest";
import { requestFingerPrint } from "../requests/requestFingerPrint";
import { sendRequest } from "../requests/sendRequest";
import { tapticNotification, vibrate } from "./vibrate";
import { windowFixer } from "./windowFixer";

afterEach(() => {
	delete window.plugins;
	delete context.fingerprint;
	vi.restoreAllMocks();
});

test("an iPhone gives a haptic signal, every other phone vibrates for half a second", () => {
	const vibration = { vibrate: vi.fn() };
	const notifyHaptics = vi.fn();
	window.plugins = { vibration, haptics: { notify: notifyHaptics } };
	context.device = device;
	// Zero is falsy and so gets the default of 500 ms, just like a call without a duration.
	vibrate(0);
	tapticNotification();
	expect(vibration.vibrate.mock.calls).toEqual([[500], [500]]);

	vi.spyOn(device, "isIos").mockReturnValue(true);
	tapticNotification("error");
	// The third argument is the failure callback. Running it by hand shows that a phone whose
	// haptics fail vibrates instead.
	const [type, , failed] = notifyHaptics.mock.lastCall ?? [];
	expect(type).toBe("error");
	expect(vibration.vibrate).toHaveBeenCalledTimes(2);
	failed("no engine");
	expect(vibration.vibrate.mock.lastCall).toEqual([500]);
});

test("a hidden window is shown before it closes", () => {
	const calls: string[] = [];
	const open = vi.fn(() => ({
		show: () => calls.push("show"),
		close: () => calls.push("close"),
	}));
	window.plugins = { inAppBrowser: { open: open as never } };
	const page = windowFixer.open("https://pay.example");
	expect(open).toHaveBeenCalledWith(
		"https://pay.example",
		"_self",
		"location=yes",
	);
	// This fake has no `hide`, and the optional call skips it. That leaves "show" and "close",
	// both from `close`.
	windowFixer.hide(page);
	windowFixer.close(page);
	windowFixer.close(undefined);
	expect(calls).toEqual(["show", "close"]);
});

// Only a refused fingerprint stops the customer; a phone without a usable sensor lets them on.
test.each([
	["NOT_AVAILABLE", true],
	["NOT_ENABLED_BY_USER", true],
	["NOT_ALLOWED", false],
	["ALREADY_UNLOCKED", true],
	["UNLOCKED", true],
] as const)(
	"a fingerprint that is %s lets the customer on: %s",
	(name, allowed) => {
		const done = vi.fn();
		context.fingerprint = {
			NOT_AVAILABLE: 0,
			NOT_ENABLED_BY_USER: 1,
			NOT_ALLOWED: 2,
			ALREADY_UNLOCKED: 3,
			UNLOCKED: 4,
			show(_options, answer) {
				// The answer is read from the plugin's own constants through `this`, so `show` has
				// to be called as a method of the plugin.
				answer(this[name]);
			},
		};
		requestFingerPrint(done);
		requestFingerPrint({ title: "Sign in" }, done);
		expect(done.mock.calls).toEqual([[allowed], [allowed]]);
	},
);

test("native requests answer with the content of their JSON, or with the text", () => {
	const send = vi.fn();
	expect(() => sendRequest("https://a.example")).toThrow("not available");
	window.plugins = { httpClient: { sendRequest: send } };
	expect(() => sendRequest("")).toThrow("Url not defined for ajax request");

	const done = vi.fn();
	// The callback comes last, whatever is left out before it. Data alone turns "get" into "post",
	// and a given method wins over both and is passed on in lower case.
	sendRequest("https://a.example", done);
	sendRequest("https://a.example", { a: 1 }, done);
	sendRequest("https://a.example", { a: 1 }, { method: "PUT" }, done);
	expect(send.mock.calls.map(([, options]) => options)).toEqual([
		{ method: "get", data: undefined },
		{ method: "post", data: { a: 1 } },
		{ method: "put", data: { a: 1 } },
	]);

	const [, , succeeded, failed] = send.mock.lastCall ?? [];
	// A success puts null before the content, while a failure passes one argument: the `error`
	// field of the JSON, else the text, else the status. The text "null" is valid JSON but has no
	// such field, so it stays as text.
	succeeded({ status: 200, data: '{"b":2}' });
	succeeded({ status: 200, data: "<p>" });
	succeeded({ status: 204 });
	failed({ status: 400, error: '{"error":"no"}' });
	failed({ status: 500, error: "broken" });
	failed({ status: 503 });
	failed({ status: 502, error: "null" });
	expect(done.mock.calls).toEqual([
		[null, { b: 2 }],
		[null, "<p>"],
		[null, undefined],
		["no"],
		["broken"],
		["503"],
		["null"],
	]);
});
