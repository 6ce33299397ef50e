import type { BrowserEvent } from "platform/inAppBrowser";
import { isOwnSite, parseUrl } from "../../../core/requests/urls";
import type { Course, Journey } from "./followWindow";
import { isForApp, isSamePage, pathOf } from "./places";

export type State =
	/** The app's page is loading. Nothing was sent yet. */
	| "opening"
	/** The gateway or the bank is working on the payment. */
	| "working"
	/** A page of the gateway or the bank waits for the customer. */
	| "asking"
	/** The payment is over, and the shop's pages make an order of it. */
	| "returning"
	| "ordered"
	| "declined"
	/** The shop's pages have ended without a word about the payment. */
	| "lost"
	/** The gateway refuses the request without looking at the card. */
	| "forbidden"
	| "broken"
	| "closed";

type Sign =
	| "own page"
	| "gateway's page"
	| "other page"
	| "way to another page"
	| "way back"
	| "shop's page"
	| "shop's other page"
	| "order"
	| "no order"
	| "refusal"
	| "break"
	| "exit";

const endings = {
	order: ["ordered"],
	"no order": ["declined"],
	break: ["broken"],
	exit: ["closed"],
} as const;

const answers = {
	...endings,
	refusal: ["forbidden"],
	"gateway's page": ["asking", "check"],
	"other page": ["asking", "show"],
	"way back": ["returning", "hide"],
	"shop's page": ["returning", "hide"],
	"shop's other page": ["returning", "hide"],
} as const;

/**
 * The course of a payment by card. The card is only sent once, also when the app's page
 * reports several times that it has loaded.
 */
export const cardCourse: Course<State, Sign> = {
	opening: { ...endings, "own page": ["working", "run"] },
	working: answers,
	asking: { ...answers, "way to another page": ["working"] },
	returning: {
		...endings,
		"shop's other page": ["lost"],
		"other page": ["asking", "show"],
	},
};

const CONFIRMATION = "checkout/multi/order-confirmation";
const FAILURE = "checkout/failure";

export interface Places {
	/** The page that the app has opened. */
	own: string;
	gateway: string;
	/** The shop's pages to which the gateway returns after a payment, or after a cancelled one. */
	returns: string[];
}

/** Tells what an event of the window means. */
export function readerOf(places: Places): Journey<State, Sign>["read"] {
	return (name, event) => {
		switch (name) {
			case "loadstart":
				return readStart(event, places);
			case "loadstop":
				return readStop(event, places);
			case "loaderror":
				return "break";
			case "message":
				return isRefusal(event.data) ? "refusal" : undefined;
			case "exit":
				return "exit";
		}
	};
}

function readStart({ url = "" }: BrowserEvent, { own, returns }: Places) {
	if (isSamePage(url, own)) return undefined;
	if (readOrderCode(url)) return "order";
	if (hasPath(url, FAILURE)) return "no order";
	if (returns.some((page) => leadsTo(url, page))) return "way back";
	if (hasPath(url, CONFIRMATION)) return "order";
	if (isForApp(url)) return "no order";
	// Another page of the shop may only lead on to the one that makes the order.
	return isOfShopOrApp(url) ? "way back" : "way to another page";
}

function readStop({ url = "" }: BrowserEvent, places: Places) {
	const { own, gateway, returns } = places;
	if (isSamePage(url, own)) return "own page";
	if (isSamePage(url, gateway) || url.startsWith(`${gateway}/`))
		return "gateway's page";
	if (returns.some((page) => leadsTo(url, page))) return "shop's page";
	const isOfShop = isOwnSite(url) || isOfShopOrApp(url);
	return isOfShop ? "shop's other page" : "other page";
}

/** The number of the order that a URL confirms. */
export function readOrderCode(address = ""): string | undefined {
	if (!hasPath(address, CONFIRMATION)) return undefined;
	const code = parseUrl(address)?.searchParams.get("order") ?? "";
	return /^[\w-]+$/.test(code) ? code : undefined;
}

/** Whether a URL belongs to the shop or the app, and its path contains another one. */
function hasPath(address: string, path: string): boolean {
	return isOfShopOrApp(address) && pathOf(address).includes(path);
}

/** Whether a URL belongs to the shop or the app. No other URL can say how a payment ended. */
function isOfShopOrApp(address: string): boolean {
	const { protocol, hostname = "" } = parseUrl(address) ?? {};
	const { DOMAIN_SITE: domain } = env;
	const isOfShop = hostname === domain || hostname.endsWith(`.${domain}`);
	return isForApp(address) || (protocol === "https:" && isOfShop);
}

/** Whether a URL leads to a return page. Another host of the shop may serve this page. */
function leadsTo(address: string, page: string): boolean {
	const path = pathOf(page);
	return isSamePage(address, page) || (path !== "" && hasPath(address, path));
}

function isRefusal(data: unknown): boolean {
	return Object(data).status === "error";
}
