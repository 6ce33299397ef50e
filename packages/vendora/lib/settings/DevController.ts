/*
 * Puts a set of commands on the context as `context.dev`, from where the console can call them.
 * The two order screens are fed with sample data turned into models, while the cart and wishlist
 * commands go through the app's usual code with a sample SKU unless another is given.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { Middleware } from "routeworks";
import { addProductToCart } from "../cart/addProductToCart";

declare module "ambientbox" {
	interface Context {
		/** Commands for the developer's console. */
		dev: typeof DevController;
	}
}

const SKU = "82227776050422";

/** Opens screens that otherwise only appear after a whole purchase. */
export default class DevController {
	static initialize: Middleware = (context, next) => {
		context.dev = DevController;
		next();
	};

	static addToWishlist(sku = SKU): void {
		// The wishlist needs the product's model as well as its SKU, so the product is created
		// first; on an error nothing is added.
		requireClass("Product").createFromSKU(sku, (error, model) => {
			if (error) context.pubsub.trigger("error", error);
			else requireClass("WishlistController").addProduct({ sku, model });
		});
	}

	static addToCart(sku = SKU): void {
		addProductToCart({ sku });
	}

	static openCreditCard(): void {
		requireClass("CheckoutController").payWithCreditCard();
	}

	static async openThankYouPage(): Promise<void> {
		// The sample is imported only when the command runs.
		const { placedOrder } = await import("./samples/placedOrder");
		const { cart } = context;
		const model = create("PlaceOrder", placedOrder, { cart, parse: true });
		requireClass("CheckoutController").openThankYouPage({ model });
	}

	static async openOrderDetailPage(): Promise<void> {
		const { order } = await import("./samples/order");
		const model = create("Order", order, { parse: true });
		const state = context.tabs.getActiveState();
		const options = { model, noFetch: true };
		requireClass("OrdersController").openOrderPage(state, options);
	}
}
