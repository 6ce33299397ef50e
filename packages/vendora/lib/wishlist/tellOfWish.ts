import context from "ambientbox";
import { currentCountryIsItaly } from "../core/country/countries";
import { l } from "../core/country/localizations";
import type { NotifiedProduct } from "../core/records/Notification";
import { isSku } from "../products/productCodes";
import type LocalWishlist from "./LocalWishlist";
import type Wishlist from "./Wishlist";

/** The toast has gone by then. */
const ADVICE_DELAY_MS = 5000;

/** It is for Italy alone, where stores tell what they have of a customer's size. */
const SIZE_ADVICE =
	"Ti consigliamo di indicare sempre la taglia di un capo prima di inserirlo in wishlist, per assicurarti un'esperienza migliore in store.";

/** Tells what is on the wishlist now, and who saves without a size for the first time, why to choose one. */
export function tellOfWish(
	list: Wishlist | LocalWishlist,
	sku: string | undefined,
	product?: NotifiedProduct | null,
): void {
	const { pubsub } = context;
	const view = "NotificationAddToWishlistView";
	const toast = product ? { product, view } : {};
	const text = l("WISHLIST->PRODUCT_ADDED");
	pubsub.trigger("notify", text, { ...toast, vibrate: true });
	if (product && needsAdvice(list, sku, product))
		setTimeout(() => pubsub.trigger("notify", SIZE_ADVICE), ADVICE_DELAY_MS);
}

function needsAdvice(
	{ models }: Wishlist | LocalWishlist,
	sku: string | undefined,
	product: NotifiedProduct,
): boolean {
	const isLine = product.has("product");
	if (isSku(sku) || isLine || !currentCountryIsItaly()) return false;
	return models.every(({ id, hasSizeVariant }) => hasSizeVariant || id === sku);
}
