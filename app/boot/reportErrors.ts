import { reportError } from "platform/crashReporter";

/** Browsers raise this harmless error when a resize observer itself changes a size. */
const RESIZE_LOOP = /^ResizeObserver loop/;

/** Reports the errors that no code catches to the developers. The console shows them by itself. */
export function reportUncaughtErrors(): void {
	addEventListener("error", ({ error, message }) => {
		if (!RESIZE_LOOP.test(message)) report(error, message);
	});
	addEventListener("unhandledrejection", ({ reason }) => report(reason));
}

/** Reports the error of a step, and writes it to the console. */
export function reportFailedStep(error: unknown): void {
	console.error("A step failed:", error);
	report(error);
}

/** Reports a start that hangs, which raises no error. */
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
