/*
 * Runs a search over a fixed list of entries: filters them by their attributes, finds those with
 * the typed words, sorts them and cuts out one page. The counts and statistics cover everything
 * that was found, not only that page.
 */
import type { Entry } from "./entries";
import { countsOf, statisticsOf } from "./facets";
import { type Filter, parseFilters, parseNumericFilters } from "./filters";
import { find } from "./finding";

export interface Query {
	query?: string;
	page?: number;
	hitsPerPage?: number;
	filters?: string;
	numericFilters?: Parameters<typeof parseNumericFilters>[0];
	facets?: string | string[];
}

/** The products as the customers of one country see them, in one language. */
export class SearchIndex {
	constructor(private readonly entries: Entry[]) {}

	/** Sorts by relevance, or by price if there is an `order`. */
	search(query: Query, order?: "asc" | "desc") {
		const { page = 0, hitsPerPage = 20, facets = [] } = query;
		const wanted = [facets].flat();
		const filter = filterOf(query);
		const left = this.entries.filter(({ attributes }) => filter(attributes));
		const found = find(left, query.query ?? "");
		// `find` returns a new list, so sorting in place leaves the entries in their own order for
		// the next search. The sort is stable: equal prices stay sorted by relevance.
		if (order === "asc") found.sort((a, b) => a.price - b.price);
		if (order === "desc") found.sort((a, b) => b.price - a.price);

		const attributes = found.map((entry) => entry.attributes);
		// Pages count from 0, so page 1 with 20 hits takes the items 20 to 39. A page after the
		// last one is empty.
		const hits = found.slice(page * hitsPerPage, (page + 1) * hitsPerPage);
		return {
			hits: hits.map(({ hit }) => hit),
			nbHits: found.length,
			page,
			nbPages: hitsPerPage > 0 ? Math.ceil(found.length / hitsPerPage) : 0,
			hitsPerPage,
			facets: countsOf(attributes, wanted),
			facets_stats: statisticsOf(attributes, wanted),
		};
	}
}

function filterOf({ filters, numericFilters }: Query): Filter {
	const all = [
		...(filters ? [parseFilters(filters)] : []),
		...(numericFilters ? [parseNumericFilters(numericFilters)] : []),
	];
	// Without filters the list is empty, and `every` lets each product pass.
	return (attributes) => all.every((filter) => filter(attributes));
}
