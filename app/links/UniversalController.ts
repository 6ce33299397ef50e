import context from "ambientbox";
import { create } from "classbin";
import { type Optional, utils } from "vendora";
import { clearTabOf } from "./clearTabOf";
import { readCategoryPath } from "./readCategoryPath";
import { takeSite } from "./sites";
import { findAppPath, isForBrowser, normalize } from "./webPaths";

interface LinkOptions {
	/** A path of the web site, or a web address. Both can have a query. */
	path?: string;
	queryString?: string | null;
	/** The web site that the path belongs to, such as that of a country. By default the main one. */
	site?: string;
}

type Callback = () => void;

const STORE = /^\/store\/(\d+)$/;
const PRODUCT = /^\/p-(\d{13})-.+-.+/;

/** The link that is being looked up. `uncover` removes the waiting screen. */
let pending: { link: string; site?: string; uncover: Callback } | undefined;

/**
 * Opens the app's page for a link to the web site. If there is no such page, the link opens in
 * a browser, so that every link leads somewhere.
 */
export default class UniversalController {
	/** The step of "universal/*path". */
	static openUniversalLinkMiddleware = utils.createStep<LinkOptions>(
		({ params: [path, queryString] }, options, next) => {
			// The first page of the site has an empty path.
			const link = { path: path || "/", queryString, site: takeSite() };
			UniversalController.openUniversalLink({ ...link, ...options }, next);
		},
	);

	/** Without options, opens the link of the route. Calls back when a page has opened. */
	static openUniversalLink(...args: Optional<LinkOptions, Callback>): void {
		const [options = {}, done] = utils.readOptional(args);
		const { address, path, query } = readLink(options);
		const link = path + query;
		if (!address || link === pending?.link) {
			done();
			return;
		}
		if (utils.isWebAddress(address)) {
			leaveApp(address, query);
			done();
			return;
		}
		const controller = UniversalController;
		controller.cancel();
		const lookup = { link, site: options.site, uncover: () => {} };
		pending = lookup;
		/** Opens nothing when a later link has taken the place of this one. */
		const finish = (open?: Callback) => {
			if (lookup === pending) {
				controller.cancel();
				open?.();
			}
			done();
		};
		const isKnown =
			controller.openOnSystemBrowser(path, query) ||
			controller.openRoute(path) ||
			controller.openProductPage(path) ||
			controller.openSearchPage(path, query);
		if (isKnown) {
			finish();
			return;
		}
		const { categories, stores } = context.collections;
		lookup.uncover = utils.cover();
		utils.whenFetched(STORE.test(path) ? stores : categories, () => {
			const isOvertaken = lookup !== pending;
			if (
				isOvertaken ||
				controller.openCategoryPage(path) ||
				controller.openStorePage(path)
			) {
				finish();
				return;
			}
			controller.openBannersPage(path, query, (isFound) =>
				finish(() => {
					if (isFound) load(`pages${path}`);
					else leaveApp(toAddress(address, options.site), query);
				}),
			);
		});
	}

	/** Forgets the link that is being looked up, because another one has come. */
	static cancel(): void {
		pending?.uncover();
		pending = undefined;
	}

	static openOnSystemBrowser(path: string, query?: string): boolean {
		if (!isForBrowser(path)) return false;
		leaveApp(toAddress(path, pending?.site), query);
		return true;
	}

	/** Opens only a path that this version of the app knows. */
	static openRoute(path: string): boolean {
		const appPath = findAppPath(path);
		if (!appPath || !context.page.hasRoute(appPath)) return false;
		load(appPath);
		return true;
	}

	static openProductPage(path: string): boolean {
		const [, code] = PRODUCT.exec(path) ?? [];
		if (code) load(`/products/${code}`);
		return code !== undefined;
	}

	static openSearchPage(path: string, query = ""): boolean {
		if (!/^\/search/i.test(path)) return false;
		const values = new URLSearchParams(query.replace(/#.*/, ""));
		const text = values.get("text");
		const filters = values.get("filters");
		if (!text) return false;
		const search = `/search/${encodeURIComponent(text)}`;
		load(filters ? `${search}?filters=${encodeFilters(filters)}` : search);
		return true;
	}

	static openCategoryPage(path: string): boolean {
		const { category: address, filters } = readCategoryPath(path);
		const category = context.collections.categories?.getCategoryByUrl(address);
		if (!category) return false;
		const page = `/categories/${category.id}`;
		load(filters ? `${page}?filters=${filters}` : page);
		return true;
	}

	static openStorePage(path: string): boolean {
		const [, code] = STORE.exec(path) ?? [];
		const store = context.collections.stores?.find(
			(candidate) => candidate.get("code") === code,
		);
		if (code && store) load(`/store/${store.id}`);
		return Boolean(code && store);
	}

	/** Asks whether the editors have written a page for the path. */
	static openBannersPage(
		path: string,
		_query: string | undefined,
		found: (isFound: boolean) => void,
	): void {
		create("Banners", [], { path }).fetch({
			// The request has a name of its own. Otherwise a page of the same path that closes would cancel
			// it.
			network: `link:${path}`,
			success: () => found(true),
			error: () => found(false),
		});
	}
}

/** Without a path in the options, the path and the query come from the route. */
function readLink({ path, queryString }: LinkOptions) {
	const [routePath, routeQuery] = path === undefined ? context.params : [];
	const link = path ?? routePath ?? "";
	const [address = ""] = link.split("?", 1);
	const own = link.slice(address.length + 1);
	return {
		address,
		path: normalize(address.replace(/#.*/, "")),
		query: queryString || own || routeQuery || "",
	};
}

/** Values are encoded, and ":" stays between them. */
function encodeFilters(filters: string): string {
	return filters.split(":").map(encodeURIComponent).join(":");
}

function load(path: string): void {
	clearTabOf(path);
	context.page.navigate(path, { trigger: true });
}

/** Without a site the path stays as it is, and belongs to the main site. */
function toAddress(path: string, site?: string): string {
	return site ? `${site}/${path.replace(/^\//, "")}` : path;
}

/**
 * Opens a browser, and shows a tab behind it. The tab's path replaces the path of the link.
 * Otherwise the link would open again at the next start.
 */
function leaveApp(address: string, query?: string): void {
	utils.openOnSystemBrowser(address, query);
	const { page, tabs } = context;
	const tab = tabs.getActiveTabName();
	if (tab) page.navigate(tab, { replace: true });
	else load("home");
}
