import context from "ambientbox";
import { openBrowser } from "platform/inAppBrowser";
import { getCountryCode } from "../country/countries";
import { l } from "../country/localizations";

const COLORS = [
	"closebuttoncolor=#000000",
	"toolbarcolor=#FFCC33",
	"navigationbuttoncolor=#000000",
];

/** The hosts of static content that were chosen in this run, by the names they were chosen for. */
const staticUrls = new Map<string, string>();

/** Gives undefined when the text is no address. */
export function parseUrl(text: unknown, base?: string): URL | undefined {
	try {
		return typeof text === "string" ? new URL(text, base) : undefined;
	} catch {
		return undefined;
	}
}

/** The beginning of all addresses of the shop's API. */
export function getAPIUrl(): string {
	return env.API_URL;
}

/** The beginning of the API's addresses for the brand in the current country. */
export function getBaseUrl(): string {
	const country = getCountryCode()?.toUpperCase() ?? "";
	return `${getAPIUrl()}/brands/${env.BRAND_CODE}/countries/${country}`;
}

/** Gives one of the hosts of static content. A name gets the same host for the whole run. */
export function getStaticUrl(name?: string): string | undefined {
	const chosen = name && staticUrls.get(name);
	if (chosen) return chosen;
	const hosts = [env.STATIC_URLS ?? []].flat();
	const host = hosts[Math.floor(Math.random() * hosts.length)];
	if (name && host) staticUrls.set(name, host);
	return host;
}

/**
 * Opens a web address, or a path of the brand's site. The brand's pages open inside the app,
 * all others in the phone's browser, which shows their address.
 */
export function openOnSystemBrowser(
	address?: string,
	query?: string,
): Window | undefined {
	if (!address) return undefined;
	const page = isWebAddress(address) ? address : toSiteAddress(address);
	const join = page.includes("?") ? "&" : "?";
	const target = query ? `${page}${join}${query}` : page;
	return openBrowser(
		target,
		isOwnSite(target) ? "_blank" : "_system",
		getBrowserOptions(),
	);
}

/** Opens an app path or a web address. "#…", a place on the same page, does nothing. */
export function openUrl(path: unknown): void {
	if (typeof path !== "string" || !path || path.startsWith("#")) return;
	const address = path.replace(/^\/+/, "");
	const isElsewhere = isWebAddress(address) && !isOwnSite(address);
	if (isElsewhere) openOnSystemBrowser(address);
	else context.page.openUrl(address);
}

/** Takes the app path out of a link of the content management system. Other links stay as they are. */
export function parseMagnoliaUrl(link: string): string {
	if (!link || isWebAddress(link)) return link;
	const path = /path:\{([^}]*)/.exec(link)?.[1];
	if (path === undefined) return link;
	// The app's path comes after site, country, language and section.
	return path.replace(/^\/+/, "").split("/").slice(4).join("/");
}

export function isWebAddress(address: unknown): address is string {
	return typeof address === "string" && /^http/i.test(address);
}

function toSiteAddress(path: string): string {
	return `${env.WEB_SITE_URL.replace(/\/$/, "")}/${path.replace(/^\//, "")}`;
}

/**
 * Whether an address leads to the brand's site. Compares the origins, because the address of
 * another site can contain that of the brand's.
 */
export function isOwnSite(address: unknown): boolean {
	return parseUrl(address)?.origin === new URL(env.WEB_SITE_URL).origin;
}

function getBrowserOptions(): string {
	if (context.device.isAndroid()) return ["location=yes", ...COLORS].join();
	const caption = l("IN_APP_BROWSER->CLOSE_BUTTON");
	return [
		"location=no",
		`closebuttoncaption=${caption}`,
		...COLORS,
		"usewkwebview=yes",
	].join();
}
