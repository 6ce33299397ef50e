import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface RegionAttributes extends ChoiceAttributes {
	/** An address holds this code, such as "MI". */
	code?: string;
}

/** A province or a state. */
export default class Region extends Choice<RegionAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	override toSearchString(): string {
		return this.toString();
	}
}
