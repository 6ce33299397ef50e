import context from "ambientbox";
import type { Lifetime } from "stashbox";
import { utils } from "vendora";

/** One stored value, which expires by itself. */
export interface Kept<Value extends Storable> {
	get(): Value | undefined;
	set(value: Value): void;
	forget(): void;
}

type Storable = boolean | number | string | object;

/** A request whose answer got lost: the store may have it or not. */
interface UnansweredRequest {
	/** The device token of that store and day. */
	deviceToken: string;
	skus: string[];
	/** The ids of the requests that the store had listed before. */
	knownRequests: string[];
}

/** The stored values of the package, each with its lifetime. */
export const kept = {
	/** The customer's number. Each store gives a new one every day. */
	pickingId: (storeId: string) =>
		untilMidnight<string>(`storepicking:${storeId}:pickingId`),
	/** The last number that a request got. All stores share the count. */
	requestId: untilMidnight<number>("storepicking:request-id"),
	unansweredRequest: untilMidnight<UnansweredRequest>(
		"storepicking:unanswered-request",
	),
	/** The time at which the current visit ends by itself. */
	visitsEnd: untilMidnight<number>("storepicking:visits-end"),
	/** The planned ends of those visits that the customer has ended earlier. */
	leftEarly: untilMidnight<number[]>("storepicking:left-early"),
	/** Whether the customer has signed out since the stored numbers were given. */
	isSignedOut: untilMidnight<boolean>("storepicking:signed-out"),
	/** The store in which a list was read last. In another store the list is emptied. */
	storeOf: (list: string) => untilMidnight<string>(`${list}:storeId`),

	/** Whether a store was told that the customer has come. */
	isWelcomed: forThisRun<boolean>("welcomeStore"),
	/** Whether the states of the requests are read again and again. */
	isFollowing: forThisRun<boolean>("checkRequestPickingStarted"),
	/** Whether the phone should notice when the customer enters a store. */
	wantsFences: forThisRun<boolean>("geofence"),
	/** Misspelt on purpose: others read the value by this name. */
	hasFencePlugin: forThisRun<boolean>("gefenceInitialize"),
};

/** Survives a restart of the app, and expires at the last second of the day. */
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
