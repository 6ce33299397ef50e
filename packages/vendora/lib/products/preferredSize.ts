import type Product from "./Product";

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

function keyOf(product: Product): string {
	return `size_${product.getCategoryCode()}`;
}
