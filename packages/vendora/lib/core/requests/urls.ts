import context from "ambientbox";
import { openBrowser } from "platform/inAppBrowser";
import { getCountryCode } from "../country/countries";
import { l } from "../country/localizations";

const COLORS = [
	"closebuttoncolor=#000000",
	"toolbarcolor=#FFCC33",
	"navigationbuttoncolor=#000000",
];

/** The static hosts chosen so far, by the name that they were chosen for. */
const staticUrls = new Map<string, string>();

/** None for what isn't an address. */
export function parseUrl(text: unknown, base?: string): URL | undefined {
	try {
		return typeof text === "string" ? new URL(text, base) : undefined;
	} catch {
		return undefined;
	}
}

/** Where the whole commerce API begins. */
export function getAPIUrl(): string {
	return env.API_URL;
}

/** Where the commerce API of the brand and the current country begins. */
export function getBaseUrl(): string {
	const country = getCountryCode()?.toUpperCase() ?? "";
	return `${getAPIUrl()}/brands/${env.BRAND_CODE}/countries/${country}`;
}

/** One of the hosts of static content; one name gets the same for the whole run. */
export function getStaticUrl(name?: string): string | undefined {
	const chosen = name && staticUrls.get(name);
	if (chosen) return chosen;
	const hosts = [env.STATIC_URLS ?? []].flat();
	const host = hosts[Math.floor(Math.random() * hosts.length)];
	if (name && host) staticUrls.set(name, host);
	return host;
}

/**
 * Opens a web address, or a path of the brand's site: the brand's pages inside the
 * app, all others in the device's browser, where the customer sees whose they are.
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

/** Runs the route of an app path, or opens a web address. A place on the same page leads nowhere else. */
export function openUrl(path: unknown): void {
	if (typeof path !== "string" || !path || path.startsWith("#")) return;
	const address = path.replace(/^\/+/, "");
	const isElsewhere = isWebAddress(address) && !isOwnSite(address);
	if (isElsewhere) openOnSystemBrowser(address);
	else context.page.openUrl(address);
}

/** The app path in a link of the content management system; other links stay. */
export function parseMagnoliaUrl(link: string): string {
	if (!link || isWebAddress(link)) return link;
	const path = /path:\{([^}]*)/.exec(link)?.[1];
	if (path === undefined) return link;
	// Site, country, language and section come before what the app calls the path.
	return path.replace(/^\/+/, "").split("/").slice(4).join("/");
}

function isWebAddress(address: string): boolean {
	return /^http/i.test(address);
}

function toSiteAddress(path: string): string {
	return `${env.WEB_SITE_URL.replace(/\/$/, "")}/${path.replace(/^\//, "")}`;
}

/** By its host: any address can hold the brand's one somewhere in its text. */
function isOwnSite(address: string): boolean {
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
