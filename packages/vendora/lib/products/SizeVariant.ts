import { getUniqueSizeAbbreviationForCurrentLanguage } from "../core/helpers/size";
import CoreModel from "../core/records/CoreModel";
import { readText } from "../core/records/readText";

export interface SizeVariantAttributes {
	sku: string;
	/** The size as the shop writes it. */
	size?: string;
}

/** One size of a product. */
export default class SizeVariant extends CoreModel<SizeVariantAttributes> {
	override get idAttribute(): string {
		return "sku";
	}

	/** The label of the size in the customer's language. */
	getLocalSize(): string {
		const size = readText(this.get("size"));
		return getUniqueSizeAbbreviationForCurrentLanguage(size);
	}

	override toString(): string {
		return this.getLocalSize();
	}
}
