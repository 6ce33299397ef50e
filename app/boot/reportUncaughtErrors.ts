import { reportError } from "platform/crashReporter";

/** Sends what nobody caught to the app's makers; the console has it as well. */
export function reportUncaughtErrors(): void {
	addEventListener("error", ({ error, message }) => report(error, message));
	addEventListener("unhandledrejection", ({ reason }) => report(reason));
}

function report(error: unknown, message = ""): void {
	const stack = error instanceof Error ? error.stack : undefined;
	const text = stack ?? (error ? String(error) : message);
	if (text) reportError(text);
}
