import factory from "classbin";

interface WishlistController {
	isInWishlist(product: { code: string }): boolean;
}

/** Whether the customer keeps a product, in whatever size. */
export function isInWishlist(code: string): boolean {
	const { WishlistController } = factory.registeredTypes;
	const controller = WishlistController as WishlistController | undefined;
	return controller?.isInWishlist({ code }) ?? false;
}
