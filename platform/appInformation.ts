import { plugin } from "./bridge";

export interface AppInformation {
	identifier: string;
	version: string;
	build: string | number;
}

/** Tells what was installed from the app store. */
interface AppInformationPlugin {
	get(
		found: (information: AppInformation) => void,
		failed: (error: unknown) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		appInformation: AppInformationPlugin;
	}
}

/** A browser has nothing installed: it answers nothing. */
export function getAppInformation(
	done: (error: unknown, information?: AppInformation) => void,
): void {
	const information = plugin("appInformation");
	if (!information) {
		done(null);
		return;
	}
	information.get(
		(found) => done(null, found),
		(error) => done(error ?? new Error("No app information")),
	);
}
