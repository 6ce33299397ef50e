import context from "ambientbox";

/** The store in which the customer is; null outside of one. */
export function getStoreId(): string | null {
	const { locator } = context;
	return locator?.isInStore() ? locator.getStoreId() : null;
}

/**
 * The name of the store in which the customer is. It is empty outside of a store, and when the
 * store is missing in the list of stores.
 */
export function getStoreName(): string {
	return context.locator?.getStoreName() ?? "";
}

/** The customer's number in the store. */
export function getPickingId(): string | null {
	return context.models?.pickingId?.get("pickingId") ?? null;
}

/** The text by which the staff recognise the customer's phone today. */
export function getDeviceToken(): string | null {
	return context.models?.pickingId?.getDeviceToken() ?? null;
}
