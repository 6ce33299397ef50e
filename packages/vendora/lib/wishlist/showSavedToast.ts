import context from "ambientbox";
import { currentCountryIsItaly } from "../core/country/countries";
import { l } from "../core/country/localizations";
import type { NotifiedProduct } from "../core/records/Notification";
import { isSku } from "../products/productCodes";
import type LocalWishlist from "./LocalWishlist";
import type Wishlist from "./Wishlist";

/** After this time, the first toast has gone. */
const ADVICE_DELAY_MS = 5000;

/** For Italy only, in any language: there the stores tell customers when their size is in stock. */
const SIZE_ADVICE =
	"Ti consigliamo di indicare sempre la taglia di un capo prima di inserirlo in wishlist, per assicurarti un'esperienza migliore in store.";

/** Tells the customer that the product was saved. For the first one without a size, a second toast advises to choose one. */
export function showSavedToast(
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
	const isCartLine = product.has("product");
	if (isSku(sku) || isCartLine || !currentCountryIsItaly()) return false;
	return models.every(({ id, hasSizeVariant }) => hasSizeVariant || id === sku);
}
