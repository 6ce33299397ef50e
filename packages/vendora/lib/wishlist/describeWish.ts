/*
 * Turns the code of a product or a size into the attributes of a wish, with up to three reads in a
 * row: from size code to product code, then the product, then its price. Each read starts in the
 * callback of the one before, and a failed read ends the chain with a translated error. The
 * picture filter is shared with the account's copy.
 */
import { readValue } from "tidewire";
import { getCountryCode } from "../core/country/countries";
import { getRegionCode } from "../core/country/countryRecord";
import { l } from "../core/country/localizations";
import { ECOMMERCE } from "../core/position/currentStore";
import { readRecords } from "../core/records/readRecords";
import { path } from "../core/requests/path";
import type { ImageAttributes } from "../products/Image";
import type { ProductAttributes } from "../products/ProductAttributes";
import type { ProductPriceAttributes } from "../products/ProductPrice";
import { isSku } from "../products/productCodes";
import type { SizeVariantAttributes } from "../products/SizeVariant";
import type { WishAttributes } from "./WishAttributes";

type Done = (error?: unknown, wish?: WishAttributes) => void;

type ProductRecord = ProductAttributes & {
	sizeVariants?: SizeVariantAttributes[];
};

/**
 * Reads a product by its code or the code of a size, and gives the attributes that the device
 * keeps. When the shop no longer has the product, it gives neither an error nor attributes.
 */
export function describeWish(sku: string, done: Done): void {
	if (!isSku(sku)) {
		readProduct(sku, undefined, done);
		return;
	}
	read(path`/skuMappings/${sku}`, done, (code) => {
		if (code) readProduct(String(code), sku, done);
		else done();
	});
}

/** Only the first picture is shown, and a device has little room. */
export function firstImages(images: unknown): ImageAttributes[] {
	// An index of 0 passes as well as a missing one, so more than one picture can remain.
	return readRecords<ImageAttributes>(images).filter(
		({ galleryIndex }) => !galleryIndex,
	);
}

function readProduct(code: string, sku: string | undefined, done: Done): void {
	// Only the price depends on the country, with Italy when none is known. The product is read by
	// region.
	const country = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
	read<ProductRecord>(
		path`/products/${getRegionCode()}/${code}`,
		done,
		(product) => {
			if (!product) {
				done();
				return;
			}
			// A missing price is no failure: the wish is still given, with `price` undefined.
			read<ProductPriceAttributes>(
				path`/prices/${ECOMMERCE}/${country}/${code}`,
				done,
				(price) => done(null, { ...toWish(product, code, sku), price }),
			);
		},
	);
}

function toWish(
	{ categories, images, name, summary, color, sizeVariants }: ProductRecord,
	code: string,
	sku: string | undefined,
): WishAttributes {
	// Size "A1" of product "A" gives `_code` "A1" and `_noSku` false. Without a size they are "A"
	// and true.
	return {
		_code: sku ?? code,
		_noSku: !sku,
		sku,
		code,
		categories,
		images: firstImages(images),
		name,
		summary,
		color,
		sizeVariant: readRecords<SizeVariantAttributes>(sizeVariants).find(
			(size) => size.sku === sku,
		),
	};
}

function read<Value>(
	place: string,
	fail: Done,
	take: (value: Value | undefined) => void,
): void {
	// Null becomes undefined, and the first error stays as the `cause`.
	readValue(place, (cause, value) => {
		if (cause) fail(new Error(l("PRODUCTS->CANNOT_FETCH_PRODUCT"), { cause }));
		else take((value as Value | null) ?? undefined);
	});
}
