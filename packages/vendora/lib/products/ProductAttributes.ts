import type { ImageAttributes } from "./Image";

/** A text in each language. */
type Texts = Record<string, string>;

export interface ProductAttributes {
	code?: string;
	/** The size that was chosen, or that the product was found by. */
	sku?: string;
	/** The article's, which all its colours share. */
	parentCode?: string;
	name?: string;
	title?: string;
	/** The path of its page on the web site. */
	url?: string;
	/** "b2c" for what is sold online. */
	channel?: string;
	categories?: { code: string }[];
	images?: ImageAttributes[];
	summary?: Texts;
	color?: Texts;
	/** Markup, like the next four. */
	description?: Texts;
	composition?: Texts;
	care?: Texts;
	modelFitting?: Texts;
	sizeFitting?: Texts;
	comfortable?: "fitted" | "straight" | "soft_loose";
	curvy?: boolean;
	seasonCode?: string;
	season?: string;
	isLookBook?: boolean;
	bestSeller?: boolean;
	isNewArrival?: boolean;
	newArrival?: boolean;
	isSpecialPrice?: boolean;
	specialPrice?: unknown;
	salePercentageValue?: string;
	/** The index and the query that found it. */
	algoliaIndexUsed?: string | null;
	algoliaQueryID?: string | null;
}

/** A field with texts by language. */
export type TextField =
	| ("summary" | "color" | "description" | "composition" | "care")
	| ("modelFitting" | "sizeFitting");
