import { isInStore } from "../core/position/currentStore";
import type Product from "./Product";

type Sku = string | number;

/**
 * Whether a size is sold out where the customer is. As long as its stock couldn't be read, it
 * doesn't count as sold out.
 */
export function isSoldOut(product: Product, sku: Sku): boolean {
	return isInStore()
		? isSoldOutInStore(product, sku)
		: isSoldOutOnline(product, sku);
}

export function isSoldOutOnline(product: Product, sku: Sku): boolean {
	const stock = product.getEcommerceStockFromSKU(sku);
	return !stock || (stock.isFetched() && !stock.isInStock());
}

export function isSoldOutInStore(product: Product, sku: Sku): boolean {
	const isKnown = product.inStoreStocks?.fetched === true;
	return isKnown && !product.getStoreStockFromSKU(sku)?.isInStock();
}
