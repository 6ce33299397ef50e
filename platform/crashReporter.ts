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

/** A browser keeps the error in its console alone. */
export function reportError(report: string): void {
	plugin("crashReporter")?.logNonFatal?.(report);
}
