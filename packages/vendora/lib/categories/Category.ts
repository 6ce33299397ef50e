import CoreModel from "../core/records/CoreModel";

export interface CategoryAttributes {
	code?: string;
	name?: string;
	/** The code of the category above. */
	supercategories?: string | number;
	/** Whether it is for those alone who shop in the curvy size range. */
	curvy?: boolean;
	/** How many wishes there are of it, where the wishlist shows it. */
	count?: number;
}

export default class Category extends CoreModel<CategoryAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	isRootCategory(): boolean {
		return (this.get("supercategories") ?? "") === "";
	}

	isCurvy(): boolean {
		return Boolean(this.get("curvy"));
	}

	isNormal(): boolean {
		return !this.isCurvy();
	}

	override toString(): string {
		return this.get("name") ?? "";
	}
}
