import type { BaseViewOptions } from "paneworks";
import type Cart from "../Cart";

/** The options of each block on the cart's page. */
export interface CartViewOptions extends BaseViewOptions {
	model: Cart;
}
