import { getClass } from "classbin";

/** Whether a product is saved: in that size, or by default in any size. */
export function isInWishlist(code: string, sku?: string): boolean {
	return getClass("WishlistController")?.isInWishlist({ code, sku }) ?? false;
}
