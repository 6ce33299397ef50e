import context from "ambientbox";

declare module "ambientbox" {
	interface Context {
		/** Knows whether the customer is in one of the stores. */
		locator?: { isInStore(): boolean; getStoreId(): string };
	}
}

/** Stands for a store where somebody shops online. */
export const ECOMMERCE = "ecommerce";

/** The store that the customer is in. */
export function getStoreId(): string {
	return context.locator?.getStoreId() ?? ECOMMERCE;
}

export function isInStore(): boolean {
	return context.locator?.isInStore() ?? false;
}
