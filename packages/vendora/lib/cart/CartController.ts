import type { Context } from "ambientbox";
import { create } from "classbin";
import type { Continuation, Middleware } from "routeworks";

/** Set once the cart was looked for in this run. */
const IS_LOOKED_FOR = "cartFirstLoad";

interface FetchOptions {
	/** Looks for it once more. */
	force?: boolean;
}

/** Has the shared cart, and opens its page. */
export default class CartController {
	/** The boot step that makes the cart, which is empty until the shop has told of it. */
	static initialize: Middleware = (context, next) => {
		context.cart ??= create("Cart");
		next();
	};

	/** The route step that looks for the customer's cart, beside the route. */
	static fetchCartMiddleware(
		context: Context,
		options: FetchOptions | Continuation,
		next?: Continuation,
	): void {
		if (typeof options === "function") {
			CartController.fetchCartMiddleware(context, {}, options);
			return;
		}
		const { cache, cart } = context;
		if (options.force) cache.remove(IS_LOOKED_FOR);
		if (!cache.get(IS_LOOKED_FOR))
			cart.retrieveOrCreateRemoteCart(() => cache.set(IS_LOOKED_FOR, true));
		next?.();
	}
}
