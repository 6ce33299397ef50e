import { isInStore } from "../core/position/currentStore";
import type Product from "./Product";

type Sku = string | number;

/**
 * Whether there is nothing left of a size where the customer is. A size that nobody has
 * been able to ask about isn't sold out.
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
