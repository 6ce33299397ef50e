import { categories } from "./categories";
import type { Product } from "./Product";
import { products } from "./products";

/**
 * All products that are sold online, in the order in which the shop shows them: one product
 * of each category in turn. Other colours of an article come after the first colour of all
 * articles, and gift cards come last.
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
