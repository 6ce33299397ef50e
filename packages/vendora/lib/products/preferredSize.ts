import type Product from "./Product";

const PREFIX = "size_";

/** The label of the size that the customer last chose for a product of this category. */
export function readPreferredSize(product: Product): string | null {
	return localStorage.getItem(keyOf(product));
}

/** When the storage is full, the size is forgotten, and the next product opens without one. */
export function keepPreferredSize(product: Product, label: string): void {
	try {
		localStorage.setItem(keyOf(product), label);
	} catch {
		localStorage.removeItem(keyOf(product));
	}
}

/** For the sign-out: the next customer of this phone has other sizes. */
export function forgetPreferredSizes(): void {
	for (const key of Object.keys(localStorage))
		if (key.startsWith(PREFIX)) localStorage.removeItem(key);
}

function keyOf(product: Product): string {
	return PREFIX + product.getCategoryCode();
}
