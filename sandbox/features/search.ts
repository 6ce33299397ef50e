/*
 * Answers product searches and event reports under "/1". The index name in a search request is
 * split into country, language and sort order, which pick a SearchIndex; its result is then joined
 * with the redirects for the typed text. The indexes sit in a map that the whole module shares,
 * while events are only checked and acknowledged.
 */
import { randomUUID } from "node:crypto";
import { isLanguage, type Language } from "../catalogue/languages";
import type { Database } from "../database/database";
import { Failure } from "../http/failure";
import { Service } from "../http/service";
import type { Sandbox } from "../sandbox";
import { countries } from "./country-settings/countries";
import { hasSalesPrices } from "./country-settings/sales";
import { entriesOf } from "./search/entries";
import { checkEvent, type Event } from "./search/events";
import { redirectsFor } from "./search/redirects";
import { type Query, SearchIndex } from "./search/SearchIndex";

interface Request extends Query {
	indexName: string;
	ruleContexts?: string[];
	clickAnalytics?: boolean;
}

/** "prod_qz_it_it" is sorted by relevance, "prod_qz_it_it_price-asc" by price. */
const INDEX_NAME =
	/^(?:prod|uat)_qz_([a-z]{2})_([a-z]{2})(?:_price-(asc|desc))?$/;

/** The hosted search service, with the endpoints that its official client calls. */
export default function search({ database, services }: Sandbox): void {
	const service = new Service("/1");
	service.on("POST /indexes/*/queries", ({ body }) => ({
		results: (body.requests as Request[]).map((request) =>
			answer(request, database),
		),
	}));
	service.on("POST /events", ({ body }) => {
		// The first incomplete event throws, so the later ones aren't checked and the 200 is never
		// sent.
		for (const event of body.events as Event[]) checkEvent(event);
		return { status: 200, message: "OK" };
	});
	services.push(service);
}

/** The indexes that were used so far. Each is built at its first search. */
const indexes = new Map<string, SearchIndex>();

function indexOf(
	country: string,
	language: Language,
	isInSales: boolean,
): SearchIndex {
	// The sales flag belongs in the key because it decides the price of each entry. When a
	// country's sales start or end, the next search uses another index instead of outdated prices.
	const key = `${country}_${language}_${isInSales}`;
	const index =
		indexes.get(key) ??
		new SearchIndex(entriesOf(country, language, isInSales));
	indexes.set(key, index);
	return index;
}

function answer(request: Request, database: Database) {
	const { indexName, query = "", ruleContexts = [], clickAnalytics } = request;
	// "prod_qz_it_it_price-asc" gives "it", "it" and "asc". Without the price suffix `order` is
	// undefined, which keeps the sort by relevance. A name that doesn't match leaves the country
	// empty and the language undefined.
	const [, country = "", language, order] = INDEX_NAME.exec(indexName) ?? [];
	if (!countries.includes(country) || !isLanguage(language))
		throw new Failure(404, {
			message: `Index ${indexName} does not exist`,
			status: 404,
		});
	return {
		...indexOf(country, language, hasSalesPrices(database, country)).search(
			request,
			order as "asc" | "desc",
		),
		query,
		index: indexName,
		userData: redirectsFor(query, country, ruleContexts),
		...(clickAnalytics && { queryID: randomUUID().replaceAll("-", "") }),
	};
}
