import { plugin } from "./bridge";

/** Reports errors after which the app went on. The app's makers read them. */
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
