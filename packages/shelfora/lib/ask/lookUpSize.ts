import { Product, utils } from "vendora";
import { l } from "../core/texts";
import { describeSize, type PendingAttributes } from "./describeProduct";

type Done = (error: Error | null, size?: PendingAttributes) => void;

/**
 * Loads the product of a size, and gives the fields that the device stores. An error with a
 * `cause` means that the connection failed; without one the size doesn't exist.
 */
export function lookUpSize(sku: string, done: Done): void {
	Product.createFromSKU(sku, (error, product) => {
		if (error?.cause) {
			const text = l("LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT");
			done(new Error(text, { cause: error.cause }));
			return;
		}
		if (!product?.isKnown()) {
			product?.releaseFirebase();
			done(new Error(l("PRODUCT->SKU_NOT_FOUND")));
			return;
		}
		utils.whenFetched(product.price, () => {
			const size = describeSize(product, sku);
			product.releaseFirebase();
			done(null, size);
		});
	});
}
