import type { BrowserEvent, BrowserWindow } from "platform/inAppBrowser";
import { readJson } from "../../../core/helpers/readJson";
import { parseUrl } from "../../../core/requests/urls";
import { isForApp, isSamePage, readUrl } from "./places";

const NAMES = [
	"loadstart",
	"loadstop",
	"loaderror",
	"message",
	"exit",
] as const;

export type Name = (typeof NAMES)[number];

/**
 * The codes with which an iPhone reports that a page wasn't loaded because another one came first,
 * or because its address is for another app. The page before it stays.
 */
const HARMLESS_CODES = [-999, 102, -1002];

/** A phone can report that a window was closed before it reports where the last page has led. */
const LATE_MS = 300;

/**
 * Listens to a window, and returns the function that ends it. Each phone reports in its own way
 * what happens in a window. `hear` only gets what concerns its page, with a URL as the app
 * writes it.
 */
export function listenTo(
	page: BrowserWindow,
	hear: (name: Name, event: BrowserEvent) => void,
): () => void {
	/** The last page that began to load, and the last one that has come. */
	const last = { begun: "", shown: "" };
	/** The pages that began to load before the last one. */
	const left: string[] = [];

	const handlers: Record<Name, (event: BrowserEvent) => void> = {
		loadstart(event) {
			const url = readUrl(event);
			if (!isPage(url) && !isForApp(url)) return;
			if (!isSamePage(url, last.begun)) left.push(last.begun);
			last.begun = url;
			hear("loadstart", { url });
		},
		loadstop(event) {
			const url = readUrl(event);
			if (!isPage(url) || isLate(url)) return;
			last.shown = url;
			hear("loadstop", { url });
		},
		loaderror(event) {
			const url = readUrl(event);
			if (isForApp(url)) hear("loadstart", { url });
			else if (isFailure(event, url)) hear("loaderror", { url });
		},
		// Some phones hand over a page's message as the text that the page has sent.
		message: ({ data }) => hear("message", { data: readJson(data) }),
		exit: () => setTimeout(() => hear("exit", {}), LATE_MS),
	};

	/** Android can report that a page has loaded when the next one has already begun. */
	function isLate(url: string): boolean {
		const isLeft = left.some((page) => isSamePage(page, url));
		return isLeft && !isSamePage(url, last.begun);
	}

	/** Whether the page itself has failed. A picture or a script of the page is no reason to end. */
	function isFailure({ code, message = "" }: BrowserEvent, url: string) {
		if (HARMLESS_CODES.includes(Number(code))) return false;
		if (message.includes("ERR_ABORTED")) return false;
		const { begun, shown } = last;
		return !url || !begun || [begun, shown].some((at) => isSamePage(at, url));
	}

	const endings = NAMES.map((name) => {
		const handle = (event: BrowserEvent = {}) => handlers[name](event);
		page.addEventListener(name, handle);
		return () => page.removeEventListener(name, handle);
	});
	return () => {
		for (const end of endings) end();
	};
}

/** Whether a URL leads to a page. "about:blank" doesn't, nor does the URL of a bank's own app. */
function isPage(address: string): boolean {
	const { protocol = "" } = parseUrl(address) ?? {};
	return ["http:", "https:", location.protocol].includes(protocol);
}
