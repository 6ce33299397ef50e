import { $ } from "modelbase";
import { vi } from "vitest";

/** Shortens the app's waits to a hundredth. Only the wait for an answer of the shop has no limit. */
export function hurry(): void {
	$.ajaxPrefilter((options) => {
		options.timeout = 0;
	});
	const { setTimeout } = window;
	const wait = (run: TimerHandler, ms = 0, ...args: unknown[]) =>
		setTimeout(run, ms < 500 ? ms : ms / 100, ...args);
	vi.spyOn(window, "setTimeout").mockImplementation(wait as never);
}
