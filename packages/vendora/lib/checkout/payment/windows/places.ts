import { parseUrl } from "../../../core/requests/urls";

/** Whether two URLs lead to the same page. Their queries may differ. */
export function isSamePage(one: string, other: string): boolean {
	return pageOf(one) === pageOf(other);
}

/** The URL of a page that comes with the app. */
export function toAppPage(file: string): string {
	return new URL(file, location.href).href;
}

/** Whether a URL leads to the shop's web site. */
export function isOnSite(address = ""): boolean {
	return parseUrl(address)?.origin === new URL(env.WEB_SITE_URL).origin;
}

function pageOf(address: string): string {
	return address.split(/[?#]/)[0] ?? "";
}
