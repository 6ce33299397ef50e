import type { Lifetime } from "stashbox";
import type Stores from "./Stores";

export interface LocatorOptions {
	/** A class of the document's root during a visit. */
	className?: string;
	maxTimeHoursIntoStore?: number;
	maxTimeMinutesIntoStoreWithLoginGeolocation?: number;
	collection?: Stores;
	delayRetryEntered?: number;
}

/** The details of a new visit, which "in:locator" passes on. */
export interface EntryDetails {
	/** Whether the visit started with the store's code. */
	qrcode?: boolean;
	exitAt?: Date;
	ttl?: Lifetime;
	[name: string]: unknown;
}

export interface StoreOutOptions {
	/** Whether no event is raised. */
	silent?: boolean;
	/** The store that the customer seems to have left. */
	storeId?: string;
	/** Whether the visit ends in any case. */
	force?: boolean;
}

export interface RetryOptions {
	delay?: number;
	/** Whether to replace a search that hasn't started yet. */
	force?: boolean;
	silent?: boolean;
}
