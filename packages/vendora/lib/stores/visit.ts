import context from "ambientbox";
import type { Lifetime } from "stashbox";
import { ECOMMERCE } from "../core/position/currentStore";

/** The stored values of a visit, which a restart of the app keeps. */
export interface Visit {
	kind: Kind;
	enteredAt: Date;
	storeId: string;
	store: KnownStore;
}

/** What the app must know of the store after a restart, before the stores have come. */
interface KnownStore {
	name: string;
	/** Whether customers can ask the staff for products in the app. */
	takesRequests: boolean;
}

/** How the visit started. */
export type Kind = typeof WITH_QRCODE | typeof WITH_GEOLOCATION;

export const WITH_QRCODE = "qrcode";
export const WITH_GEOLOCATION = "geolocation";

const ENTER_WITH = "locator:enterWith";
const ENTER_AT = "locator:enterAt";
const STORE_ID = "locator:storeId";
const STORE_NAME = "locator:storeName";
const TAKES_REQUESTS = "locator:takesRequests";

/**
 * Stores a visit. Its kind has no lifetime: a visit by position goes on after its time, until the
 * customer is far away, and the locator must still know that it is one. Its kind and its start
 * are in the cache, too, because others read them there.
 */
export function keep(
	{ kind, enteredAt, storeId, store }: Visit,
	lifetime: Lifetime,
): void {
	const { cache, settings } = context;
	settings.set(ENTER_WITH, kind);
	cache.set(ENTER_WITH, kind);
	settings.set(ENTER_AT, enteredAt.toISOString(), lifetime);
	cache.set(ENTER_AT, enteredAt, lifetime);
	settings.set(STORE_ID, storeId, lifetime);
	keepStore(store, lifetime);
}

export function keepStore(store: KnownStore, lifetime: Lifetime): void {
	const { settings } = context;
	settings.set(STORE_NAME, store.name, lifetime);
	settings.set(TAKES_REQUESTS, store.takesRequests, lifetime);
}

export function forget(): void {
	const { cache, settings } = context;
	for (const key of [
		ENTER_AT,
		STORE_ID,
		STORE_NAME,
		TAKES_REQUESTS,
		ENTER_WITH,
	])
		settings.remove(key);
	for (const key of [ENTER_AT, ENTER_WITH]) cache.remove(key);
}

export function readKind(): Kind | undefined {
	return context.settings.get<Kind>(ENTER_WITH);
}

export function readStoreId(): string | undefined {
	const storeId = context.settings.get<string>(STORE_ID);
	return storeId === ECOMMERCE ? undefined : storeId;
}

/** Returns the name of the store of the visit, or an empty text for any other store. */
export function readStoreName(storeId: string): string {
	const name = context.settings.get<string>(STORE_NAME);
	return (readStoreId() === storeId && name) || "";
}

/** Whether the store of the visit takes requests. True when that isn't known. */
export function readTakesRequests(): boolean {
	return context.settings.get<boolean>(TAKES_REQUESTS) ?? true;
}

/** Returns undefined when the time of the visit is over. */
export function readEntryTime(): Date | undefined {
	const { cache, settings } = context;
	const stored = cache.get<Date>(ENTER_AT) ?? settings.get<string>(ENTER_AT);
	const time = new Date(stored ?? Number.NaN);
	return Number.isNaN(time.getTime()) ? undefined : time;
}
