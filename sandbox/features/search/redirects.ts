import { wordsOf } from "./words";

const WEB_SITE = "https://www.calvory.example";

/** What people look for that is no product, and its page on the brand's web site. */
const pages = [
	{
		path: "/carta-regalo/acquista",
		queries: ["gift card", "carta regalo", "buono regalo", "tarjeta regalo"],
		countries: ["it"],
	},
	{
		path: "/store-locator",
		queries: ["stores", "shops", "negozi", "negozio", "tiendas", "tienda"],
	},
];

/** The rules hold in the app alone, which names itself among the contexts. */
const CONTEXT = "app-b2c";

export function redirectsFor(
	query: string,
	country: string,
	contexts: string[],
): { redirect: string }[] {
	if (!contexts.includes(CONTEXT)) return [];
	const asked = wordsOf(query).join(" ");
	return pages
		.filter(({ queries }) => queries.includes(asked))
		.filter(({ countries }) => countries?.includes(country) ?? true)
		.map(({ path }) => ({ redirect: WEB_SITE + path }));
}
