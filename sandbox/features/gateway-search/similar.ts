import type { Product } from "../../catalogue/Product";
import { recommended } from "../../catalogue/recommended";

const MAX_PRODUCTS = 12;

/** Other articles of the same category. Those with the most similar price come first. */
export function similarTo({ article, category }: Product): Product[] {
	const distanceOf = ({ article: other }: Product) =>
		Math.abs(other.price - article.price);
	return recommended
		.filter(
			(other) =>
				other.category === category &&
				other.article !== article &&
				other.article.isPlus === article.isPlus &&
				other.article.colors[0] === other.colorName,
		)
		.sort((a, b) => distanceOf(a) - distanceOf(b))
		.slice(0, MAX_PRODUCTS);
}
