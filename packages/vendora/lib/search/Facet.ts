import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import type { FilterValue } from "./Algolia";
import type FacetValue from "./FacetValue";
import type { FacetValueAttributes } from "./FacetValue";
import FacetValues from "./FacetValues";

interface FacetAttributes {
	code: string | null;
	name?: string;
	type?: string;
	/** Facets with a higher number come first. */
	priority: number;
	category: boolean;
	multiSelect: boolean;
	visible: boolean;
	/** For prices: the lowest and highest price, and the selected range. */
	min?: number;
	max?: number;
	valueLow?: number;
	valueHigh?: number;
}

export type PriceRange = [low: number, high: number];

/** A value as the back end sends it. The name is used when the code or the label is missing. */
interface ValueRecord {
	code?: string;
	name?: string;
	label?: string;
	count?: number;
	selected?: boolean;
}

const TYPES = new Map([
	["rangePriceFilter", "price"],
	["saleRangePriceFilter", "price"],
	["sizeFilter", "size"],
	["inSales", "boolean"],
]);

/** A property by which products can be filtered, such as the colour, with its selected values. */
export default class Facet extends CoreModel<FacetAttributes> {
	static readonly FACET_TYPE_LOOKUP = "lookup";
	static readonly FACET_TYPE_PRICE = "price";
	static readonly FACET_TYPE_SIZE = "size";
	static readonly FACET_TYPE_BOOLEAN = "boolean";

	static getTypeFromName(code: string): string {
		return TYPES.get(code) ?? Facet.FACET_TYPE_LOOKUP;
	}

	declare facetValues: FacetValues;

	override get idAttribute(): string {
		return "code";
	}

	override defaults(): FacetAttributes {
		return {
			code: null,
			priority: 0,
			category: false,
			multiSelect: true,
			visible: true,
		};
	}

	override onInit(): void {
		this.initializeValues();
	}

	initializeValues(): void {
		if (this.facetValues) return;
		this.facetValues = new FacetValues();
		this.listenTo(this.facetValues, "change:selected", (value) =>
			this.onSelectedChange(value),
		);
	}

	getType(): string {
		return Facet.getTypeFromName(String(this.id));
	}

	/**
	 * Whether the filters show it. Most facets are shown by their name alone, so one without a name
	 * is hidden.
	 */
	isShown(): boolean {
		const isEmpty = this.facetValues.length === 0;
		if (isEmpty || this.get("visible") === false) return false;
		const type = this.getType();
		if (type === Facet.FACET_TYPE_LOOKUP) return this.toString() !== "";
		return type === Facet.FACET_TYPE_PRICE || type === Facet.FACET_TYPE_SIZE;
	}

	getValues(): FacetValues {
		return this.facetValues;
	}

	/** Values that are in the list already keep those attributes that the new records don't have. */
	setValues(values: FacetValueAttributes[]): this {
		this.facetValues.set(values);
		return this;
	}

	/**
	 * For prices, the first selected value is only the lower end of the first step, and is
	 * left out.
	 */
	getSelectedValues(): FacetValue[] | PriceRange[] {
		const values = this.facetValues.getSelectedValues();
		const isRange = this.getType() === Facet.FACET_TYPE_PRICE;
		return isRange && values.length > 1 ? values.slice(1) : values;
	}

	setSelectedValues(ids: unknown, options?: { silent?: boolean }): this {
		this.facetValues.setSelectedValues(ids, options);
		return this;
	}

	clearSelection(options?: { silent?: boolean }): void {
		this.setSelectedValues([], options);
	}

	/** The selection in the form that a search needs. */
	getFilter(): FilterValue[] {
		return this.getSelectedValues().map((value) =>
			Array.isArray(value) ? value : value.id,
		);
	}

	/** Raises "change:selected" with the value that was selected or deselected. */
	onSelectedChange(value: FacetValue | FacetValues): void {
		this.trigger("change:selected", value);
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		super.parse(answer, options);
		const { name, code = name, ...record } = answer;
		const type = Facet.getTypeFromName(code);
		const isSize = type === Facet.FACET_TYPE_SIZE;
		const { priority, category, multiSelect, visible } = record;
		const values = readRecords<ValueRecord>(record.values)
			.filter(({ code, name }) => code ?? name)
			.map(({ code, name = code, label = name, count, selected }) => ({
				label: isSize ? String(label) : capitalize(String(label)),
				value: String(code ?? name),
				count,
				selected,
			}));
		const isPrice = type === Facet.FACET_TYPE_PRICE;
		this.setValues(isPrice ? toBounds(values) : values);
		return { type, name, code, priority, category, multiSelect, visible };
	}

	override toString(): string {
		return this.get("name") ?? "";
	}
}

/**
 * The back end names each step of prices by its upper end. The lower end of a selected step
 * is selected, too.
 */
function toBounds(steps: FacetValueAttributes[]): FacetValueAttributes[] {
	const lowest = { label: "0", value: "0", count: 0, selected: false };
	const bounds = [lowest, ...steps];
	return bounds.map((bound, index) => ({
		...bound,
		selected: Boolean(bound.selected || bounds[index + 1]?.selected),
	}));
}

/** The back end writes labels in capitals. Only sizes, such as "XL", keep them. */
function capitalize(label: string): string {
	return label.charAt(0).toUpperCase() + label.slice(1).toLowerCase();
}
