import context from "ambientbox";

/** Stands for a store where somebody shops online. */
export const ECOMMERCE = "ecommerce";

/** The store that the customer is in. */
export function getStoreId(): string {
	return context.locator?.getStoreId() ?? ECOMMERCE;
}

export function isInStore(): boolean {
	return context.locator?.isInStore() ?? false;
}
