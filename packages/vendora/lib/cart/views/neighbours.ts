import factory from "classbin";
import type { BaseView, BaseViewOptions } from "paneworks";
import type Cart from "../Cart";

interface LoyaltyOptions extends BaseViewOptions {
	model: Cart;
}

/**
 * What the cart's page uses of other features, and leaves out where it isn't registered.
 * A feature that declares its own takes the place of the line here.
 */
declare module "classbin" {
	interface Classes {
		CartFidelityView?: new (options: LoyaltyOptions) => BaseView;
	}
}

/** Whether all of them are registered by now. */
export function areThere(...names: string[]): boolean {
	return names.every((name) => factory.registeredTypes[name] !== undefined);
}

/** Whether a way leads on from the cart. A guest is asked on it whether she will sign in. */
export function canCheckOut(): boolean {
	return areThere("CheckoutController", "CheckoutModal", "SignInModal");
}
