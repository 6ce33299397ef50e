import { Product, utils } from "vendora";
import { l } from "../core/texts";
import { describeSize, type PendingAttributes } from "./describeProduct";

type Done = (error: Error | null, size?: PendingAttributes) => void;

/** Reads what the device keeps of a size, and follows nothing afterwards. */
export function lookUpSize(sku: string, done: Done): void {
	Product.createFromSKU(sku, (error, product) => {
		// Only a line that broke has a cause.
		if (error?.cause) {
			done(new Error(l("LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT")));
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
