/*
 * Joins a product with its prices in a country and its texts in a language into one flat record. A
 * reduced price that doesn't apply is left out altogether, whereas a missing picture gives an
 * empty list.
 */
import { pathOf } from "./addresses";
import type { Language } from "./languages";
import type { Product } from "./Product";
import { picturesOf } from "./pictures";
import { pricesIn } from "./prices";
import { colorsOf, seasonOf } from "./products";

/** A product as the back end describes it in lists. */
export function listProductOf(
	product: Product,
	country: string,
	language: Language,
) {
	const { code, article, category, color } = product;
	const { currencyIso, basePrice, salesPrice, specialPrice } = pricesIn(
		country,
		article,
	);
	// Undefined for a colour without a picture. The cloth always has an address, so the swatches
	// need no such check.
	const { main } = picturesOf(product);
	const money = (value: number) => ({ value, currencyIso });
	// The flags for sales and special prices follow the article, not the country's prices. A sale
	// of 30 gives true and "30".
	return {
		code,
		name: article.name,
		summary: article.title[language],
		color: color.name[language],
		url: pathOf(product, language),
		categories: [{ code: category.code }],
		seasonCode: seasonOf(article),
		isInSales: article.sale !== undefined,
		isSpecialPrice: article.specialPrice !== undefined,
		isNewArrival: Boolean(article.isNew),
		isLookBook: Boolean(article.isInLookbook),
		bestseller: Boolean(article.isBestSeller),
		salePercentageValue: String(article.sale ?? ""),
		basePrice: money(basePrice),
		...(salesPrice !== undefined && { salesPrice: money(salesPrice) }),
		...(specialPrice !== undefined && { specialPrice: money(specialPrice) }),
		images: main
			? [
					{
						format: "product",
						imageType: "PRIMARY",
						galleryIndex: 0,
						url: main,
					},
				]
			: [],
		variantsSwatches: colorsOf(product)
			.filter(({ isSoldOnline }) => isSoldOnline)
			.map((other) => ({ code: other.code, image: picturesOf(other).cloth })),
	};
}
