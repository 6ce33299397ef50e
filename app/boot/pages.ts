import type { Middleware } from "routeworks";
import { loadViews } from "vendora";

let areLoaded = false;

/**
 * The shared step of every route that shows more than the first screen. What a later
 * step throws is no failure of the loading, so it runs outside of the promise.
 */
export const waitForPages: Middleware = (_context, next) => {
	if (areLoaded) {
		next();
		return;
	}
	loadViews().then(() => {
		areLoaded = true;
		queueMicrotask(next);
	}, next);
};

/** Fetches the pages of all features once the first screen stands. */
export const fetchPages: Middleware = (_context, next) => {
	next();
	const fetch = () => void loadViews().catch(() => {});
	if ("requestIdleCallback" in window) requestIdleCallback(fetch);
	else setTimeout(fetch);
};
