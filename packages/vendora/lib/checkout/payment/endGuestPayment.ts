import { sayThatOrderIsTaken } from "./sayThatOrderIsTaken";
import { findSentPayment, forgetSentPayment } from "./sentPayment";

/**
 * Called when a guest has signed in, and the guest's cart is gone. If it can't have been merged into
 * the customer's cart, the shop has made an order from it, and the customer reads so: the app has
 * promised to tell the result of an unclear payment.
 */
export function endGuestPayment(cart: string, isMerged: boolean): void {
	const guest = env.API_USER_ANONYMOUS;
	if (findSentPayment(guest)?.cart !== cart) return;
	forgetSentPayment(guest);
	if (!isMerged) sayThatOrderIsTaken({ isCustomers: false });
}
