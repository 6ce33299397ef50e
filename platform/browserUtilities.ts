import type { NativeUtilities } from "./nativeUtilities";

const GREETED = "native:greeted";
const FENCES = "native:geofence";

/**
 * Stands in for the native side: the browser's storage keeps the stores' greetings and the switch
 * of the fences.
 */
export const browserUtilities: NativeUtilities = {
	saveData: (_record, success) => success?.(),
	enableGeofence(success) {
		localStorage.removeItem(FENCES);
		success?.();
	},
	disableGeofence(success) {
		localStorage.setItem(FENCES, "off");
		success?.();
	},
	geofenceStatus: (done) => done?.(localStorage.getItem(FENCES) !== "off"),
	hasANotificationAlreadyBeenSentToThisStoreToday: (storeId, done) =>
		done?.(readGreeted().includes(storeId)),
	registersEntryIntoTheStore(storeId, done) {
		const stores = [...readGreeted(), storeId];
		localStorage.setItem(GREETED, [getToday(), ...stores].join());
		done?.();
	},
};

/** The stores that have greeted the customer today. */
function readGreeted(): string[] {
	const [day, ...stores] = localStorage.getItem(GREETED)?.split(",") ?? [];
	return day === getToday() ? stores : [];
}

function getToday(): string {
	return new Date().toDateString();
}
