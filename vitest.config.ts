import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import {
	closeShop,
	openShop,
	reopenShop,
} from "./tests/support/shopCommands.ts";
import { findChromium } from "./tools/chromium.mjs";

/**
 * What runs in the app is tested in a real browser, at the size of a phone; the
 * sandbox, the tools and the journeys through the built app run in Node.
 */
export default defineConfig({
	test: {
		projects: [
			{
				extends: "./vite.config.ts",
				/* Found late, a library would make the page load anew in the middle of a test. */
				optimizeDeps: { entries: ["{app,packages,platform}/**/*.ts"] },
				test: {
					name: "app",
					// Moves take real time, which a busy machine hasn't always got.
					retry: 2,
					include: ["{app,packages,platform}/**/*.test.ts"],
					setupFiles: "tests/support/patience.ts",
					testTimeout: 60_000,
					hookTimeout: 60_000,
					expect: { poll: { timeout: 15_000 } },
					browser: {
						enabled: true,
						connectTimeout: 120_000,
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
					testTimeout: 60_000,
					hookTimeout: 60_000,
					retry: 2,
					include: ["{sandbox,tools,config}/**/*.test.ts"],
				},
			},
			{
				test: {
					name: "journeys",
					retry: 2,
					sequence: { groupOrder: 2 },
					hookTimeout: 60_000,
					include: ["tests/**/*.test.ts"],
					globalSetup: "tests/support/build.ts",
					// What a journey waits for in vain gives up sooner, and says what it was.
					testTimeout: 60_000,
					expect: { poll: { timeout: 20_000 } },
				},
			},
		],
	},
});
