import type { Middleware } from "routeworks";

/** The boot step that looks for the customer's store. The stores may come later. */
export const findCurrentStore: Middleware = (
	{ collections, locator },
	next,
) => {
	locator.setCollection(collections.stores).retryEntered();
	next();
};
