/*
 * Runs the step timer on a fake clock, so that durations are exact, with mocks on `window` for the
 * tracing plugin and the native log. The timer's records outlive a test, so a label starts a new
 * step only once here.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import Performance from "./Performance";

beforeEach(() => {
	vi.useFakeTimers();
});

afterEach(() => {
	delete window.plugins;
	delete window.__nativeLog;
	vi.useRealTimers();
});

test("a step is timed between its two marks, and traced by the plugin, too", () => {
	const performanceTraces = { startTrace: vi.fn(), stopTrace: vi.fn() };
	window.plugins = { performanceTraces };
	const end = Performance.measure("fetch stores");
	expect(performanceTraces.startTrace).not.toHaveBeenCalled();
	vi.advanceTimersByTime(480);
	end();
	// The plugin is called from a timeout, so `stopTrace` shows only once the clock moves on.
	vi.advanceTimersByTime(20);
	expect(performanceTraces.startTrace).toHaveBeenCalledExactlyOnceWith(
		"fetch stores",
	);
	expect(performanceTraces.stopTrace).toHaveBeenCalledExactlyOnceWith(
		"fetch stores",
	);
	expect(Performance.db["fetch stores"]).toMatchObject({ duration: 480 });
	// Ending again measures from the first mark: 480 + 20 = 500.
	end();
	expect(Performance.db["fetch stores"]).toMatchObject({ duration: 500 });
});

test("the table goes to the native log with a bar for each step", () => {
	const log = vi.fn();
	window.__nativeLog = { log, warn: vi.fn(), error: vi.fn() };
	Performance.printPerformance({
		title: "fetch user",
		duration: 480,
		durationFromStart: 730,
		firebase: false,
	});
	// The bar has floor(730 / 100) = 7 characters, of which floor((730 - 480) / 100) = 2 are
	// blank.
	expect(log).toHaveBeenCalledExactlyOnceWith(
		"  =====> fetch user (480ms) DEBUG",
	);
});
