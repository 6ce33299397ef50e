import { hasShell, plugin } from "./bridge";
import { browserUtilities } from "./browserUtilities";
import { inTime } from "./inTime";

/** What the native side of the app keeps and does about the stores. */
export interface NativeUtilities {
	/** Keys that the record doesn't name keep their values. */
	saveData(record: object, success?: Callback, failure?: Callback): void;
	enableGeofence(success?: Callback, failure?: Callback): void;
	disableGeofence(success?: Callback, failure?: Callback): void;
	geofenceStatus(done?: Callback): void;
	/** Whether today's welcome of the store was sent already. */
	hasANotificationAlreadyBeenSentToThisStoreToday(
		storeId: string,
		done?: Callback,
	): void;
	registersEntryIntoTheStore(storeId: string, done?: Callback): void;
}

type Callback = (answer?: unknown) => void;

interface NativeUtilitiesPlugin extends NativeUtilities {
	initialize?(success: Callback, failure: Callback): void;
}

declare module "./bridge" {
	interface Plugins {
		KPLNNativeUtilities: NativeUtilitiesPlugin;
	}
}

/** Calls the first callback that it is given, at once and without an answer. */
function answerNothing(...args: unknown[]): void {
	const done = args.find((arg) => typeof arg === "function");
	done?.();
}

/** Serves on a phone without the plugin: geofences are off, nothing is kept. */
const nothing: NativeUtilities = {
	saveData: answerNothing,
	enableGeofence: answerNothing,
	disableGeofence: answerNothing,
	geofenceStatus: answerNothing,
	hasANotificationAlreadyBeenSentToThisStoreToday: answerNothing,
	registersEntryIntoTheStore: answerNothing,
};

/**
 * Gives the plugin once it is ready, and also when it failed or takes too long. A browser
 * has something of its own.
 */
export function openNativeUtilities(
	done: (utilities: NativeUtilities) => void,
): void {
	if (!hasShell()) {
		done(browserUtilities);
		return;
	}
	const utilities = plugin("KPLNNativeUtilities");
	if (!utilities?.initialize) {
		done(nothing);
		return;
	}
	const finish = inTime(() => done(utilities));
	utilities.initialize(finish, finish);
}
