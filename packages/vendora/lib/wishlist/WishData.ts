import type { Model } from "modelbase";

/** What somebody wants to save. */
export interface WishData {
	/** The chosen size, else the code of the product. */
	sku?: string;
	/** Whether it is sold online. */
	b2c?: boolean;
	/** The store in which the customer stands. */
	storeId?: string;
	storeName?: string;
	/** The record that she saw. */
	model?: Model | null;
}

/** Whoever saves something must say what. */
export function requireSku({ sku }: WishData): string {
	if (!sku)
		throw new Error('To add a product to the wishlist "sku" is mandatory');
	return sku;
}
