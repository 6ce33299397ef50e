import context from "ambientbox";
import { utils } from "vendora";
import { clearTabOf } from "./clearTabOf";
import { isRepeated } from "./isRepeated";
import { isOfShop, keepSite } from "./sites";
import UniversalController from "./UniversalController";

/** The scheme of the app's own addresses. A path of the app follows it. */
const SCHEME = "calvory://";
/** The parameters that name the campaign of a link. */
const CAMPAIGN = /^(?:itm|utm)_/;
/** The route that finds the app's page for a page of the web site. */
const WEB_PATH = "universal/";
const RETRY_MS = 100;

/**
 * Opens an address that came from the phone, a message or the search. It can come at any
 * time: the last one that comes while the app starts is kept, and opened as its first route.
 */
export function handleOpenURL(address: string): void {
	setTimeout(() => {
		if (context.app?.isReady()) open(String(address).trim());
		else setTimeout(() => handleOpenURL(address), RETRY_MS);
	});
}

/** The app's scheme can also be followed by a whole web address. */
function open(address: string): void {
	if (isRepeated(address)) return;
	const isOwn = address.startsWith(SCHEME);
	const link = isOwn ? address.slice(SCHEME.length) : address;
	const url = utils.isWebAddress(link) ? utils.parseUrl(link) : undefined;
	if (isOwn && !utils.isWebAddress(link)) openPath(link);
	else if (url && isOfShop(url)) openPage(url);
	else if (url) utils.openOnSystemBrowser(link);
}

/** Opens the app's page for a page of the web site. */
function openPage(url: URL): void {
	const { pathname, search, searchParams, hash } = url;
	const campaign = [...searchParams].filter(([key]) => CAMPAIGN.test(key));
	context.cache.set("analyticsCustomCampaign", Object.fromEntries(campaign));
	const path = pathname.replace(/^\/+|\/+$/g, "");
	keepSite(url);
	openPath(`${WEB_PATH}${path}${search}${hash}`);
}

/** Ignores a path that this version doesn't know. */
function openPath(path: string): void {
	const { cache, page } = context;
	if (!page.hasRoute(path)) return;
	if (!path.startsWith(WEB_PATH)) UniversalController.cancel();
	if (!cache.get("initialized")) {
		cache.set(utils.WAITING_PATH, path);
		return;
	}
	clearTabOf(path);
	page.navigate(path, { trigger: true });
}
