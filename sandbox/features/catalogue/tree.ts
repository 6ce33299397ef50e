/*
 * Builds the tree of product records once, when the module is first imported. Price lists per
 * currency and stock lists per kind of store are made up front, and countries and stores then
 * point to those same objects instead of getting copies. The 27 countries collapse into two
 * warehouse keys, because settingsOf knows two numbers and a repeated key replaces the earlier
 * entry. The constants run from top to bottom, so one that reads another has to stay below it.
 */
import type { Product } from "../../catalogue/Product";
import { colorsOf, products } from "../../catalogue/products";
import {
	STOCK_KINDS,
	stockKindOf,
	storeStockOf,
} from "../../catalogue/storeStock";
import { type Branch, toTree } from "../../database/tree";
import { stores } from "../../stores/stores";
import { countries, settingsOf } from "../country-settings/countries";
import { currencyOf } from "../country-settings/money";
import {
	colorRecord,
	priceRecord,
	productRecord,
	stockRecord,
} from "./records";

const sizes = products.flatMap((product) => product.sizes);

/** The prices by currency: all countries with the same currency have the same prices. */
const priceLists: Record<string, Branch> = {};
// The right side of ??= runs only while the currency has no list yet. The first country with a
// currency therefore builds the list, and later ones with the same currency skip the work.
for (const country of countries)
	priceLists[currencyOf(country)] ??= branch(
		byCode(products, (product) => priceRecord(product, country)),
	);

/** The prices by country, which are the same in stores and on the web site. */
const prices = Object.fromEntries(
	countries.map((country) => [
		country,
		priceLists[currencyOf(country)] as Branch,
	]),
);

/**
 * Has to come after sizes, which stock reads when it is called. The same object serves both
 * warehouses, so a change made to it in place would show under both.
 */
const onlineStock = stock((size) => size.stock);

/**
 * The position in the array is the kind itself, which is why the tree can look a store's list up
 * with stockKindOf(id).
 */
const storeStocks = Array.from({ length: STOCK_KINDS }, (_, kind) =>
	stock(({ sku }) => {
		const { floor, stockroom } = storeStockOf(kind, sku);
		// The record holds a single level, so 2 pieces on the floor and 3 in the stockroom give 5.
		return floor + stockroom;
	}),
);

/** All records about products in the live database. Equal parts of the tree are one shared object. */
export const catalogueTree: Branch = {
	products: branch({
		it: byCode(products, (product) => productRecord(product, "it")),
		eu: byCode(products, (product) => productRecord(product, "en")),
	}),
	colorVariants: branch(
		Object.fromEntries(
			products.map((product) => [
				product.parentCode,
				byCode(colorsOf(product), colorRecord),
			]),
		),
	),
	skuMappings: branch(
		Object.fromEntries(
			products.flatMap(({ code, sizes }) =>
				sizes.map(({ sku }) => [sku, code]),
			),
		),
	),
	prices: {
		ecommerce: prices,
		...Object.fromEntries(stores.map(({ id }) => [id, prices])),
	},
	stocks: Object.fromEntries(
		countries.map((country) => [
			settingsOf(country).warehouseId,
			{
				ecommerce: onlineStock,
				...Object.fromEntries(
					stores.map(({ id }) => [id, storeStocks[stockKindOf(id)] as Branch]),
				),
			},
		]),
	),
};

function stock(levelOf: (size: Product["sizes"][number]) => number): Branch {
	return branch(
		Object.fromEntries(
			sizes.map((size) => [size.sku, stockRecord(size.sku, levelOf(size))]),
		),
	);
}

function branch(records: object): Branch {
	return toTree(records, Date.now()) as Branch;
}

/**
 * The product's code becomes the key, so if two products shared a code, the later one would
 * replace the earlier.
 */
function byCode<Value>(
	products: Product[],
	make: (product: Product) => Value,
): Record<string, Value> {
	return Object.fromEntries(
		products.map((product) => [product.code, make(product)]),
	);
}
