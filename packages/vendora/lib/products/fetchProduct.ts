import { l } from "../core/country/localizations";
import type Product from "./Product";

/** Why there is no product to be shown. */
class ProductError extends Error {
	constructor(
		message: string,
		/** Whether nobody waits any more: the product was left behind, or became another one. */
		readonly isAborted = false,
	) {
		super(message);
	}
}

/**
 * Reads a product, whose price comes along, and calls back when its texts are there.
 * Its colours and stocks follow. It raises "fetch" at the end, unless there is none.
 */
export function fetchProduct(
	product: Product,
	done: (error?: ProductError) => void = () => {},
): void {
	product.fetch({
		network: "product",
		success: (_product, body) => {
			if (!body) {
				done(new ProductError(l("PRODUCTS->PRODUCT_NOT_FOUND")));
				return;
			}
			product.trigger("fetch", product);
			product.colorVariants.fetch();
			product.fetchStocks();
			done();
		},
		error: (_product, _place, { textStatus }) => {
			product.trigger("fetch", product);
			const text = l("PRODUCTS->CANNOT_FETCH_PRODUCT");
			done(new ProductError(text, textStatus === "abort"));
		},
	});
}
