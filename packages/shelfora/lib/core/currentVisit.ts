import context from "ambientbox";

/** The store in which the customer is; null outside of one. */
export function getStoreId(): string | null {
	const { locator } = context;
	return locator?.isInStore() ? locator.getStoreId() : null;
}

/** Empty outside of a store, and in one that the list of stores lacks. */
export function getStoreName(): string {
	return context.locator?.getStoreName() ?? "";
}

/** The customer's number in the store. */
export function getPickingId(): string | null {
	return context.models?.pickingId?.get("pickingId") ?? null;
}

/** By this text the staff tell the phone from others today. */
export function getDeviceToken(): string | null {
	return context.models?.pickingId?.getDeviceToken() ?? null;
}
