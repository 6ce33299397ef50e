import { requireClass } from "classbin";
import { l } from "../core/country/localizations";
import type Product from "../products/Product";

interface Readable {
	fetch(options: { network: string } & Handlers): unknown;
}

interface Handlers {
	success(record: unknown, answer: unknown): void;
	error(record: unknown, failure: unknown): void;
}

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
	const answer = await read(product, "product");
	if (!answer) throw new Error(l("PRODUCTS->PRODUCT_NOT_FOUND"));
	const stocks = settle((done) => product.fetchStocks(done));
	await read(product.getColorVariants(), "colorVariants");
	const [colors] = await Promise.all([
		settle<Product[]>((done) => product.getAvailableColorVariants(done)),
		stocks,
	]);
	return colors;
}

/** Whether the shop itself has said that there is no such product any more. */
export function isNotSold(error: unknown): boolean {
	const words = [l("PRODUCT->SKU_NOT_FOUND"), l("PRODUCTS->PRODUCT_NOT_FOUND")];
	return error instanceof Error && words.includes(error.message);
}

function read(record: Readable, network: string): Promise<unknown> {
	return new Promise((resolve, reject) =>
		record.fetch({
			network,
			success: (_record, answer) => resolve(answer),
			error: (_record, failure) => reject(failure),
		}),
	);
}

function settle<Result = void>(
	run: (done: (error?: unknown, result?: Result) => void) => void,
): Promise<Result> {
	return new Promise((resolve, reject) =>
		run((error, result) => (error ? reject(error) : resolve(result as Result))),
	);
}
