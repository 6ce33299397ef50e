import { openUrl } from "../core/requests/urls";
import type Banner from "./Banner";

const CONTENT_PAGE = /^\/?pages\//;

/**
 * Opens what a banner leads to, and returns the address. A content page has the banner's text as its
 * title until its own has come.
 */
export function openBanner(banner: Banner): string | null {
	const address = banner.resolveActionUrl();
	const title = encodeURIComponent(banner.getText("text"));
	const isPage = address !== null && CONTENT_PAGE.test(address);
	openUrl(isPage ? `${address}&title=${title}` : address);
	return address;
}
