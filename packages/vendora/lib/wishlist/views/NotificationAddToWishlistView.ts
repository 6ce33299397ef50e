import { l } from "../../core/country/localizations";
import type { Toast } from "../../core/views/toasts/notification";
import ProductToast from "../../core/views/toasts/ProductToast";

/** The toast after a product was saved. It says so when the product has no size yet. */
export default class NotificationAddToWishlistView extends ProductToast {
	override className(): string {
		return `${super.className()} notification-add-to-wishlist`;
	}

	protected override getDefaultMessage(): string {
		return l("NOTIFICATION_ADD_TO_WISHLIST->MESSAGE");
	}

	protected override describe(): Toast {
		const badge = this.#lacksSize() && l("WISHLIST->MISSING_SIZE_PRODUCT_ADD");
		return { ...super.describe(), badge: badge || undefined };
	}

	/** A line of the cart, which has its product inside, always has a size. */
	#lacksSize(): boolean {
		const { product } = this;
		if (!product || product.has("product")) return false;
		return product.get("_noSku") === true || !product.get("sku");
	}
}
