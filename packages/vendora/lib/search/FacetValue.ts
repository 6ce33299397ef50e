import CoreModel from "../core/records/CoreModel";

export interface FacetValueAttributes {
	label: string;
	value: string;
	/** The number of products with this value. */
	count?: number;
	selected?: boolean;
}

/** A value by which results can be filtered, such as a colour. */
export default class FacetValue extends CoreModel<FacetValueAttributes> {
	override get idAttribute(): string {
		return "value";
	}

	override defaults(): Partial<FacetValueAttributes> {
		return { selected: false };
	}

	override toString(): string {
		return this.get("label") ?? "";
	}
}
