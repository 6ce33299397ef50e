import { l } from "../core/country/localizations";
import type { Attributes } from "../core/records/CoreModel";
import type { FilterValue } from "./Algolia";
import Facet, { type PriceRange } from "./Facet";
import type FacetValue from "./FacetValue";
import type FacetValues from "./FacetValues";
import { findPriceSteps } from "./priceSteps";

export interface FacetRecord {
	name: string;
	/**
	 * The number of products with each value. For prices: the lowest and highest price, and
	 * the selected range.
	 */
	values?: Record<string, number>;
}

interface SetOptions {
	silent?: boolean;
}

const TYPES = new Map([
	["rangePriceFilter", "price"],
	["material", "lookup"],
	["category", "lookup"],
	["colorFilter", "lookup"],
	["inSales", "boolean"],
	["size", "size"],
]);

/**
 * A facet of the hosted search. The service counts the products with each value; for prices
 * it names the lowest and the highest. The selected range of prices is kept in `valueLow`
 * and `valueHigh`. The values of a price facet are steps between its two ends, so views can
 * show it like any other facet.
 */
export default class AlgoliaFacet extends Facet {
	static readonly FACET_TYPE_MULTIPLE = "multiple";
	static readonly FACET_TYPE_HIDDEN = "hidden";

	static override getTypeFromName(name: string): string {
		return TYPES.get(name) ?? AlgoliaFacet.FACET_TYPE_HIDDEN;
	}

	static getFacetLabel(name: string): string {
		switch (name) {
			case "category":
				return l("ALGOLIA_FACET->CATEGORY");
			case "colorFilter":
				return l("ALGOLIA_FACET->COLOR");
			case "material":
				return l("ALGOLIA_FACET->MATERIAL");
			case "size":
				return l("ALGOLIA_FACET->SIZE");
			default:
				return name;
		}
	}

	override get idAttribute(): string {
		return "name";
	}

	override getType(): string {
		return AlgoliaFacet.getTypeFromName(String(this.id));
	}

	isPrice(): boolean {
		return this.getType() === Facet.FACET_TYPE_PRICE;
	}

	/** Whether the selection excludes any products. */
	isNarrowed(): boolean {
		const {
			min = Number.NaN,
			max = Number.NaN,
			valueLow = Number.NaN,
			valueHigh = Number.NaN,
		} = this.attributes;
		if (this.isPrice()) return valueLow > min || valueHigh < max;
		return this.facetValues.getSelectedValues().length > 0;
	}

	override getSelectedValues(): FacetValue[] | PriceRange[] {
		if (!this.isPrice()) return this.facetValues.getSelectedValues();
		const { valueLow = Number.NaN, valueHigh = Number.NaN } = this.attributes;
		const isSet = (valueLow && valueHigh) || this.isNarrowed();
		return isSet ? [[valueLow, valueHigh]] : [];
	}

	/** Selects the values with these ids. For prices it takes the range, in a list or in a record. */
	setSelectValues(
		selection: FilterValue[] | { valueLow: number; valueHigh: number },
		options: SetOptions = {},
	): void {
		if (!this.isPrice()) {
			this.setSelectedValues(selection, options);
			return;
		}
		const range = Array.isArray(selection)
			? selection[0]
			: [selection.valueLow, selection.valueHigh];
		const [valueLow = 0, valueHigh = valueLow] = [range ?? 0]
			.flat()
			.map(Number);
		this.set({ valueLow, valueHigh }, { silent: true });
		this.setValues(toSteps(this.attributes));
		if (options.silent) return;
		this.facetValues.trigger("change", this.facetValues);
		this.trigger("change:selected", this);
	}

	override clearSelection(options: SetOptions = {}): void {
		const { min = Number.NaN, max = Number.NaN } = this.attributes;
		this.setSelectValues(this.isPrice() ? [[min, max]] : [], options);
	}

	override getFilter(): FilterValue[] {
		const isBoolean = this.getType() === Facet.FACET_TYPE_BOOLEAN;
		const filter = super.getFilter();
		return isBoolean && filter.length > 0 ? ["true"] : filter;
	}

	override onSelectedChange(value: FacetValue | FacetValues): void {
		if (this.isPrice()) {
			const valueLow = Number(this.facetValues.getSelectedMin());
			const valueHigh = Number(this.facetValues.getSelectedMax());
			this.set({ valueLow, valueHigh }, { silent: true });
		}
		super.onSelectedChange(value);
	}

	override parse({ name, values = {} }: FacetRecord): Attributes {
		this.onInit();
		const type = AlgoliaFacet.getTypeFromName(name);
		if (type !== Facet.FACET_TYPE_PRICE) {
			const counts = Object.entries(values);
			this.setValues(
				counts.map(([value, count]) => ({ label: value, value, count })),
			);
			return { name, type };
		}
		const range = toRange(values);
		this.setValues(toSteps(range));
		return { name, type, values, ...range };
	}

	override toString(): string {
		return AlgoliaFacet.getFacetLabel(String(this.id));
	}
}

/** When no range is selected, the range covers all prices. */
function toRange({ valueLow, valueHigh, ...values }: Record<string, number>) {
	const min = Math.floor(values.min ?? valueLow ?? 0);
	const max = Math.ceil(values.max ?? valueHigh ?? 0);
	return { min, max, valueLow: valueLow || min, valueHigh: valueHigh || max };
}

function toSteps({ min, max, valueLow, valueHigh }: Attributes) {
	const steps = findPriceSteps(min, max, [valueLow, valueHigh]);
	return steps.map((price) => ({
		label: String(price),
		value: String(price),
		selected: price >= valueLow && price <= valueHigh,
	}));
}
