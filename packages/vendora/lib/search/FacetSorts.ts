import CoreCollection from "../core/records/CoreCollection";
import FacetSort from "./FacetSort";

/** The sort orders of results, of which at most one is selected. */
export default class FacetSorts extends CoreCollection<FacetSort> {
	override initialize(): void {
		this.on("change:selected", (picked: FacetSort) => {
			if (!picked.isSelected()) return;
			for (const sort of this.models)
				if (sort !== picked) sort.set({ selected: false });
		});
	}

	override get model() {
		return FacetSort;
	}

	getSelectedSort(): FacetSort | undefined {
		return this.models.find((sort) => sort.isSelected());
	}
}
