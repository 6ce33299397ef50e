import type { Middleware } from "routeworks";

/** The boot step that has the detector look around; the stores may still be on their way. */
export const findCurrentStore: Middleware = (
	{ collections, locator },
	next,
) => {
	locator.setCollection(collections.stores).retryEntered();
	next();
};
