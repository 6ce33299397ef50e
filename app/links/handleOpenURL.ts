import context from "ambientbox";
import { utils } from "vendora";
import { isRepeated } from "./isRepeated";
import UniversalController from "./UniversalController";

/** The app's own addresses: what follows is one of its paths. */
const SCHEME = "calvory://";
const WEB_ADDRESS = /^https?:\/\//i;
/** What tells which campaign a link belongs to. */
const CAMPAIGN = /^(?:itm|utm)_/;
/** Where the app looks up what it has for a page of the web site. */
const WEB_PATH = "universal/";
const RETRY_MS = 100;

/**
 * Opens an address that came from outside: from the phone, a message, the search or a
 * page inside a page. It can come at any time. A link that comes while the app starts is
 * kept for the first route, and of several the last one.
 */
export function handleOpenURL(address: string): void {
	setTimeout(() => {
		if (context.app?.isReady()) open(String(address).trim());
		else setTimeout(() => handleOpenURL(address), RETRY_MS);
	});
}

/** A web address can stand behind the app's own scheme, too. */
function open(address: string): void {
	if (isRepeated(address)) return;
	const isOwn = address.startsWith(SCHEME);
	const link = isOwn ? address.slice(SCHEME.length) : address;
	const url = WEB_ADDRESS.test(link) ? utils.parseUrl(link) : undefined;
	if (isOwn && !WEB_ADDRESS.test(link)) openPath(link);
	else if (url && isOfBrand(url)) openPage(url);
	else if (url) utils.openOnSystemBrowser(link);
}

/** A page of the web site, for which the app may have one of its own. */
function openPage({ pathname, search, searchParams, hash }: URL): void {
	const campaign = [...searchParams].filter(([key]) => CAMPAIGN.test(key));
	context.cache.set("analyticsCustomCampaign", Object.fromEntries(campaign));
	const path = pathname.replace(/^\/+|\/+$/g, "");
	openPath(`${WEB_PATH}${path}${search}${hash}`);
}

/** One that this version doesn't know takes the place of nothing. */
function openPath(path: string): void {
	const { cache, page } = context;
	if (!page.hasRoute(path)) return;
	if (!path.startsWith(WEB_PATH)) UniversalController.callOff();
	if (cache.get("initialized")) page.navigate(path, { trigger: true });
	else cache.set(utils.WAITING_PATH, path);
}

/** Each country can have a host of its own. */
function isOfBrand({ hostname }: URL): boolean {
	const { DOMAIN_SITE: domain } = env;
	return hostname === domain || hostname.endsWith(`.${domain}`);
}
