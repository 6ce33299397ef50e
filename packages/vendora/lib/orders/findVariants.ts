import { requireClass } from "classbin";
import { l } from "../core/country/localizations";
import { ECOMMERCE } from "../core/position/currentStore";
import { answerOf, request } from "../core/requests/promises";
import type Product from "../products/Product";

/** Looks up the product of a size by the size's code. */
export function findProduct(sku: string): Promise<Product> {
	return new Promise((resolve, reject) => {
		const product: Product = requireClass("Product").createFromSKU(
			sku,
			{ fetch: false },
			(error) => (error ? reject(error) : resolve(product)),
		);
	});
}

/**
 * The colours for which a product can be exchanged. They come from the online shop, also when
 * the customer is in a store. Fails when something can't be read.
 */
export async function findVariants(product: Product): Promise<Product[]> {
	const answer = await request((handlers) =>
		product.fetch({ network: "product", ...handlers }),
	);
	if (!answer) throw new Error(l("PRODUCTS->PRODUCT_NOT_FOUND"));
	const stocks = answerOf((done) => product.fetchStocks(done));
	await request((handlers) =>
		product.getColorVariants().fetch({ network: "colorVariants", ...handlers }),
	);
	const [colors] = await Promise.all([
		answerOf<Product[]>((done) =>
			product.getAvailableColorVariants({ storeId: ECOMMERCE }, done),
		),
		stocks,
	]);
	return colors;
}

/** Whether the error means that the product is no longer sold. A broken connection doesn't. */
export function isNotSold(error: unknown): boolean {
	const words = [l("PRODUCT->SKU_NOT_FOUND"), l("PRODUCTS->PRODUCT_NOT_FOUND")];
	return error instanceof Error && words.includes(error.message);
}
