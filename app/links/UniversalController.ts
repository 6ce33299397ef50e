import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { Continuation } from "routeworks";
import { utils } from "vendora";
import { readCategoryPath } from "./readCategoryPath";
import { findAppPath, isForBrowser, normalize } from "./webPaths";

interface LinkOptions {
	/** A path of the web site, or a web address; it may have a query of its own. */
	path?: string;
	queryString?: string | null;
}

type Callback = () => void;

const WEB_ADDRESS = /^https?:\/\//i;
const STORE = /^\/store\/(\d+)$/;
const PRODUCT = /^\/p-(\d{13})-.+-.+/;

/** The link that is being looked up, with its query, and what uncovers the app. */
let pending: { link: string; uncover: Callback } | undefined;

/**
 * Leads from pages of the web site to those of the app. What the app has no page for
 * opens in a browser, so that every link leads somewhere.
 */
export default class UniversalController {
	/** The step of "universal/*path". */
	static openUniversalLinkMiddleware(
		{ params: [path, queryString] }: Context,
		options: LinkOptions | Continuation,
		next: Continuation = () => {},
	): void {
		const isStep = typeof options === "function";
		// The first page of the site has an empty path.
		const link = { path: path || "/", queryString, ...(!isStep && options) };
		UniversalController.openUniversalLink(link, isStep ? options : next);
	}

	/** By default the link of the route. Calls back once it has led somewhere. */
	static openUniversalLink(
		options: LinkOptions | Callback = {},
		done: Callback = () => {},
	): void {
		if (typeof options === "function") {
			UniversalController.openUniversalLink({}, options);
			return;
		}
		const { address, path, query } = readLink(options);
		const link = path + query;
		if (!address || link === pending?.link) {
			done();
			return;
		}
		if (WEB_ADDRESS.test(address)) {
			leaveApp(address, query);
			done();
			return;
		}
		const controller = UniversalController;
		controller.callOff();
		const lookup = { link, uncover: () => {} };
		pending = lookup;
		/** Opens nothing when a later link has taken its place. */
		const finish = (open?: Callback) => {
			if (lookup === pending) {
				controller.callOff();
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
		const { collections, loadingScreen } = context;
		const { categories, stores } = collections;
		loadingScreen?.show();
		lookup.uncover = () => loadingScreen?.hide();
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
					else leaveApp(address, query);
				}),
			);
		});
	}

	/** Another link wins over the one that is still being looked up. */
	static callOff(): void {
		pending?.uncover();
		pending = undefined;
	}

	static openOnSystemBrowser(path: string, query?: string): boolean {
		if (!isForBrowser(path)) return false;
		leaveApp(path, query);
		return true;
	}

	/** Only a path that this version of the app knows. */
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

	/** Whether the editors have written a page for the path. */
	static openBannersPage(
		path: string,
		_query: string | undefined,
		found: (isFound: boolean) => void,
	): void {
		create("Banners", [], { path }).fetch({
			// A page of the same path that is left breaks off its own request.
			network: `link:${path}`,
			success: () => found(true),
			error: () => found(false),
		});
	}
}

/** A link has a query of its own, if any: not the one of the route on the screen. */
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
	context.page.navigate(path, { trigger: true });
}

/**
 * Whoever comes back from the browser stands on a tab. Its path takes the place of the
 * link's, which would open once more with the next start.
 */
function leaveApp(address: string, query?: string): void {
	utils.openOnSystemBrowser(address, query);
	const { page, tabs } = context;
	const tab = tabs.getActiveTabName();
	if (tab) page.navigate(tab, { replace: true });
	else load("home");
}
