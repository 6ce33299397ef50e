import Choice, { type ChoiceAttributes } from "../core/records/Choice";

export interface RegionAttributes extends ChoiceAttributes {
	/** What an address keeps, such as "MI". */
	code?: string;
}

/** An entry of the lists from which an address is put together. */
export default class Region extends Choice<RegionAttributes> {
	override get idAttribute(): string {
		return "code";
	}
}
