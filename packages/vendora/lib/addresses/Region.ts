import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface RegionAttributes extends ChoiceAttributes {
	/** What an address keeps, such as "MI". */
	code?: string;
}

/** A province or a state, from which an address is put together. */
export default class Region extends Choice<RegionAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	override toSearchString(): string {
		return this.toString();
	}
}
