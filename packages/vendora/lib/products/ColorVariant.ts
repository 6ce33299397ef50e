import { FirebaseModel } from "tidewire";
import { getLanguage } from "../core/country/languages";

interface ColorVariantAttributes {
	/** The code of the product in this colour. */
	code?: string;
	/** The name of the colour by language. */
	color?: Record<string, string>;
	/** The address of a picture of the cloth. */
	url?: string;
	channel?: string;
}

/** One colour of an article. */
export default class ColorVariant extends FirebaseModel<ColorVariantAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	getImageUrl(): string {
		return this.get("url") ?? "";
	}

	override toString(): string {
		return this.get("color")?.[getLanguage()] ?? "";
	}
}
