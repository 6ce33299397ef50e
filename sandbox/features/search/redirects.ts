import { wordsOf } from "./words";

const WEB_SITE = "https://www.calvory.example";

/** Searches for something else than products, with the page of the web site that has it. */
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

/** Only the app gets these redirects. It sends this word among its contexts. */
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
