import context from "ambientbox";

/** Pages of the web site that the app has one of its own for, whatever the country. */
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

/** The form in which paths of the web site are compared. */
export function normalize(path: string): string {
	return `/${path.replace(/^\/+|\/+$/g, "").toLowerCase()}`;
}

/** The app path of a page; the country's own table goes before the common one. */
export function findAppPath(path: string): string | undefined {
	const routes = context.countrySettings.getUniversalLinksForDomain("route");
	// Whoever keeps the table may have left one half of a line out.
	const own = routes.findLast(
		(entry) => entry.path && entry.route && normalize(entry.path) === path,
	);
	if (own) return own.route.replace(/^\//, "");
	return Object.hasOwn(PATHS, path) ? PATHS[path] : undefined;
}

/** Whether nothing but a browser will do. */
export function isForBrowser(path: string): boolean {
	const { countrySettings } = context;
	const own = countrySettings.getUniversalLinksForDomain("system");
	return ["/login/pw/change", ...own.map(normalize)].includes(path);
}
