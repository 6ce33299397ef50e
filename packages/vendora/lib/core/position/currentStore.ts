import context from "ambientbox";

/** Used instead of a store's id when the customer isn't in a store. */
export const ECOMMERCE = "ecommerce";

/** The id of the store that the customer is in. */
export function getStoreId(): string {
	return context.locator?.getStoreId() ?? ECOMMERCE;
}

export function isInStore(): boolean {
	return context.locator?.isInStore() ?? false;
}
