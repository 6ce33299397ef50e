import { reportError } from "platform/crashReporter";

/** Browsers raise this when an observer changes the layout. The next frame mends it. */
const RESIZE_LOOP = /^ResizeObserver loop/;

/** Sends what nobody caught to the app's makers; the console has it as well. */
export function reportUncaughtErrors(): void {
	addEventListener("error", ({ error, message }) => {
		if (!RESIZE_LOOP.test(message)) report(error, message);
	});
	addEventListener("unhandledrejection", ({ reason }) => report(reason));
}

/** What a step told or threw, which the console doesn't have yet. */
export function reportFailedStep(error: unknown): void {
	console.error("A step failed:", error);
	report(error);
}

/** A start that waits for ever tells nothing else. */
export function reportLateStart(lastMark: string): void {
	const text = `The start takes long after "${lastMark}"`;
	console.warn(text);
	reportError(text);
}

function report(error: unknown, message = ""): void {
	const stack = error instanceof Error ? error.stack : undefined;
	const text = stack ?? (error ? String(error) : message);
	if (text) reportError(text);
}
