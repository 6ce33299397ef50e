/*
 * Answers product searches and requests for similar products. A search reads the text, order and
 * filters from one query, finds entries by their words, keeps what the country sells in the
 * category, narrows that by the filters, then sorts and cuts out a page. The word lists are built
 * once at start, while the state of the sales is read from the database for each search, so a
 * change takes effect with the next one.
 */
import { plusSelections, womenswear } from "../catalogue/categories";
import {
	type Language,
	languages,
	type Texts,
	toLanguage,
} from "../catalogue/languages";
import { listProductOf } from "../catalogue/listProduct";
import type { Product } from "../catalogue/Product";
import { pricesIn, sellingPriceOf } from "../catalogue/prices";
import { findProduct, isSoldIn } from "../catalogue/products";
import { recommended } from "../catalogue/recommended";
import { BASE } from "../gateway/paths";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";
import { hasSalesPrices } from "./country-settings/sales";
import { parseQuery } from "./gateway-search/query";
import { narrow } from "./gateway-search/results";
import { similarTo } from "./gateway-search/similar";
import { searchWordsOf } from "./search/entries";
import { type Findable, find } from "./search/finding";

interface Entry extends Findable {
	product: Product;
}

/** For each language, all products that are sold online, with the words that find them. */
const entries = Object.fromEntries(
	languages.map((language) => [
		language,
		recommended.map((product): Entry => {
			return { product, words: searchWordsOf(product, language) };
		}),
	]),
) as Record<Language, Entry[]>;

/**
 * These are the codes outside the sales. During the sales, sortsIn adds "-sale" to the two price
 * codes.
 */
const sorts: Record<"topRated" | "price-asc" | "price-desc", Texts> = {
	topRated: {
		en: "Our recommendations",
		it: "Consigliati da noi",
		es: "Recomendado por nosotros",
	},
	"price-asc": {
		en: "Price (from lowest)",
		it: "Prezzo (dal più basso)",
		es: "Precio (más bajo)",
	},
	"price-desc": {
		en: "Price (from highest)",
		it: "Prezzo (dal più alto)",
		es: "Precio (más alto)",
	},
};

/** The back end's own search, for categories and links. */
export default function gatewaySearch({ database, gateway }: Sandbox): void {
	gateway.on(`GET ${BASE}/products/search`, ({ query }, params) => {
		const country = params.country.toLowerCase();
		const language = toLanguage(query.lang);
		const isInSales = hasSalesPrices(database, country);
		const { text, sort, chosen } = parseQuery(query.query ?? query.text);

		// Country and category come before the filters, so narrow gets only products that
		// customers can find here.
		const found = find(entries[language], text)
			.map(({ product }) => product)
			.filter(
				(product) =>
					isSoldIn(country, product) && isIn(product, query.categoryCode),
			);
		const { products, facets } = narrow(found, chosen, {
			country,
			language,
			isInSales,
		});
		const priceOf = ({ article }: Product) =>
			sellingPriceOf(pricesIn(country, article), isInSales);
		// The prefix covers both price-asc and price-asc-sale. topRated matches neither test and
		// leaves the products in the order that narrow returned.
		if (sort.startsWith("price-asc"))
			products.sort((a, b) => priceOf(a) - priceOf(b));
		if (sort.startsWith("price-desc"))
			products.sort((a, b) => priceOf(b) - priceOf(a));

		// Pages count from 0: page 2 of size 20 starts at 40 and holds the products 40 to 59. Past
		// the end the slice is empty, while totalResults still counts all pages.
		const size = Number(query.pageSize ?? 20);
		const start = Number(query.currentPage ?? 0) * size;
		return {
			products: products
				.slice(start, start + size)
				.map((product) => listProductOf(product, country, language)),
			pagination: { totalResults: products.length },
			facets,
			sorts: sortsIn(language, isInSales, sort),
		};
	});

	gateway.on(
		`GET ${BASE}/products/:code/similar`,
		({ query }, { country, code }) => {
			const product = findProduct(code);
			if (!product)
				throw new Refusal(404, {
					type: "UnknownIdentifierError",
					reason: "notFound",
					message: `There is no product ${code}`,
					subject: "code",
				});
			const language = toLanguage(query.lang);
			return {
				products: similarTo(product).map((other) =>
					listProductOf(other, country.toLowerCase(), language),
				),
			};
		},
	);
}

/**
 * Without a code, or with that of womenswear, products of all categories are in.
 */
function isIn({ article, category }: Product, code = womenswear.code): boolean {
	// A plus selection isn't the category of a product, so it is looked up first and asked about
	// the article. Only plus articles can be in it.
	const selection = plusSelections.find((selection) => selection.code === code);
	if (selection) return Boolean(article.isPlus) && selection.has(article);
	return code === womenswear.code || code === category.code;
}

function sortsIn(language: Language, isInSales: boolean, chosen: string) {
	return Object.entries(sorts).map(([name, texts]) => {
		const isByPrice = name !== "topRated";
		// In the sales price-asc becomes price-asc-sale, while topRated keeps its code.
		const code = isInSales && isByPrice ? `${name}-sale` : name;
		return { code, name: texts[language], selected: code === chosen };
	});
}
