import { search } from "paneworks";
import CoreCollection from "../core/records/CoreCollection";
import FacetValue from "./FacetValue";

interface SetOptions {
	silent?: boolean;
}

/** The values of a facet, in the order of the service. Prices can be selected as a range. */
export default class FacetValues extends CoreCollection<FacetValue> {
	override get model() {
		return FacetValue;
	}

	getSelectedValues(): FacetValue[] {
		return this.models.filter((value) => value.get("selected"));
	}

	/** Selects the values with these ids, and deselects all others. */
	setSelectedValues(ids: unknown, options?: SetOptions): this {
		const wanted = new Set(Array.isArray(ids) ? ids.map(String) : []);
		for (const value of this.models)
			value.set({ selected: wanted.has(String(value.id)) }, options);
		return this;
	}

	/** The values that contain every word of a text. */
	search(text: string): FacetValue[] {
		return this.models.filter((value) =>
			search.words(text, value.toSearchString()),
		);
	}

	getMinIndex(): number {
		return this.length > 0 ? 0 : -1;
	}

	getMin(): number {
		return Math.min(...this.models.map(toWholeNumber));
	}

	getMaxIndex(): number {
		return this.length - 1;
	}

	getMax(): number {
		return Math.max(...this.models.map(toWholeNumber));
	}

	getSelectedMinIndex(): number {
		const [first] = this.getSelectedValues();
		return first ? this.indexOf(first) : this.getMinIndex();
	}

	getSelectedMin(): string | number {
		return this.getSelectedValues()[0]?.get("value") ?? this.getMin();
	}

	getSelectedMaxIndex(): number {
		const last = this.getSelectedValues().at(-1);
		return last ? this.indexOf(last) : this.getMaxIndex();
	}

	getSelectedMax(): string | number {
		return this.getSelectedValues().at(-1)?.get("value") ?? this.getMax();
	}

	/** Selects all values from one number to the other, and raises each event once. */
	selectRange(low: number, high: number): void {
		if (typeof low !== "number" || typeof high !== "number")
			throw new Error("selectRange: params type != number");
		for (const value of this.models) {
			const number = toWholeNumber(value);
			const selected = number >= low && number <= high;
			value.set({ selected }, { silent: true });
		}
		this.trigger("change:selected", this);
		this.trigger("change", this);
	}
}

function toWholeNumber(value: FacetValue): number {
	return Number.parseInt(value.get("value") ?? "", 10);
}
