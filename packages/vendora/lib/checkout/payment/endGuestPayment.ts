import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { findSentPayment, forgetSentPayment } from "./sentPayment";

/**
 * Called when a guest has signed in, and the guest's cart is gone. If the merge hasn't taken it into
 * the customer's cart, the shop has made an order from it, and the customer reads so: the app has
 * promised to tell the result of an unclear payment.
 */
export function endGuestPayment(cart: string, isMerged: boolean): void {
	const guest = env.API_USER_ANONYMOUS;
	if (findSentPayment(guest)?.cart !== cart) return;
	forgetSentPayment(guest);
	if (isMerged) return;
	const title = l("CHECKOUT_THANK_YOU->TITLE");
	const message = l("CHECKOUT->ORDER_TAKEN_GUEST", { code: "" });
	context.dialogs.alert({ title, message });
}
