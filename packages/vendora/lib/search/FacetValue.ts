import CoreModel from "../core/records/CoreModel";

export interface FacetValueAttributes {
	label: string;
	value: string;
	/** How many products have it. */
	count?: number;
	selected?: boolean;
}

/** Something that results can be narrowed to, such as a colour. */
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
