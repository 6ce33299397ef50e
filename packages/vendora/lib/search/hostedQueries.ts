import context from "ambientbox";
import { getCountryCode } from "../core/country/countries";
import { getLanguage } from "../core/country/languages";
import type { Filters } from "./Algolia";
import AlgoliaFacet from "./AlgoliaFacet";
import type { SearchQuery } from "./client/SearchClient";

export type NumericFilters = NonNullable<
	NonNullable<SearchQuery["params"]>["numericFilters"]
>;

/** The values of a search in the hosted service. */
interface HostedSearch {
	query: string;
	/** "price_asc", "price_desc", or any other text for the most relevant first. */
	sort: string;
	/** The filters that the customer selected, and those that always apply. */
	filters: Filters;
	fixedFilters: Filters;
	numericFilters: NumericFilters;
	analyticsTags: string[];
	ruleContexts: string[];
	/** From 0. */
	page: number;
	pageSize: number;
	facets: string[];
}

/**
 * Makes the query for the products, and one for each facet whose counts mustn't depend on
 * its own selection. A further page needs only the first query.
 */
export function createQueries(
	search: HostedSearch,
	isFurtherPage: boolean,
): SearchQuery[] {
	const { query, filters, fixedFilters, numericFilters } = search;
	const { algolia } = context;
	const indexName = findIndex(search.sort);
	const all = { ...filters, ...fixedFilters };
	const expression = algolia.filterBuilder(all);
	const main = {
		page: search.page,
		hitsPerPage: search.pageSize,
		facets: search.facets,
		analyticsTags: search.analyticsTags,
		ruleContexts: search.ruleContexts,
		clickAnalytics: true,
		...(expression && { filters: expression }),
		...(numericFilters.length > 0 && {
			numericFilters: algolia.numericFilterBuilder(numericFilters),
		}),
	};
	const separate = Object.keys(all)
		.filter((name) => !(name in fixedFilters) && isCountedAlone(name))
		.map((name) => {
			const { [name]: _own, ...others } = all;
			return {
				hitsPerPage: 0,
				facets: [name],
				filters: algolia.filterBuilder(others),
			};
		});
	return [main, ...(isFurtherPage ? [] : separate)].map((params) => ({
		indexName,
		query,
		params,
	}));
}

function isCountedAlone(name: string): boolean {
	const type = AlgoliaFacet.getTypeFromName(name);
	return (
		type === AlgoliaFacet.FACET_TYPE_PRICE ||
		type === AlgoliaFacet.FACET_TYPE_MULTIPLE
	);
}

/** Each sort order, country and language has its own index. */
function findIndex(sort: string): string {
	const names = new Map([
		["price_asc", env.ALGOLIA_PRICE_ASC_INDEX],
		["price_desc", env.ALGOLIA_PRICE_DESC_INDEX],
	]);
	return (names.get(sort) ?? env.ALGOLIA_RELEVANCE_INDEX)
		.replace(env.ALGOLIA_COUNTRY_CODE_TAG, getCountryCode() ?? "")
		.replace(env.ALGOLIA_LANGUAGE_TAG, getLanguage());
}
