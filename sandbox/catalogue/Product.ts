import type { Article } from "./Article";
import type { Category } from "./categories";
import type { Color, ColorName } from "./colors";

/** One colour of an article, which is what the shop sells. */
export interface Product {
	/** 13 digits; the first ten are the article's. */
	code: string;
	parentCode: string;
	article: Article;
	category: Category;
	color: Color;
	colorName: ColorName;
	sizes: Size[];
	isSoldOnline: boolean;
}

export interface Size {
	/** 14 digits: the product's code and the size's place. */
	sku: string;
	label: string;
	/** How many the shop has at first. */
	stock: number;
}
