import { $ } from "modelbase";
import { vi } from "vitest";

/** The app waits for seconds before it asks again. Here they are short, but not for an answer. */
export function hurry(): void {
	$.ajaxPrefilter((options) => {
		options.timeout = 0;
	});
	const { setTimeout } = window;
	const wait = (run: TimerHandler, ms = 0, ...args: unknown[]) =>
		setTimeout(run, ms < 500 ? ms : ms / 100, ...args);
	vi.spyOn(window, "setTimeout").mockImplementation(wait as never);
}
