import type { BaseViewOptions } from "paneworks";
import type Cart from "../Cart";

/** For the blocks of the cart's page. */
export interface CartViewOptions extends BaseViewOptions {
	model: Cart;
}
