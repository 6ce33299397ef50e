import { categories } from "./categories";
import type { Product } from "./Product";
import { products } from "./products";

/**
 * What is sold online, in the order in which the shop shows it: something from each
 * category in turn, and further colours after all first ones.
 */
export const recommended = products
	.filter(({ isSoldOnline }) => isSoldOnline)
	.map((product) => ({ product, place: placeOf(product) }))
	.sort((a, b) => a.place - b.place)
	.map(({ product }) => product);

function placeOf({ category, article, colorName }: Product): number {
	const color = article.colors.indexOf(colorName);
	const row = category.articles.indexOf(article);
	return (color * 100 + row) * 100 + categories.indexOf(category);
}
