import { plugin } from "./bridge";
import { inTime } from "./inTime";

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

/** Gives no information in a browser, nor when the phone doesn't answer in time. */
export function getAppInformation(
	done: (error: unknown, information?: AppInformation) => void,
): void {
	const information = plugin("appInformation");
	if (!information) {
		done(null);
		return;
	}
	const answer = inTime(done, null);
	information.get(
		(found) => answer(null, found),
		(error) => answer(error ?? new Error("No app information")),
	);
}
