import type { Article } from "./Article";
import type { Category } from "./categories";
import type { Color, ColorName } from "./colors";

/** One colour of an article. The shop sells each colour as a product of its own. */
export interface Product {
	/** 13 digits. The first ten are the same for all colours of the article. */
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
	/** 14 digits: the product's code, and the place of the size in the list. */
	sku: string;
	label: string;
	/** How many pieces the shop has when the sandbox starts. */
	stock: number;
}
