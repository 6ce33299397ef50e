import context from "ambientbox";
import type { State } from "paneworks";
import { l } from "../../core/country/localizations";
import type PlaceOrder from "../PlaceOrder";
import { reportStep } from "./reportStep";

/**
 * For an order whose page can't be shown: a dialog says that the shop has it, and where to
 * find it. Then the checkout closes.
 */
export function tellOfOrder(order: PlaceOrder, state?: State): void {
	const { totalPrice, totalTax, deliveryCost } = order.cart.attributes;
	order.set({ totalPrice, totalTax, deliveryCost, ...order.attributes });
	reportStep({ step: 5, order });
	sayThatOrderIsTaken(order.get("code"), () =>
		state?.trigger("purchase", order),
	);
}

export function sayThatOrderIsTaken(code = "", done?: () => void): void {
	const { auth, dialogs } = context;
	const message = auth.isLoggedIn()
		? l("CHECKOUT->ORDER_TAKEN_CUSTOMER", { code })
		: l("CHECKOUT->ORDER_TAKEN_GUEST", { code });
	dialogs.alert({ title: l("CHECKOUT_THANK_YOU->TITLE"), message }, done);
}
