import type { Lifetime } from "stashbox";
import type Stores from "./Stores";

export interface LocatorOptions {
	/** Set on the document's root while the customer is in a store. */
	className?: string;
	maxTimeHoursIntoStore?: number;
	maxTimeMinutesIntoStoreWithLoginGeolocation?: number;
	collection?: Stores;
	delayRetryEntered?: number;
}

/** What comes with an entry, and goes out with "in:locator". */
export interface EntryDetails {
	/** Whether the store's own code let the customer in. */
	qrcode?: boolean;
	exitAt?: Date;
	ttl?: Lifetime;
	[name: string]: unknown;
}

export interface StoreOutOptions {
	/** Whether nobody is told. */
	silent?: boolean;
	/** The store that the customer is said to have left. */
	storeId?: string;
	/** Whether they leave wherever they are. */
	force?: boolean;
}

export interface RetryOptions {
	delay?: number;
	/** Whether a search that waits begins anew. */
	force?: boolean;
	silent?: boolean;
}
