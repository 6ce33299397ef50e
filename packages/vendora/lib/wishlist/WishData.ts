import type { Model } from "modelbase";

/** A product to be saved. */
export interface WishData {
	/** The code of the chosen size, or of the product. */
	sku?: string;
	/** Whether the product is sold online. */
	b2c?: boolean;
	/** The store where the customer is. */
	storeId?: string;
	storeName?: string;
	/** The record from which the customer saved it. */
	model?: Model | null;
}

/** Gives the code to be saved, and throws without one. */
export function requireSku({ sku }: WishData): string {
	if (!sku)
		throw new Error('To add a product to the wishlist "sku" is mandatory');
	return sku;
}
