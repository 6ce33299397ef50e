import type { Filters } from "./Algolia";
import AlgoliaFacet, { type FacetRecord } from "./AlgoliaFacet";
import Facets from "./Facets";

type Counts = Record<string, Record<string, number>>;

/** The facets of the hosted search. */
export default class AlgoliaFacets extends Facets {
	override get model(): typeof AlgoliaFacet {
		return AlgoliaFacet;
	}

	/** `set` calls this again with the records that the first call returned. They stay as they are. */
	override parse(answer: Counts | { facets: Counts } | FacetRecord[]) {
		super.parse(answer);
		if (Array.isArray(answer)) return answer;
		const counts = "facets" in answer ? answer.facets : answer;
		return Object.entries(counts).map(([name, values]) => ({ name, values }));
	}

	override setFilters(filters: Filters, options: { silent?: boolean } = {}) {
		for (const facet of this.models as AlgoliaFacet[]) {
			const selection = filters[facet.id];
			if (selection) facet.setSelectValues(selection, options);
			else facet.clearSelection(options);
		}
		return this;
	}

	/** Also removes the price range. Otherwise the next search would keep to the prices of this list. */
	override clearFilters(): void {
		super.clearFilters();
		for (const facet of this.models as AlgoliaFacet[])
			if (facet.isPrice())
				facet.set(
					{ valueLow: undefined, valueHigh: undefined },
					{ silent: true },
				);
	}

	/** Leaves out the facets without a selection. */
	override getFilters(): Filters {
		const filters = (this.models as AlgoliaFacet[])
			.filter((facet) => facet.getType() !== AlgoliaFacet.FACET_TYPE_HIDDEN)
			.map((facet) => [facet.id, facet.getFilter()] as const)
			.filter(([, filter]) => filter.length > 0);
		return Object.fromEntries(filters);
	}
}
