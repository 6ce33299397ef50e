import { l } from "../core/country/localizations";
import type Product from "./Product";

/** Tells why a product can't be shown. */
class ProductError extends Error {
	constructor(
		message: string,
		/** Whether the request was cancelled, because the page was left or shows another product now. */
		readonly isAborted = false,
	) {
		super(message);
	}
}

/**
 * Reads a product, and calls back when its texts are there. The price, the colours and the
 * stocks come by themselves. The product raises "fetch", unless the shop has no such product.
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
