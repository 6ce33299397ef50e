import type Product from "./Product";

const PREFIX = "size_";

/** The label of the size that the customer last chose among such products. */
export function readPreferredSize(product: Product): string | null {
	return localStorage.getItem(keyOf(product));
}

/** In a full storage the next product is without the customer's size, and no more. */
export function keepPreferredSize(product: Product, label: string): void {
	try {
		localStorage.setItem(keyOf(product), label);
	} catch {
		localStorage.removeItem(keyOf(product));
	}
}

/** They are hers: whoever uses the phone next has other ones. */
export function forgetPreferredSizes(): void {
	for (const key of Object.keys(localStorage))
		if (key.startsWith(PREFIX)) localStorage.removeItem(key);
}

function keyOf(product: Product): string {
	return PREFIX + product.getCategoryCode();
}
