import { hasShell, plugin } from "./bridge";
import { browserUtilities } from "./browserUtilities";
import { inTime } from "./inTime";

/** The native side of the app: a shared record, the switch of the fences, and the stores' greetings. */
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

/** For a phone without the plugin: the fences are off, and nothing is stored. */
const nothing: NativeUtilities = {
	saveData: answerNothing,
	enableGeofence: answerNothing,
	disableGeofence: answerNothing,
	geofenceStatus: answerNothing,
	hasANotificationAlreadyBeenSentToThisStoreToday: answerNothing,
	registersEntryIntoTheStore: answerNothing,
};

/** Gives the plugin once it is ready, and also when that fails or takes too long. */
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
