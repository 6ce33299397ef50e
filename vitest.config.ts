import { availableParallelism } from "node:os";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import LongestFirst from "./tests/support/LongestFirst.ts";
import {
	closeShop,
	openShop,
	reopenShop,
} from "./tests/support/shopCommands.ts";
import { findChromium } from "./tools/chromium.mjs";

/**
 * When all tests run, the machine is busy and needs longer timeouts. A single test file fails
 * sooner.
 */
const timeouts =
	process.env.npm_lifecycle_event === "test"
		? { retry: 2, testTimeout: 180_000, hookTimeout: 180_000 }
		: { testTimeout: 35_000, hookTimeout: 60_000 };

/** A file of tests keeps half a core busy, so a small machine also runs four at a time. */
const workers = availableParallelism() > 4 ? {} : { maxWorkers: 4 };

/**
 * What runs in the app is tested in a real browser, at the size of a phone; the
 * sandbox, the tools and the journeys through the built app run in Node.
 */
export default defineConfig({
	test: {
		// This setting only works here, and not in a project.
		browser: { connectTimeout: 300_000 },
		sequence: { sequencer: LongestFirst },
		projects: [
			{
				extends: "./vite.config.ts",
				/* A library that is found late would make the page load again in the middle of a test. */
				optimizeDeps: { entries: ["{app,packages,platform}/**/*.ts"] },
				test: {
					name: "app",
					include: ["{app,packages,platform}/**/*.test.ts"],
					setupFiles: [
						"tests/support/timeouts.ts",
						"tests/support/emptyStorage.ts",
					],
					...timeouts,
					...workers,
					expect: { poll: { timeout: 30_000 } },
					browser: {
						enabled: true,
						headless: true,
						screenshotFailures: false,
						viewport: { width: 390, height: 844 },
						provider: playwright({
							launchOptions: {
								executablePath: findChromium(),
								// Otherwise a swipe in a test would also take the runner's own page back.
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
					// The kinds of tests run one after the other.
					sequence: { groupOrder: 1 },
					...timeouts,
					...workers,
					include: ["{sandbox,tools,config}/**/*.test.ts"],
				},
			},
			{
				test: {
					name: "journeys",
					sequence: { groupOrder: 2 },
					...timeouts,
					...workers,
					include: ["tests/**/*.test.ts"],
					globalSetup: "tests/support/build.ts",
					expect: { poll: { timeout: 30_000 } },
				},
			},
		],
	},
});
