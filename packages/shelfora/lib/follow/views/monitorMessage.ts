import { type Content, html } from "paneworks";
import { utils } from "vendora";
import { getStoreName } from "../../core/currentVisit";
import { hasScanTab } from "../../core/hasScanTab";
import { l } from "../../core/texts";

/** How many products there are of each kind. */
export interface Counts {
	toRequest: number;
	pending: number;
	ready: number;
	notFound: number;
}

type Kind = "toRequest" | "pending" | "ready";

const SHORT = {
	ready: "WIDJET-MONITOR->MESSAGE_PRODUCTS_READY_SHORT",
	pending: "WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING_SHORT",
	toRequest: "WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED_SHORT",
} as const;

const LONG = {
	ready: "WIDJET-MONITOR->MESSAGE_PRODUCTS_READY",
	pending: "WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING",
	toRequest: "WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED",
} as const;

/**
 * The message of the strip: a whole sentence for products of one kind, else a short line
 * for each kind. Products that weren't found are mentioned only when there are no others.
 */
export function describeCounts(counts: Counts): Content {
	const kinds: Kind[] = ["ready", "pending", "toRequest"];
	const [first, ...others] = kinds.filter((kind) => counts[kind] > 0);
	if (!first)
		return counts.notFound > 0
			? l("WIDJET-MONITOR->MESSAGE_PRODUCTS_NOT_FOUND")
			: "";
	if (others.length === 0) return l(LONG[first], { products: counts[first] });
	const lines = [first, ...others].map((kind) =>
		l(SHORT[kind], { products: counts[kind] }),
	);
	return html`${lines.map((line) => html`<div>${line}</div>`)}`;
}

/**
 * The message of the strip without products. It says how to request some, or only welcomes the
 * customer where there is no scan tab or the store takes no requests.
 */
export function describeVisit(): Content {
	if (hasScanTab() && utils.takesRequests())
		return l("WIDJET-MONITOR->MESSAGE_EMPTY");
	const store = getStoreName();
	return store && l("HOME->INSTORE_WISHLIST_WELCOME", { store });
}
