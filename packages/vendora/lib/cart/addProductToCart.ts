import context from "ambientbox";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { l } from "../core/country/localizations";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import type { NotifiedProduct } from "../core/records/Notification";
import { cover } from "../core/requests/covered";
import type Cart from "./Cart";

export interface AddToCartOptions {
	cart?: Cart;
	/** The size to add. */
	sku?: string;
	/** The product for the toast and the analytics event. */
	model?: (NotifiedProduct & Trackable) | null;
	quantity?: number;
	analyticsEventName?: ProductEvent;
	/** Whether a toast tells the customer that it worked, or what went wrong. */
	notify?: boolean;
	/** Whether the app is covered meanwhile. A caller whose button shows progress passes false. */
	loadingScreen?: boolean;
}

type Callback = (error?: unknown) => void;

/** Puts a size of a product into the cart, and tells the customer about it. */
export function addProductToCart(
	...args: Optional<AddToCartOptions, Callback>
): void {
	const [options = {}, done] = readOptional(args);
	const { pubsub } = context;
	const {
		cart = context.cart,
		sku = "",
		model = null,
		quantity = 1,
		analyticsEventName = "",
		notify = true,
		loadingScreen,
	} = options;
	const uncover = cover(loadingScreen);
	cart.addProduct(sku, quantity, analyticsEventName, model, (error) => {
		uncover();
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
