/*
 * Runs single boot steps outside the chain, each with the context it reads and a shared `next`
 * mock. The outcome is seen in the cache, the classes of the root element or the recorded plugin
 * calls. `formatBuild` is checked on its own as a plain function.
 */
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type Application from "./Application";
import { classifyPerformance, holdOrientation, loadFonts } from "./bootSteps";
import { formatBuild } from "./formatBuild";

const next = vi.fn();

beforeEach(() => {
	context.cache = new Cache();
	context.app = { options: { lockAndroidOrientation: true } } as Application;
});

afterEach(() => {
	delete window.plugins;
	// Every row expects exactly one call of `next`, so the count starts again, as do the classes,
	// which the step only adds.
	next.mockClear();
	document.documentElement.className = "";
});

/**
 * The mocked width holds only while the `Device` is built, then the real one returns.
 */
function runOn(system: string, width = 390): void {
	const size = vi.spyOn(window, "innerWidth", "get").mockReturnValue(width);
	context.device = new Device({
		userAgent: `Mozilla/5.0 (${system})`,
		maxTouchPoints: 5,
	});
	size.mockRestore();
}

// In the Android rows the last digit is set apart: 10050143 ends in ".3" and 1532 in "/2". A build
// that already has dots stays as it is.
test.each([
	["1005014", false, "1.5.14"],
	["10050143", true, "1.5.14.3"],
	[1532, true, "153/2"],
	["1.5.14", false, "1.5.14"],
])(
	"the build number %s is formatted for its system",
	(build, isAndroid, formatted) => {
		expect(formatBuild(build, isAndroid)).toBe(formatted);
	},
);

// The plugin is present in each row, so the system and the width decide. Only the lock is
// remembered in the cache; unlocking a tablet leaves no entry.
test.each([
	["an Android phone", "Linux; Android 13", 390, ["lock portrait"], "portrait"],
	["an Android tablet", "Linux; Android 13", 1200, ["unlock"], undefined],
	["an iPhone", "iPhone; CPU iPhone OS 16_4 like Mac OS X", 390, [], undefined],
])(
	"only Android phones are locked to portrait: %s",
	(_case, system, width, received, kept) => {
		const calls: string[] = [];
		window.plugins = {
			orientation: {
				lock: (orientation) => calls.push(`lock ${orientation}`),
				unlock: () => calls.push("unlock"),
			},
		};
		runOn(system, width);
		holdOrientation(context, next);
		expect(calls).toEqual(received);
		expect(context.cache.get("lockOrientation")).toBe(kept);
		expect(next).toHaveBeenCalledOnce();
	},
);

// Version 5.0 is the boundary: 4.4 < 5 is slow, 5 isn't. The iPhone's 9 is never compared.
test.each([
	["Linux; Android 4.4", "low-performance"],
	["Linux; Android 5.0", "high-performance"],
	["iPhone; CPU iPhone OS 9_0 like Mac OS X", "high-performance"],
])("%s counts as %s", (system, name) => {
	runOn(system);
	classifyPerformance(context, next);
	expect(document.documentElement.className).toBe(name);
});

test("the start goes on without a font that fails", async () => {
	globalThis.env = { FONTS: ["none", "qzicons"] } as typeof env;
	const load = vi
		.spyOn(document.fonts, "load")
		.mockRejectedValue(new Error("lost"));
	loadFonts(context, next);
	// `next` comes in a microtask after both rejected loads, so it has to be polled for.
	await expect.poll(() => next.mock.calls).toHaveLength(1);
	// Two calls show that the first failure doesn't skip the second font.
	expect(load).toHaveBeenCalledTimes(2);
	load.mockRestore();
});
