/*
 * Turns the recommended products that are sold in a country into the entries of a search index. An
 * entry holds its product in three forms: the hit that the client receives, the attributes that
 * filters and facets read, and the words that a typed text is compared with. The selling price is
 * worked out once and goes into both the entry and its attributes.
 */
import { pathOf } from "../../catalogue/addresses";
import { isAccessory, womenswear } from "../../catalogue/categories";
import { familyOf } from "../../catalogue/colors";
import { mainFibre } from "../../catalogue/fibres";
import type { Language } from "../../catalogue/languages";
import type { Product } from "../../catalogue/Product";
import { picturesOf } from "../../catalogue/pictures";
import { type Prices, pricesIn, sellingPriceOf } from "../../catalogue/prices";
import { colorsOf, isSoldIn, seasonOf } from "../../catalogue/products";
import { recommended } from "../../catalogue/recommended";
import type { Attributes } from "./filters";
import type { Findable } from "./finding";
import { wordsOf } from "./words";

/** A product in a search index. */
export interface Entry extends Findable {
	hit: ReturnType<typeof hitOf>;
	attributes: Attributes;
	/**
	 * The same number as in `rangePriceFilter`, so that sorting and filtering by price agree.
	 */
	price: number;
}

/** All products that are sold online, in the order that the shop recommends. */
export function entriesOf(
	country: string,
	language: Language,
	isInSales: boolean,
): Entry[] {
	// The order of `recommended` has to survive: a search without words gives each entry the
	// distance 0, and the stable sort then leaves them as they are here.
	const sold = recommended.filter((product) => isSoldIn(country, product));
	return sold.map((product) => {
		const prices = pricesIn(country, product.article);
		// Only this price depends on the sales flag. The hit shows the base, sales and special
		// prices side by side in either case.
		const price = sellingPriceOf(prices, isInSales);
		return {
			hit: hitOf(product, prices, language),
			attributes: attributesOf(product, price, language),
			words: searchWordsOf(product, language),
			price,
		};
	});
}

function hitOf(product: Product, prices: Prices, language: Language) {
	const { code, article, color } = product;
	// Without a main picture `image_index` is empty and `image_listing` has no items, instead of
	// one that ends after "thumbnail|".
	const { main = "" } = picturesOf(product);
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
		image_listing: main ? [`1|thumbnail|${main}`] : [],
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
	price: number,
	language: Language,
): Attributes {
	const line = article.isPlus ? "curvy" : "regular";
	const material = mainFibre(article.composition)?.name[language];
	// Each value is a list, because a filter passes if one of the values matches. Only sizes in
	// stock are listed, so a product that is sold out can still be found, but not by its size. A
	// product without a main fibre has no material to filter or count.
	return {
		category: [category.name[language]],
		colorFilter: [familyOf(color).name[language]],
		material: material ? [material] : [],
		size: sizes.filter(({ stock }) => stock > 0).map(({ label }) => label),
		inSales: [String(article.sale !== undefined)],
		rangePriceFilter: [price],
		size_type: [isAccessory(category) ? "NONE" : line],
		"categories.id": [womenswear.code, category.code],
	};
}

/** The words that find a product, in four groups: the most important group comes first. */
export function searchWordsOf(
	product: Product,
	language: Language,
): string[][] {
	const { code, article, category, color } = product;
	// The position of a group is the distance of an exact match in it, so moving a line changes
	// the ranking: a word of the title counts 0, a colour 2, a fibre 3. A missing fibre leaves an
	// empty group, which matches nothing.
	return [
		`${article.title[language]} ${article.name} ${code} ${article.synonyms?.[language] ?? ""}`,
		`${category.name[language]} ${category.synonyms[language]}`,
		`${color.name[language]} ${familyOf(color).name[language]}`,
		mainFibre(article.composition)?.name[language] ?? "",
	].map(wordsOf);
}
