import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { PageViewOptions, State } from "paneworks";
import { callWhenIdle } from "platform/idleCalls";
import type { Middleware } from "routeworks";
import { createStep } from "../core/helpers/createStep";
import type Cart from "./Cart";

interface CartPageOptions extends PageViewOptions {
	model?: Cart;
}

/** The key that is set once the cart was found. Until then, every route looks for the cart. */
const IS_FOUND = "cartFirstLoad";

interface FetchOptions {
	/** Looks for the cart again, although it was found before. */
	force?: boolean;
}

/** Creates the shared cart, and opens its page. */
export default class CartController {
	/** The boot step that creates the cart. It stays empty until it is read from the shop. */
	static initialize: Middleware = (context, next) => {
		context.cart ??= create("Cart");
		next();
	};

	/** The route step that looks for the cart. It waits until the app is idle, so that the route's page shows first. */
	static fetchCartMiddleware = createStep<FetchOptions>(
		({ cache, cart }, { force }, next) => {
			if (force) cache.remove(IS_FOUND);
			callWhenIdle(() => {
				if (cache.get(IS_FOUND)) return;
				cart.retrieveOrCreateRemoteCart((error) => {
					if (!error) cache.set(IS_FOUND, true);
				});
			});
			next();
		},
	);

	/** Opens the first page of the cart's tab. */
	static openCartMiddleware(
		{ tabs }: Context,
		{ state = tabs.getActiveState() }: { state?: State },
		next: () => void,
	): void {
		CartController.openCartPage(state);
		next();
	}

	/** Calls back after the page has slid in. */
	static openCartPage(
		state: State | undefined,
		options: CartPageOptions = {},
		done?: () => void,
	): void {
		create("CartPage", {
			state,
			viewstack: state?.get("viewstack"),
			navigation: state?.get("navigation"),
			swipeBack: false,
			animated: false,
			model: context.cart,
			...options,
		}).open(done);
	}
}
