import factory from "classbin";

interface WishlistController {
	isInWishlist(product: { code: string; sku?: string }): boolean;
}

/** Whether the customer keeps a product: in that size, or without one in whatever size. */
export function isInWishlist(code: string, sku?: string): boolean {
	const { WishlistController } = factory.registeredTypes;
	const controller = WishlistController as WishlistController | undefined;
	return controller?.isInWishlist({ code, sku }) ?? false;
}
