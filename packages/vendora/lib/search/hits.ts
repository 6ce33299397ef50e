/*
 * Converts a hit of the hosted search into the attributes of a back-end list product.
 * toListProduct builds the result in one pass and hands the images and swatches to two helpers,
 * which turn absent lists into empty ones. No state is kept and the hit isn't changed, so hits can
 * be converted in any order.
 */
import type { Attributes } from "../core/records/CoreModel";
import { readList } from "../core/records/readList";
import { readRecords } from "../core/records/readRecords";
import { readText } from "../core/records/readText";
import { matchCode } from "../products/productCodes";

/** The indexes have two versions of these names. */
type Flag =
	| ("inSale" | "newArrival" | "bestseller" | "specialPrice" | "lookBook")
	| ("isInSale" | "isNewArrival" | "isBestseller")
	| ("isSpecialPrice" | "isLookBook");

/** A product as the hosted search keeps it. */
export interface Hit extends Partial<Record<Flag, boolean>> {
	objectID: string;
	title: string;
	description: string;
	name: string;
	color: string;
	season: string;
	link: string;
	salePercentageValue: string;
	image_index: string;
	/** Each as "1|format|address". */
	image_listing: string[] | null;
	variantSwatches: [code: string, address: string][] | null;
	currency: string;
	price: number;
	/** 0 means that there is none, also in `breakdownPrice`. */
	salesPrice: number;
	/**
	 * Becomes specialPrice in the list product, whereas the flag of that name becomes
	 * isSpecialPrice.
	 */
	breakdownPrice: number;
	algoliaIndexUsed?: string;
	algoliaQueryID?: string;
	algoliaIndexByQueryID?: number;
}

/** Gives a hit the form that products have in the back end's lists. */
export function toListProduct(hit: Partial<Hit>): Attributes {
	// Missing or non-numeric amounts become 0, and the three prices share the hit's one currency.
	const money = (value: number | undefined) => ({
		currencyIso: readText(hit.currency),
		value: Number(value) || 0,
	});
	return {
		algoliaIndexUsed: readText(hit.algoliaIndexUsed),
		algoliaQueryID: readText(hit.algoliaQueryID),
		algoliaIndexByQueryID: Number(hit.algoliaIndexByQueryID) || 0,
		code: readText(hit.objectID),
		name: readText(hit.name),
		summary: readText(hit.title),
		description: readText(hit.description),
		color: readText(hit.color),
		season: readText(hit.season),
		url: readText(hit.link),
		salePercentageValue: readText(hit.salePercentageValue || ""),
		inSale: Boolean(hit.inSale || hit.isInSale),
		newArrival: Boolean(hit.newArrival || hit.isNewArrival),
		bestSeller: Boolean(hit.bestseller || hit.isBestseller),
		isSpecialPrice: Boolean(hit.specialPrice || hit.isSpecialPrice),
		lookBook: Boolean(hit.lookBook || hit.isLookBook),
		images: toImages(hit),
		variantsSwatches: toSwatches(hit),
		basePrice: money(hit.price),
		salesPrice: money(hit.salesPrice),
		specialPrice: money(hit.breakdownPrice),
	};
}

function toImages({ image_index, image_listing }: Partial<Hit>) {
	// The empty first part stands in for the number of a listed image, since the mapping below
	// skips that part.
	const main = image_index ? [["", "product", image_index]] : [];
	// Text without a separator, as "y.jpg", splits into one part and is dropped, while
	// "1|zoom|x.jpg" gives three and stays.
	const listed = readList(image_listing)
		.map((text) => String(text).split("|"))
		.filter(({ length }) => length > 1);
	return [...main, ...listed].map(([, format, url]) => ({
		format,
		imageType: "PRIMARY",
		url,
	}));
}

function toSwatches({ variantSwatches }: Partial<Hit>) {
	// Empty pairs are removed first, so that matchCode isn't called for a swatch without a code.
	return readRecords<[code: string, address: string]>(variantSwatches)
		.filter((swatch) => swatch.length > 0)
		.map(([code, image]) => ({ code: matchCode(code), image }));
}
