import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import {
	closeShop,
	openShop,
	reopenShop,
} from "./tests/support/shopCommands.ts";
import { findChromium } from "./tools/chromium.mjs";

/** All tests at once make a machine busy. Who runs one of them hears soon what is wrong. */
const patience =
	process.env.npm_lifecycle_event === "test"
		? { retry: 2, testTimeout: 180_000, hookTimeout: 180_000 }
		: { testTimeout: 35_000, hookTimeout: 60_000 };

/**
 * What runs in the app is tested in a real browser, at the size of a phone; the
 * sandbox, the tools and the journeys through the built app run in Node.
 */
export default defineConfig({
	test: {
		// Read here alone, whatever a project says.
		browser: { connectTimeout: 300_000 },
		projects: [
			{
				extends: "./vite.config.ts",
				/* Found late, a library would make the page load again in the middle of a test. */
				optimizeDeps: { entries: ["{app,packages,platform}/**/*.ts"] },
				test: {
					name: "app",
					include: ["{app,packages,platform}/**/*.test.ts"],
					setupFiles: "tests/support/patience.ts",
					...patience,
					expect: { poll: { timeout: 30_000 } },
					browser: {
						enabled: true,
						headless: true,
						screenshotFailures: false,
						viewport: { width: 390, height: 844 },
						provider: playwright({
							launchOptions: {
								executablePath: findChromium(),
								// A swipe in a test would take the page around it back, which isn't ours.
								args: [
									"--disable-features=OverscrollHistoryNavigation,TouchpadOverscrollHistoryNavigation",
								],
							},
							contextOptions: { hasTouch: true },
						}),
						commands: { openShop, closeShop, reopenShop },
						instances: [{ browser: "chromium" }],
					},
				},
			},
			{
				test: {
					name: "node",
					// Each kind of test has the machine to itself.
					sequence: { groupOrder: 1 },
					...patience,
					include: ["{sandbox,tools,config}/**/*.test.ts"],
				},
			},
			{
				test: {
					name: "journeys",
					sequence: { groupOrder: 2 },
					...patience,
					include: ["tests/**/*.test.ts"],
					globalSetup: "tests/support/build.ts",
					expect: { poll: { timeout: 30_000 } },
				},
			},
		],
	},
});
