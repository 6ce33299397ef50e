/*
 * Builds Device objects from sample user agents and touch counts, then checks the system, version
 * and tablet flag they report. The first table leaves the window's size alone, so its phones count
 * as phones only in a window below the tablet limits. The second table stubs the size before it
 * creates a device, because the constructor measures the window.
 */
import { afterEach, expect, test, vi } from "vitest";
import { Device } from "./device";

afterEach(() => {
	vi.unstubAllGlobals();
});

const WEBKIT = "AppleWebKit/605.1.15 (KHTML, like Gecko)";

test.each([
	["an Android phone", "Linux; Android 13; Pixel 7", 5, "Android", 13, false],
	["an old Android", "Linux; Android 4.4.2; GT", 5, "Android", 4.4, false],
	[
		"an iPhone",
		"iPhone; CPU iPhone OS 16_4_1 like Mac OS X",
		5,
		"iOS",
		16.4,
		false,
	],
	["an iPad", "iPad; CPU OS 15_0 like Mac OS X", 5, "iOS", 15, true],
	[
		"an iPad that says it is a Mac",
		"Macintosh; Intel Mac OS X 10_15_7",
		5,
		"iOS",
		10.15,
		true,
	],
	["a Mac", "Macintosh; Intel Mac OS X 10_15_7", 0, "macOS", 10.15, false],
	[
		"a Windows Phone",
		"Windows Phone 10.0; Android 4.2.1",
		5,
		"Windows Phone",
		10,
		false,
	],
])(
	"recognizes %s by its user agent",
	(_case, system, maxTouchPoints, name, version, isTablet) => {
		const userAgent = `Mozilla/5.0 (${system}) ${WEBKIT}`;
		const device = new Device({ userAgent, maxTouchPoints });
		expect(device.getOS()).toEqual({ name, version });
		expect(device.isTablet()).toBe(isTablet);
		expect(device.isAndroid()).toBe(name === "Android");
		expect(device.isIos()).toBe(name === "iOS");
	},
);

test.each([
	["a long phone", 448, 998, false],
	["a small tablet", 600, 912, true],
	["a small tablet in landscape", 960, 528, true],
])(
	"%s is recognized by the size of its screen",
	(_case, innerWidth, innerHeight, isTablet) => {
		// 448 by 998 has a diagonal of about 1094, above the limit of 1040, but its shorter side
		// is below 500, so it stays a phone.
		vi.stubGlobal("innerWidth", innerWidth);
		vi.stubGlobal("innerHeight", innerHeight);
		const userAgent = `Mozilla/5.0 (Linux; Android 14) ${WEBKIT}`;
		const device = new Device({ userAgent, maxTouchPoints: 5 });
		expect(device.isTablet()).toBe(isTablet);
	},
);
