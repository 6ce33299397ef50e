/*
 * Turns products, prices and stock levels into the plain records that the product tree is built
 * from. The functions return new objects, and they normalise optional fields on the way: a missing
 * flag becomes false and a missing sale becomes an empty string, so readers find the same keys on
 * each product.
 */
import { pathOf } from "../../catalogue/addresses";
import type { Language } from "../../catalogue/languages";
import type { Product } from "../../catalogue/Product";
import { imagesOf, picturesOf } from "../../catalogue/pictures";
import { pricesIn } from "../../catalogue/prices";
import { seasonOf } from "../../catalogue/products";
import { textsOf } from "../../catalogue/texts";

export function productRecord(product: Product, language: Language) {
	const { code, parentCode, article, category, sizes } = product;
	return {
		code,
		parentCode,
		name: article.name,
		title: article.name,
		url: pathOf(product, language),
		channel: channelOf(product),
		categories: [{ code: category.code }],
		...textsOf(product),
		images: imagesOf(product),
		sizeVariants: sizes.map(({ sku, label }) => ({ sku, size: label })),
		comfortable: article.fit,
		curvy: Boolean(article.isPlus),
		seasonCode: seasonOf(article),
		isNewArrival: Boolean(article.isNew),
		isLookBook: Boolean(article.isInLookbook),
		bestSeller: Boolean(article.isBestSeller),
		isSpecialPrice: article.specialPrice !== undefined,
		salePercentageValue: String(article.sale ?? ""),
	};
}

/** One colour in the list of all colours of an article. */
export function colorRecord(product: Product) {
	return {
		code: product.code,
		channel: channelOf(product),
		color: product.color.name,
		url: picturesOf(product).cloth,
	};
}

/**
 * Needs the country because the prices depend on it, while the sale fields come from the article
 * alone. A sale of 30 gives "30" and no sale gives "". Only undefined means no special price, so a
 * special price of 0 still counts as one.
 */
export function priceRecord({ article }: Product, country: string) {
	return {
		...pricesIn(country, article),
		isSpecialPrice: article.specialPrice !== undefined,
		salePercentageValue: String(article.sale ?? ""),
	};
}

export function stockRecord(sku: string, stockLevel: number) {
	// Zero and negative levels both count as sold out: 1 gives "inStock", 0 gives "outOfStock".
	const stockLevelStatus = stockLevel > 0 ? "inStock" : "outOfStock";
	return { sku, stockLevel, stockLevelStatus };
}

export function channelOf({ isSoldOnline }: Product): string {
	return isSoldOnline ? "b2c" : "";
}
