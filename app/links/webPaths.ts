import context from "ambientbox";

/** The app's paths for pages of the web site that every country has. */
const PATHS: Record<string, string> = {
	"/": "home",
	"/home": "home",
	"/home-curvy": "home",
	"/cart": "cart",
	"/wishlist": "wishlist",
	"/login": "login",
	"/register": "register",
	"/passwordreset": "forgotten-password",
	"/store-locator": "store-locator",
	"/fidelity-card/fidelity": "fidelitycard",
	"/my-account": "my-account",
	"/my-account/profile": "my-account",
	"/my-account/orders": "my-account",
	"/my-account/addresses": "my-account",
	"/my-account/payments": "my-account",
	"/my-account/fidelity": "fidelitycard",
	"/saldi": "pages/navigation-sales/saldi",
	"/saldi-curvy": "pages/navigation-curvy-sales/saldi",
	"/legal/terms-conditions": "pages/legal/terms-conditions",
	"/carta-regalo/acquista": "giftcard/buy",
	"/carta-regalo/verifica-saldo": "giftcard/check",
};

/** Writes a path of the web site as the tables here do, so that it can be compared. */
export function normalize(path: string): string {
	return `/${path.replace(/^\/+|\/+$/g, "").toLowerCase()}`;
}

/** Finds the app's path for a page of the web site, in the country's table and then in the common one. */
export function findAppPath(path: string): string | undefined {
	const routes = context.countrySettings.getUniversalLinksForDomain("route");
	// In the country's table, an entry can lack its path or its route.
	const own = routes.findLast(
		(entry) => entry.path && entry.route && normalize(entry.path) === path,
	);
	if (own) return own.route.replace(/^\//, "");
	return Object.hasOwn(PATHS, path) ? PATHS[path] : undefined;
}

/** Whether a page always opens in a browser. */
export function isForBrowser(path: string): boolean {
	const { countrySettings } = context;
	const own = countrySettings.getUniversalLinksForDomain("system");
	return ["/login/pw/change", ...own.map(normalize)].includes(path);
}
