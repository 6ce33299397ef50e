/*
 * Checks with a mocked plugin when the boot step asks for permission to track, and which
 * identifier `getId` returns. Whatever the phone or the plugin answers, the boot step must call
 * `next` once and without arguments, so that the start goes on.
 */
import context from "ambientbox";
import device from "gadgetinfo";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import Idfa from "./Idfa";

const UNDECIDED = 0;
const AUTHORIZED = 3;

const plugin = {
	getInfo: vi.fn(),
	requestPermission: vi.fn(),
	TRACKING_PERMISSION_NOT_DETERMINED: UNDECIDED,
	TRACKING_PERMISSION_AUTHORIZED: AUTHORIZED,
};

beforeEach(() => {
	// A reset also removes the answers that earlier tests gave the mocks, so each test sets those
	// it needs.
	vi.resetAllMocks();
	context.device = device;
	window.plugins = { advertisingId: plugin };
});

afterEach(() => {
	delete window.plugins;
	vi.restoreAllMocks();
});

// The last two columns count the calls of `getInfo` and `requestPermission`: none on Android, one
// read after an earlier decision, two reads and one question while undecided.
test.each([
	["an Android phone", false, UNDECIDED, 0, 0],
	["an iPhone that was asked before", true, AUTHORIZED, 1, 0],
	["an iPhone that never was", true, UNDECIDED, 2, 1],
])("%s", async (_name, isIos, trackingPermission, reads, questions) => {
	vi.spyOn(device, "isIos").mockReturnValue(isIos);
	plugin.getInfo.mockResolvedValue({
		trackingLimited: true,
		trackingPermission,
	});
	plugin.requestPermission.mockResolvedValue(AUTHORIZED);
	const next = vi.fn();
	await Idfa.middleware()(context, next);
	expect(plugin.getInfo).toHaveBeenCalledTimes(reads);
	expect(plugin.requestPermission).toHaveBeenCalledTimes(questions);
	expect(next).toHaveBeenCalledExactlyOnceWith();
});

test("the start goes on when the plugin fails", async () => {
	vi.spyOn(device, "isIos").mockReturnValue(true);
	plugin.getInfo.mockRejectedValue(new Error("no plugin"));
	const next = vi.fn();
	await Idfa.middleware()(context, next);
	expect(next).toHaveBeenCalledExactlyOnceWith();
});

// An empty `idfa` counts as missing, so the `aaid` takes its place.
test.each([
	[{ idfa: "i", aaid: "a" }, "i"],
	[{ idfa: "", aaid: "a" }, "a"],
])("of %j the id is %s", async (info, id) => {
	plugin.getInfo.mockResolvedValue(info);
	expect(await Idfa.getId()).toBe(id);
});
