import { getUniqueSizeAbbreviationForCurrentLanguage } from "../core/helpers/size";
import CoreModel from "../core/records/CoreModel";

export interface SizeVariantAttributes {
	sku: string;
	/** As the shop's data write it. */
	size?: string;
}

/** One of the sizes that a product comes in. */
export default class SizeVariant extends CoreModel<SizeVariantAttributes> {
	override get idAttribute(): string {
		return "sku";
	}

	/** As customers read it in their language. */
	getLocalSize(): string {
		return getUniqueSizeAbbreviationForCurrentLanguage(this.get("size") ?? "");
	}

	override toString(): string {
		return this.getLocalSize();
	}
}
