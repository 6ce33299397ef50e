/*
 * Describes one sort order as a record that is identified by its `code`; a missing `selected`
 * counts as not selected.
 */
import CoreModel from "../core/records/CoreModel";

export interface FacetSortAttributes {
	code: string;
	name: string;
	selected?: boolean;
}

/** A sort order of results. */
export default class FacetSort extends CoreModel<FacetSortAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	isSelected(): boolean {
		return Boolean(this.get("selected"));
	}

	override toString(): string {
		return this.get("name") ?? "";
	}
}
