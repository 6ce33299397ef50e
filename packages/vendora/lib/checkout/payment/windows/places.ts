import { parseUrl } from "../../../core/requests/urls";

/** Whether two addresses lead to the same page, whatever it's asked. */
export function isSamePage(one: string, other: string): boolean {
	return pageOf(one) === pageOf(other);
}

/** One of the pages that come with the app. */
export function toAppPage(file: string): string {
	return new URL(file, location.href).href;
}

/** A page of the shop's web site, by its address and not by what its text holds. */
export function isOnSite(address = ""): boolean {
	return parseUrl(address)?.origin === new URL(env.WEB_SITE_URL).origin;
}

function pageOf(address: string): string {
	return address.split(/[?#]/)[0] ?? "";
}
