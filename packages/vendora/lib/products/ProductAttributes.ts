import type { ImageAttributes } from "./Image";

/** A text in each language. */
type Texts = Record<string, string>;

export interface ProductAttributes {
	code?: string;
	/** The chosen size, or the size on the label by which the product was found. */
	sku?: string;
	/** The code of the article, which is the same for all its colours. */
	parentCode?: string;
	name?: string;
	title?: string;
	/** The path of the product's page on the web site. */
	url?: string;
	/** "b2c" for a product that is sold online. */
	channel?: string;
	categories?: { code: string }[];
	images?: ImageAttributes[];
	summary?: Texts;
	color?: Texts;
	/** Markup, like the next four texts. */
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
	/** The index and the query of the search that found the product. */
	algoliaIndexUsed?: string | null;
	algoliaQueryID?: string | null;
}

/** A field with texts by language. */
export type TextField =
	| ("summary" | "color" | "description" | "composition" | "care")
	| ("modelFitting" | "sizeFitting");
