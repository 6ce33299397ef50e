import CoreCollection from "../core/records/CoreCollection";
import type { Filters } from "./Algolia";
import Facet from "./Facet";
import FacetValue from "./FacetValue";

/** The facets of a list, the most important one first. */
export default class Facets extends CoreCollection<Facet> {
	override get model(): typeof Facet {
		return Facet;
	}

	override comparator(facet: Facet): number {
		return -(facet.get("priority") ?? 0);
	}

	/** Selects these values, and deselects all others. */
	setFilters(
		filters: Filters | Filters[],
		options?: { silent?: boolean },
	): this {
		const wanted: Filters = Object.assign({}, ...[filters].flat());
		for (const facet of this.models)
			facet.setSelectedValues(wanted[facet.id], options);
		return this;
	}

	/**
	 * The selection: one record for each facet. The hosted search gives a single record of all
	 * facets with a selection.
	 */
	getFilters(): Filters | Filters[] {
		return this.map((facet) => ({ [facet.id]: facet.getFilter() }));
	}

	/** For example "Colore:Rosso:Blu,Taglia:42". */
	getAnalyticsFilters(): string {
		return this.models
			.map((facet) => {
				const values = [...facet.getSelectedValues()]
					.filter((value) => value instanceof FacetValue)
					.map((value) => value.get("label"));
				return values.length > 0
					? [facet.get("name"), ...values].join(":")
					: "";
			})
			.filter(Boolean)
			.join();
	}

	clearFilters(): void {
		for (const facet of this.models) facet.clearSelection();
	}

	override toString(): string {
		return this.models.join();
	}
}
