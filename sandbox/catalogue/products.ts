import { createRandom } from "../garments/cloth/random";
import type { Article } from "./Article";
import { type Category, categories, isAccessory } from "./categories";
import { type ColorName, colorOf } from "./colors";
import type { Product, Size } from "./Product";
import { sizesOf } from "./sizes";

/** Every colour of every article. */
export const products: Product[] = categories.flatMap((category) =>
	category.articles.flatMap((article) =>
		article.colors.map((color) => productOf(category, article, color)),
	),
);

const byCode = new Map(products.map((product) => [product.code, product]));

const bySku = new Map(
	products.flatMap((product) =>
		product.sizes.map((size) => [size.sku, { product, size }]),
	),
);

export function findProduct(code: string): Product | undefined {
	return byCode.get(code);
}

export function findSize(
	sku: string,
): { product: Product; size: Size } | undefined {
	return bySku.get(sku);
}

/** Finds a product that another file of the sandbox needs. Throws when there is none. */
export function productNamed(name: string, color: ColorName): Product {
	const product = products.find(
		({ article, colorName }) => article.name === name && colorName === color,
	);
	if (!product) throw new Error(`There is no ${name} in ${color}`);
	return product;
}

/** Finds a size by its label, in the same way. */
export function skuNamed(
	name: string,
	color: ColorName,
	label: string,
): string {
	const { sizes } = productNamed(name, color);
	const size = sizes.find((size) => size.label === label);
	if (!size) throw new Error(`There is no ${name} in size ${label}`);
	return size.sku;
}

/** The products in all colours of the article, this one included. */
export function colorsOf({ parentCode }: Product): Product[] {
	return products.filter((product) => product.parentCode === parentCode);
}

function productOf(
	category: Category,
	article: Article,
	colorName: ColorName,
): Product {
	const line = isAccessory(category) ? "0" : article.isPlus ? "8" : "6";
	const parentCode = `${line}${category.family}${article.number}${seasonOf(article)}`;
	const color = colorOf(colorName);
	const code = parentCode + color.number;
	return {
		code,
		parentCode,
		article,
		category,
		color,
		colorName,
		sizes: stocked(code, article, colorName, sizesOf(article, category.sizes)),
		isSoldOnline: !article.storesOnly?.includes(colorName),
	};
}

export function isSoldIn(country: string, { article }: Product): boolean {
	return article.onlyIn === undefined || article.onlyIn === country;
}

/** The number of the season's collection, or "000" for articles that are always sold. */
export function seasonOf({ season }: Article): string {
	const seasons = {
		summer: "261",
		winter: "262",
		capsule: "605",
		always: "000",
	};
	return seasons[season ?? "always"];
}

/**
 * Invents how many pieces of each size there are online. It is the same at every start. Some
 * sizes are sold out, but not those of articles with one size.
 */
function stocked(
	code: string,
	article: Article,
	color: ColorName,
	labels: string[],
): Size[] {
	const random = createRandom(code);
	const least = labels.length > 1 ? -2 : 1;
	const levels = labels.map(() => Math.max(0, Math.round(random(least, 12))));
	const last = Math.floor(labels.length / 2);
	const { soldOut = [], storesOnly = [] } = article;
	const isGone = [...soldOut, ...storesOnly].includes(color);
	return labels.map((label, index) => {
		const sku = `${code}${index + 1}`;
		if (isGone) return { sku, label, stock: 0 };
		if (article.lastSize?.includes(color))
			return { sku, label, stock: index === last ? 1 : 0 };
		return { sku, label, stock: levels[index] ?? 0 };
	});
}
