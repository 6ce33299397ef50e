import { plugin } from "./bridge";

/** Sends errors that the app survived to its makers. */
interface CrashReporterPlugin {
	logNonFatal?(report: string): void;
}

declare module "./bridge" {
	interface Plugins {
		crashReporter: CrashReporterPlugin;
	}
}

/** Does nothing in a browser, whose console shows the error anyway. */
export function reportError(report: string): void {
	plugin("crashReporter")?.logNonFatal?.(report);
}
