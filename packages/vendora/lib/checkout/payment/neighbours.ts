import type { BaseView, State } from "paneworks";
import type Cart from "../../cart/Cart";
import type PlaceOrder from "../PlaceOrder";

interface CheckoutOptions {
	state?: State;
	model?: Cart | null;
}

/**
 * The screens of a checkout. Where one is registered under its own type, that takes the
 * place of the line here.
 */
declare module "classbin" {
	interface Classes {
		CheckoutModal?: {
			showModal(
				options: CheckoutOptions,
				done: (error?: unknown, isPurchased?: boolean) => void,
			): unknown;
		};
		PaymentCheckoutPage?: new (options: CheckoutOptions) => BaseView;
		ThankYouPage?: new (options: {
			state?: State;
			model: PlaceOrder;
		}) => BaseView;
	}
}
