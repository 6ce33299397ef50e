import type { BrowserEvent } from "platform/inAppBrowser";
import { isOwnSite } from "../../../core/requests/urls";
import type { Course, Journey } from "./followWindow";
import { isSamePage } from "./places";

type State = "open" | "approved" | "failed" | "left";

type Sign =
	| "way to own page"
	| "own page"
	| "shop's page"
	| "other page"
	| "way to another page"
	| "approval"
	| "failure"
	| "cancelled";

/**
 * The course of a payment by wallet. The page can get the amount several times, but only
 * starts once.
 */
export const walletCourse: Course<State, Sign> = {
	open: {
		"way to own page": ["open", "run"],
		"own page": ["open", "run"],
		"shop's page": ["open", "hide"],
		"other page": ["open", "show"],
		"way to another page": ["left"],
		approval: ["approved"],
		failure: ["failed"],
		cancelled: ["left"],
	},
};

/** Reads the events of the window. `own` is the URL of the wallet's page. */
export function readerOf(own: string): Journey<State, Sign>["read"] {
	return (name, event) => {
		switch (name) {
			case "loadstart":
				return isSamePage(event.url ?? "", own)
					? "way to own page"
					: "way to another page";
			case "loadstop":
				return readStop(event, own);
			case "message":
				return readMessage(event.data);
			case "loaderror":
			case "exit":
				return "cancelled";
		}
	};
}

function readStop({ url = "" }: BrowserEvent, own: string) {
	if (isSamePage(url, own)) return "own page";
	return isOwnSite(url) ? "shop's page" : "other page";
}

/** An approval carries a nonce, with which the shop can charge the wallet. */
function readMessage(data: unknown): Sign | undefined {
	if (typeof data !== "object" || data === null) return undefined;
	if ("status" in data && data.status === "cancelled") return "cancelled";
	return nonceOf(data) ? "approval" : "failure";
}

export function nonceOf(data: unknown): string | undefined {
	const { nonce } = Object(data);
	return typeof nonce === "string" && nonce ? nonce : undefined;
}
