import type { FabricName } from "../garments/cloth/fabrics";
import type { PrintName } from "../garments/cloth/prints";
import type { Cut } from "../garments/cuts";
import type { ColorName } from "./colors";
import type { Composition } from "./fibres";
import type { Texts } from "./languages";
import type { Measures } from "./measures";

export type Fit = "fitted" | "straight" | "soft_loose";

/** A garment or an accessory, in all its colours. */
export interface Article {
	/** Four digits that no other article has. */
	number: string;
	/** The name of the model, which is an Italian town. */
	name: string;
	title: Texts;
	description: Texts;
	/** Other words with which customers search for the article. */
	synonyms?: Texts;

	cut: Cut;
	fabric: FabricName;
	print?: PrintName;
	colors: ColorName[];
	composition: Composition;
	lining?: Composition;
	/** Texts for articles that aren't made of cloth. */
	notes?: { composition: Texts; care: Texts };
	fit?: Fit;
	measures: Measures;

	/** In euros, before any reduction. */
	price: number;
	/** A lower price for some time, also outside the sales. */
	specialPrice?: number;
	/** The discount in the sales, in per cent. */
	sale?: number;

	/** The only country where the article is sold. */
	onlyIn?: string;
	season?: "summer" | "winter" | "capsule";
	isPlus?: boolean;
	isNew?: boolean;
	isBestSeller?: boolean;
	isInLookbook?: boolean;

	/** Colours that are sold out everywhere. */
	soldOut?: ColorName[];
	/** Colours with one size left. */
	lastSize?: ColorName[];
	/** Colours that are sold in stores only. */
	storesOnly?: ColorName[];
	/** Colours without a picture yet. */
	notPictured?: ColorName[];
}
