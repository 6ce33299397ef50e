import type { Filters } from "./Algolia";
import AlgoliaFacet from "./AlgoliaFacet";

type Counts = Record<string, number>;

/** The part of a result that describes its facets. */
export interface FacetedResult {
	facets?: Record<string, Counts>;
	facets_stats?: Record<string, Counts>;
}

/**
 * Joins the facets of all results. Each result after the first one counts one facet without
 * its own selection, so its counts replace those of the first. Selected values without hits
 * stay, and count 0.
 */
export function collectFacets(
	results: FacetedResult[],
	picked: Filters,
): Record<string, Counts> {
	const counts = merge(results.map(({ facets }) => facets));
	const prices = merge(results.map(({ facets_stats }) => facets_stats));
	for (const [name, values] of Object.entries(picked)) {
		const [range] = values;
		if (isPrice(name) && Array.isArray(range)) {
			const [valueLow, valueHigh] = range;
			counts[name] = { ...prices[name], valueLow, valueHigh };
			continue;
		}
		const found = counts[name] ?? {};
		const missing = values.map(String).filter((value) => !(value in found));
		const none = missing.map((value) => [value, 0]);
		counts[name] = { ...found, ...Object.fromEntries(none) };
	}
	for (const [name, statistics] of Object.entries(prices))
		if (isPrice(name) && !(name in picked)) counts[name] = statistics;
	return counts;
}

function merge(records: (Record<string, Counts> | undefined)[]) {
	return Object.assign({}, ...records) as Record<string, Counts>;
}

function isPrice(name: string): boolean {
	return AlgoliaFacet.getTypeFromName(name) === AlgoliaFacet.FACET_TYPE_PRICE;
}
