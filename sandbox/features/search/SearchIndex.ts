import type { Entry } from "./entries";
import { countsOf, statisticsOf } from "./facets";
import { type Filter, parseFilters, parseNumericFilters } from "./filters";
import { isSame, mistakesIn, wordsOf } from "./words";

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

	/** By relevance, or by price from the lowest or from the highest. */
	search(query: Query, order?: "asc" | "desc") {
		const { page = 0, hitsPerPage = 20, facets = [] } = query;
		const wanted = [facets].flat();
		const found = this.#find(wordsOf(query.query ?? ""), filterOf(query));
		if (order === "asc") found.sort((a, b) => a.price - b.price);
		if (order === "desc") found.sort((a, b) => b.price - a.price);

		const attributes = found.map((entry) => entry.attributes);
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

	/** Forgives mistyped words, then forgets the last ones, until something is found. */
	#find(words: string[], filter: Filter): Entry[] {
		const entries = this.entries.filter(({ attributes }) => filter(attributes));
		for (let count = words.length; count > 0; count--)
			for (const mayBeMistyped of [false, true]) {
				const found = closest(entries, words.slice(0, count), mayBeMistyped);
				if (found.length > 0) return found;
			}
		return words.length > 0 ? [] : entries;
	}
}

function filterOf({ filters, numericFilters }: Query): Filter {
	const all = [
		...(filters ? [parseFilters(filters)] : []),
		...(numericFilters ? [parseNumericFilters(numericFilters)] : []),
	];
	return (attributes) => all.every((filter) => filter(attributes));
}

function closest(
	entries: Entry[],
	words: string[],
	mayBeMistyped: boolean,
): Entry[] {
	return entries
		.map((entry) => ({
			entry,
			distance: words
				.map((word) => distanceOf(word, entry, mayBeMistyped))
				.reduce((sum, distance) => sum + distance, 0),
		}))
		.filter(({ distance }) => distance < Number.POSITIVE_INFINITY)
		.sort((a, b) => a.distance - b.distance)
		.map(({ entry }) => entry);
}

/** Words further down the entry are further away, and mistyped ones still more. */
function distanceOf(
	word: string,
	{ words }: Entry,
	mayBeMistyped: boolean,
): number {
	const distances = words.flatMap((line, depth) =>
		line.map((other) => {
			if (isSame(word, other)) return depth;
			const mistakes = mayBeMistyped ? mistakesIn(word, other) : undefined;
			return mistakes === undefined
				? Number.POSITIVE_INFINITY
				: depth + mistakes * words.length;
		}),
	);
	return Math.min(...distances);
}
