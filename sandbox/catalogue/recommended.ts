import { categories } from "./categories";
import type { Product } from "./Product";
import { products } from "./products";

/**
 * What is sold online, in the order in which the shop shows it: something from each
 * category in turn, further colours after all first ones, and gift cards last.
 */
export const recommended = products
	.filter(({ isSoldOnline }) => isSoldOnline)
	.map((product) => ({ product, place: placeOf(product) }))
	.sort((a, b) => a.place - b.place)
	.map(({ product }) => product);

function placeOf({ category, article, colorName }: Product): number {
	const color = article.colors.indexOf(colorName);
	const row = category.articles.indexOf(article);
	const place = (color * 100 + row) * 100 + categories.indexOf(category);
	return category.isOutsideMenu ? Number.POSITIVE_INFINITY : place;
}
