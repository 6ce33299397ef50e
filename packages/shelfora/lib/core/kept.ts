import context from "ambientbox";
import type { Lifetime } from "stashbox";
import { utils } from "vendora";

/** One value that is kept, and gone when its time is over. */
export interface Kept<Value extends Storable> {
	get(): Value | undefined;
	set(value: Value): void;
	forget(): void;
}

type Storable = boolean | number | string | object;

/** A request that was sent, and of which nobody knows yet whether the store has it. */
interface UnansweredRequest {
	pickingId: string;
	skus: string[];
	/** Those that the store knew before. */
	knownRequests: string[];
}

/** What is kept of the visits to stores, and for how long. Nothing but time ends it. */
export const kept = {
	/** The customer's number. Each store gives another one. */
	pickingId: (storeId: string) =>
		untilMidnight<string>(`storepicking:${storeId}:pickingId`),
	/** The last one that was given to a request, in whatever store. */
	requestId: untilMidnight<number>("storepicking:request-id"),
	unansweredRequest: untilMidnight<UnansweredRequest>(
		"storepicking:unanswered-request",
	),
	/** When the customer's time in the store is over. */
	visitsEnd: untilMidnight<number>("storepicking:visits-end"),
	/** The ends of visits that she ended before. */
	leftEarly: untilMidnight<number[]>("storepicking:left-early"),
	/** Whether the customer whose numbers they are has signed out. */
	isSignedOut: untilMidnight<boolean>("storepicking:signed-out"),
	/** In which store a list was read last. Read in another one, it is emptied. */
	storeOf: (list: string) => untilMidnight<string>(`${list}:storeId`),

	/** Whether the store was told that the customer is there. */
	isWelcomed: forThisRun<boolean>("welcomeStore"),
	/** Whether the requests are asked about again and again. */
	isFollowing: forThisRun<boolean>("checkRequestPickingStarted"),
	/** Whether the customer lets the app use the camera. */
	isCameraAllowed: forThisRun<boolean>("QRScanner:authorized"),
	/** Whether the phone is to notice that the customer enters a store. */
	wantsFences: forThisRun<boolean>("geofence"),
	/** So written by everybody who reads it. */
	hasFencePlugin: forThisRun<boolean>("gefenceInitialize"),
};

/** Over a restart of the app, until the last second of the day. */
function untilMidnight<Value extends Storable>(key: string): Kept<Value> {
	return {
		get: () => context.settings.get<Value>(key),
		set: (value) => context.settings.set(key, value, getRestOfDay()),
		forget: () => context.settings.remove(key),
	};
}

function forThisRun<Value extends Storable>(key: string): Kept<Value> {
	return {
		get: () => context.cache.get<Value>(key),
		set: (value) => context.cache.set(key, value),
		forget: () => context.cache.remove(key),
	};
}

function getRestOfDay(): Lifetime {
	const now = utils.dayjs();
	const lastSecond = now.endOf("day").startOf("second");
	return { seconds: lastSecond.diff(now, "seconds") };
}
