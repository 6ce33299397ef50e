import context from "ambientbox";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { l } from "../core/country/localizations";
import type { NotifiedProduct } from "../core/records/Notification";
import type Cart from "./Cart";

export interface AddToCartOptions {
	cart?: Cart;
	/** The size. */
	sku?: string;
	/** What the toast shows, and the analysts hear of. */
	model?: (NotifiedProduct & Trackable) | null;
	quantity?: number;
	analyticsEventName?: ProductEvent;
	/** Whether the customer is told what came of it. */
	notify?: boolean;
	/** Whether she sees that it takes a while; a button may tell it itself. */
	loadingScreen?: boolean;
}

type Callback = (error?: unknown) => void;

/** Puts a size of a product into the cart, as seen by the customer. */
export function addProductToCart(
	options: AddToCartOptions | Callback = {},
	done: Callback = () => {},
): void {
	if (typeof options === "function") {
		addProductToCart({}, options);
		return;
	}
	const { loadingScreen, pubsub } = context;
	const {
		cart = context.cart,
		sku = "",
		model = null,
		quantity = 1,
		analyticsEventName = "",
		notify = true,
		loadingScreen: isWaitShown = true,
	} = options;
	if (isWaitShown) loadingScreen?.show();
	cart.addProduct(sku, quantity, analyticsEventName, model, (error) => {
		if (isWaitShown) loadingScreen?.hide();
		if (error) {
			if (notify) pubsub.trigger("error", error);
			done(error);
			return;
		}
		if (notify) {
			const view = "NotificationAddToCartView";
			const toast = model ? { product: model, view } : {};
			const text = l("CART->PRODUCT_ADDED");
			pubsub.trigger("notify", text, { ...toast, vibrate: true });
		}
		done();
	});
}
