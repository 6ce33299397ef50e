import CoreModel, { type Attributes } from "../core/records/CoreModel";

export interface RegionAttributes extends Attributes {
	/** What an address keeps, such as "MI". */
	code?: string;
	name?: string;
	description?: string;
}

/** An entry of the lists from which an address is put together. */
export default class Region extends CoreModel<RegionAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	override toString(): string {
		return this.get("name") ?? this.get("description") ?? super.toString();
	}

	override toSearchString(): string {
		return this.toString();
	}
}
