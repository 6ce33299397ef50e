import CoreModel from "../core/records/CoreModel";

export interface CategoryAttributes {
	code?: string;
	name?: string;
	/** The code of the category above. */
	supercategories?: string | number;
	/** Whether only customers of the curvy size range see it. */
	curvy?: boolean;
	/** The number of wishes in it, where the wishlist shows it. */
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
