import type { BrowserEvent } from "platform/inAppBrowser";
import { decodePath } from "../../../core/requests/path";
import { parseUrl } from "../../../core/requests/urls";

/**
 * Android puts this before a scheme that it doesn't know: "http://calvory://home". No web site can
 * have such a URL, because browsers leave out the colon before an empty port.
 */
const ADDED_SCHEME = /^https?:\/\/(?=[a-z][a-z\d+.-]*:\/\/)/i;

/**
 * The URL of an event, as the app writes it. A phone's browser may name the app's own pages as
 * files.
 */
export function readUrl({ url = "" }: BrowserEvent): string {
	const address = url.replace(ADDED_SCHEME, "");
	return parseUrl(address)?.protocol === "file:"
		? toAppPage(pathOf(address).split("/").at(-1) ?? "")
		: address;
}

/**
 * The URL of a page that comes with the app. Such a page is opened by its name alone, because the
 * phone's browser can have another URL for it.
 */
export function toAppPage(file: string): string {
	return new URL(file, location.href).href;
}

/** Whether two URLs lead to the same page. Their queries may differ. */
export function isSamePage(one: string, other: string): boolean {
	return pageOf(one) === pageOf(other);
}

/** Whether a URL has the app's own scheme. The browser can't load it: it is a word to the app. */
export function isForApp(address: string): boolean {
	return parseUrl(address)?.protocol === "calvory:";
}

/**
 * The path of a URL, without a slash at its end. In a URL with the app's own scheme, the first
 * part of the path is read as the host.
 */
export function pathOf(address: string): string {
	const { host = "", pathname = "" } = parseUrl(address) ?? {};
	const path = isForApp(address) ? `/${host}${pathname}` : pathname;
	return decodePath(path).replace(/\/+/g, "/").replace(/\/$/, "");
}

function pageOf(address: string): string {
	const { protocol, host } = parseUrl(address) ?? {};
	return protocol ? `${protocol}//${host}${pathOf(address)}` : address;
}
