import { getWarehouseId } from "../core/country/countryRecord";
import { forEachLimit, mapLimit } from "../core/helpers/mapLimit";
import {
	ECOMMERCE,
	getStoreId,
	isInStore,
} from "../core/position/currentStore";
import { fetchRecord } from "../core/records/fetchRecords";
import type Product from "./Product";
import ProductStock from "./ProductStock";

export interface StocksOptions {
	/** The sizes to read, as records or plain values. By default all of the product. */
	sizeVariants?: Iterable<{ sku: string } | { id: string | number }>;
	/** The store to ask, or `ECOMMERCE`. By default it is the one where the customer is. */
	storeId?: string;
	/** Whether the first failure ends the whole reading. Misnamed on purpose: callers use this name. */
	skipErrors?: boolean;
	/** Whether the stocks follow the live database after they were read. */
	bindFirebase?: boolean;
}

type Done = (error: unknown, stocks: (ProductStock | undefined)[]) => void;

/** The number of sizes or colours that are read at the same time. */
export const READ_LIMIT = 10;

/** The name under which a product keeps the stock of a size. */
export function nameStock(storeId: string, sku: string | number): string {
	return `${storeId === ECOMMERCE ? "ecommerce" : "store"}${sku}`;
}

/** Gives the product new stock records for these sizes. It raises "stock:change" when one of them changes. */
export function initStocks(
	product: Product,
	storeId: string,
	skus: (string | number)[],
): void {
	for (const sku of skus) {
		const stock = createStock(sku, storeId, true);
		product.addChildModel(nameStock(storeId, sku), stock);
		product.listenTo(stock, "change", () =>
			product.trigger("stock:change", stock),
		);
	}
}

/** Reads the stock of the online shop and, when the customer is in a store, that of the store. */
export function fetchStocks(
	product: Product,
	done: (failure: unknown) => void,
): void {
	const places = isInStore() ? [ECOMMERCE, getStoreId()] : [ECOMMERCE];
	product.isStockRead = false;
	forEachLimit(
		places,
		places.length,
		(place, next) =>
			place === ECOMMERCE
				? product.fetchEcommerceStocks(next)
				: product.fetchStoreStocks(next),
		(failure) => {
			product.isStockRead = true;
			product.trigger("stock:fetch");
			done(failure);
		},
	);
}

/** Reads the stock of each size where the customer is. */
export function readStocks(
	product: Product,
	options: StocksOptions,
	done: Done,
): void {
	const { sizeVariants = product.getSizeVariants().models } = options;
	const { skipErrors = false, bindFirebase = false } = options;
	const { storeId = getStoreId() } = options;
	const skus = Array.from(sizeVariants, (size) =>
		"sku" in size ? size.sku : size.id,
	);
	mapLimit(
		skus,
		READ_LIMIT,
		(sku, next) => {
			const stock = createStock(sku, storeId, bindFirebase);
			fetchRecord(stock, {}, (failure) => {
				if (!failure) next(null, stock);
				else if (skipErrors) next(failure);
				else next();
			});
		},
		done,
	);
}

function createStock(
	sku: string | number,
	storeId: string,
	bind: boolean,
): ProductStock {
	const params = { warehouseId: getWarehouseId(), storeId, sku: String(sku) };
	return new ProductStock(undefined, { params, bind });
}
