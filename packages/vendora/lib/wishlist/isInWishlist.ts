import { getClass } from "classbin";

/** Whether the customer keeps a product: in that size, or without one in whatever size. */
export function isInWishlist(code: string, sku?: string): boolean {
	return getClass("WishlistController")?.isInWishlist({ code, sku }) ?? false;
}
