import { requireClass } from "classbin";
import { l } from "../core/country/localizations";
import { answerOf, request } from "../core/requests/promises";
import type Product from "../products/Product";

/** The product of a size, of which nothing is known yet but its code. */
export function findProduct(sku: string): Promise<Product> {
	return new Promise((resolve, reject) => {
		const product: Product = requireClass("Product").createFromSKU(
			sku,
			{ fetch: false },
			(error) => (error ? reject(error) : resolve(product)),
		);
	});
}

/** The colours that a product can be exchanged for. Fails when anything can't be read. */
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
		answerOf<Product[]>((done) => product.getAvailableColorVariants(done)),
		stocks,
	]);
	return colors;
}

/** Whether the shop itself has said that there is no such product any more. */
export function isNotSold(error: unknown): boolean {
	const words = [l("PRODUCT->SKU_NOT_FOUND"), l("PRODUCTS->PRODUCT_NOT_FOUND")];
	return error instanceof Error && words.includes(error.message);
}
