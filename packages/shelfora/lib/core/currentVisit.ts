import context from "ambientbox";

/** The store in which the customer is; none when she shops online. */
export function getStoreId(): string | null {
	const { locator } = context;
	return locator?.isInStore() ? locator.getStoreId() : null;
}

/** Empty for a store that isn't in the list. */
export function getStoreName(): string {
	return context.locator?.getStoreName() ?? "";
}

/** The customer's number in the store. */
export function getPickingId(): string | null {
	return context.models?.pickingId?.get("pickingId") ?? null;
}

/** By which the staff tell her phone from others today. */
export function getDeviceToken(): string | null {
	return context.models?.pickingId?.getDeviceToken() ?? null;
}
