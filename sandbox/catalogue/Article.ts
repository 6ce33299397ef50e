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
	/** An Italian town. */
	name: string;
	title: Texts;
	description: Texts;
	/** What else people call it when they search. */
	synonyms?: Texts;

	cut: Cut;
	fabric: FabricName;
	print?: PrintName;
	colors: ColorName[];
	composition: Composition;
	lining?: Composition;
	/** What is told of things that aren't made of cloth. */
	notes?: { composition: Texts; care: Texts };
	fit?: Fit;
	measures: Measures;

	/** In euros, before any reduction. */
	price: number;
	/** A lower price for a while, whether or not there are sales. */
	specialPrice?: number;
	/** Per cent off in the sales. */
	sale?: number;

	/** The only country where it's sold. */
	onlyIn?: string;
	season?: "summer" | "winter" | "capsule";
	isPlus?: boolean;
	isNew?: boolean;
	isBestSeller?: boolean;
	isInLookbook?: boolean;

	/** Colours that are sold out everywhere, or have one size left, or are sold in stores only. */
	soldOut?: ColorName[];
	lastSize?: ColorName[];
	storesOnly?: ColorName[];
	/** Colours that nobody has taken a picture of yet. */
	notPictured?: ColorName[];
}
