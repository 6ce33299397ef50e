import { fileURLToPath } from "node:url";
import type { Product } from "../catalogue/Product";
import { PICTURES_PATH } from "../catalogue/pictures";
import { colorsOf, products } from "../catalogue/products";
import { childrenOf, settle } from "../database/tree";
import { WebRoot } from "../http/web-root";
import type { Sandbox } from "../sandbox";
import {
	colorRecord,
	priceRecord,
	productRecord,
	stockRecord,
} from "./catalogue/records";
import { countries } from "./country-settings/countries";

const PICTURES = fileURLToPath(new URL("../pictures", import.meta.url));
const ONE_HOUR = "max-age=3600";

/** The warehouses of the home country and of all others. */
const WAREHOUSES = ["10001", "10002"];

const sizes = products.flatMap((product) => product.sizes);

/** Made once, however many sandboxes a test opens. */
const records = {
	products: {
		it: byCode(products, (product) => productRecord(product, "it")),
		eu: byCode(products, (product) => productRecord(product, "en")),
	},
	colorVariants: Object.fromEntries(
		products.map((product) => [
			product.parentCode,
			byCode(colorsOf(product), colorRecord),
		]),
	),
	prices: {
		ecommerce: Object.fromEntries(
			countries.map((country) => [
				country,
				byCode(products, (product) => priceRecord(product, country)),
			]),
		),
	},
	stocks: Object.fromEntries(
		WAREHOUSES.map((warehouse) => [
			warehouse,
			{
				ecommerce: Object.fromEntries(
					sizes.map((size) => [size.sku, stockRecord(size)]),
				),
			},
		]),
	),
	skuMappings: Object.fromEntries(
		products.flatMap(({ code, sizes }) => sizes.map(({ sku }) => [sku, code])),
	),
};

const settled = childrenOf(settle(records, Date.now()));

/** What the live database knows about the products, and their pictures. */
export default function catalogue({ database, folders }: Sandbox): void {
	folders.push(new WebRoot(PICTURES, PICTURES_PATH, ONE_HOUR));
	for (const [name, tree] of settled) database.adopt(name, tree);
}

function byCode<Value>(
	products: Product[],
	make: (product: Product) => Value,
): Record<string, Value> {
	return Object.fromEntries(
		products.map((product) => [product.code, make(product)]),
	);
}
