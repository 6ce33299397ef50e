import { pathOf } from "../../catalogue/addresses";
import {
	categories,
	isAccessory,
	womenswear,
} from "../../catalogue/categories";
import { familyOf } from "../../catalogue/colors";
import { mainFibre } from "../../catalogue/fibres";
import type { Language } from "../../catalogue/languages";
import type { Product } from "../../catalogue/Product";
import { picturesOf } from "../../catalogue/pictures";
import { type Prices, pricesIn, sellingPriceOf } from "../../catalogue/prices";
import { colorsOf, products, seasonOf } from "../../catalogue/products";
import type { Attributes } from "./filters";
import { wordsOf } from "./words";

/** A product as an index keeps it. */
export interface Entry {
	hit: ReturnType<typeof hitOf>;
	attributes: Attributes;
	/** The words that it is found by; those that say most about it come first. */
	words: string[][];
	price: number;
}

/** All products that are sold online, in the order that the shop recommends. */
export function entriesOf(country: string, language: Language): Entry[] {
	return recommended.map((product) => {
		const prices = pricesIn(country, product.article);
		return {
			hit: hitOf(product, prices, language),
			attributes: attributesOf(product, prices, language),
			words: wordsAbout(product, language),
			price: sellingPriceOf(prices),
		};
	});
}

/** Something from each category in turn, and further colours after all first ones. */
const recommended = products
	.filter(({ isSoldOnline }) => isSoldOnline)
	.map((product) => ({ product, place: placeOf(product) }))
	.sort((a, b) => a.place - b.place)
	.map(({ product }) => product);

function placeOf({ category, article, colorName }: Product): number {
	const color = article.colors.indexOf(colorName);
	const row = category.articles.indexOf(article);
	return (color * 100 + row) * 100 + categories.indexOf(category);
}

function hitOf(product: Product, prices: Prices, language: Language) {
	const { code, article, color } = product;
	const { main } = picturesOf(product);
	return {
		objectID: code,
		title: article.title[language],
		description: article.description[language],
		name: article.name,
		color: color.name[language],
		season: seasonOf(article),
		link: pathOf(product, language),
		inSale: article.sale !== undefined,
		salePercentageValue: String(article.sale ?? ""),
		newArrival: Boolean(article.isNew),
		bestseller: Boolean(article.isBestSeller),
		specialPrice: article.specialPrice !== undefined,
		lookBook: Boolean(article.isInLookbook),
		image_index: main,
		image_listing: [`1|thumbnail|${main}`],
		variantSwatches: colorsOf(product).map((other) => [
			other.code,
			picturesOf(other).cloth,
		]),
		currency: prices.currencyIso,
		price: prices.basePrice,
		salesPrice: prices.salesPrice ?? 0,
		breakdownPrice: prices.specialPrice ?? 0,
	};
}

function attributesOf(
	{ article, category, color, sizes }: Product,
	prices: Prices,
	language: Language,
): Attributes {
	const line = article.isPlus ? "curvy" : "regular";
	return {
		category: [category.name[language]],
		colorFilter: [familyOf(color)[language]],
		material: [mainFibre(article.composition)[language]],
		size: sizes.filter(({ stock }) => stock > 0).map(({ label }) => label),
		inSales: [String(article.sale !== undefined)],
		rangePriceFilter: [sellingPriceOf(prices)],
		size_type: [isAccessory(category) ? "NONE" : line],
		"categories.id": [womenswear.code, category.code],
	};
}

function wordsAbout(product: Product, language: Language): string[][] {
	const { code, article, category, color } = product;
	return [
		`${article.title[language]} ${article.name} ${code} ${article.synonyms?.[language] ?? ""}`,
		`${category.name[language]} ${category.synonyms[language]}`,
		`${color.name[language]} ${familyOf(color)[language]}`,
		mainFibre(article.composition)[language],
	].map(wordsOf);
}
