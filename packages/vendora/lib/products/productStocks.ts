import { getWarehouseId } from "../core/country/countryRecord";
import { mapLimit, settleLimit } from "../core/helpers/mapLimit";
import {
	ECOMMERCE,
	getStoreId,
	isInStore,
} from "../core/position/currentStore";
import { fetchRecord } from "../core/records/fetchRecords";
import type Product from "./Product";
import ProductStock from "./ProductStock";

export interface StocksOptions {
	/** Sizes of the product, or records of such. All by default. */
	sizeVariants?: Iterable<{ sku: string } | { id: string | number }>;
	/** Where to ask: the store in which the customer is, or else the online shop, by default. */
	storeId?: string;
	/** Whether one failure ends it all. (Others rely on the name.) */
	skipErrors?: boolean;
	/** Whether to follow the stocks after they were read. */
	bindFirebase?: boolean;
}

type Done = (error: unknown, stocks: (ProductStock | undefined)[]) => void;

/** How many sizes or colours are read at the same time. */
export const READ_LIMIT = 10;

/** Under which a product keeps the stock of a size, online or in a store. */
export function nameStock(storeId: string, sku: string | number): string {
	return `${storeId === ECOMMERCE ? "ecommerce" : "store"}${sku}`;
}

/** Makes the stocks of these sizes anew. They are the product's own, and it tells when one changes. */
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

/** Reads what there is online and, where the customer is in a store, there. */
export function fetchStocks(
	product: Product,
	done: (failure: unknown) => void,
): void {
	const places = isInStore() ? [ECOMMERCE, getStoreId()] : [ECOMMERCE];
	settleLimit(
		places,
		places.length,
		(place, next) =>
			place === ECOMMERCE
				? product.fetchEcommerceStocks(next)
				: product.fetchStoreStocks(next),
		(failure) => {
			product.trigger("stock:fetch");
			done(failure);
		},
	);
}

/** Reads how many there are of each size where the customer is. */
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
