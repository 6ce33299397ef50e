import type { Middleware } from "routeworks";
import { loadViews } from "vendora";

/**
 * The shared step of every route that shows more than the first screen. What a later
 * step throws is no failure of the loading, so it runs outside of the promise.
 */
export const waitForPages: Middleware = (_context, next) => {
	loadViews().then(() => queueMicrotask(next), next);
};

/** Fetches the pages of all features once the first screen stands. */
export const fetchPages: Middleware = (_context, next) => {
	next();
	const fetch = () => void loadViews().catch(() => {});
	if ("requestIdleCallback" in window) requestIdleCallback(fetch);
	else setTimeout(fetch);
};
