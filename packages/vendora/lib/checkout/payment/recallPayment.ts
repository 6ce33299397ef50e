import context from "ambientbox";
import { create } from "classbin";
import { getUserId } from "../../core/signIn/user";
import { findOrderCode } from "./findOrderCode";
import { isOrdered } from "./isOrdered";
import { lookForOrder } from "./lookForOrder";
import { sayThatOrderIsTaken } from "./sayThatOrderIsTaken";
import { findSentPayment, forgetSentPayment } from "./sentPayment";
import { findOpenCheckout } from "./showOrder";

/**
 * Called after the app was closed during a payment. Tells the customer if the payment has led
 * to an order, and otherwise goes on looking for one.
 */
export async function recallPayment(): Promise<void> {
	const sent = findSentPayment();
	if (!sent) return;
	const name = context.auth.isLoggedIn() ? "code" : "guid";
	const cart = create("Cart", { [name]: sent.cart });
	cart.owner = getUserId();
	const tell = async () => {
		const code = await findOrderCode(cart);
		forgetSentPayment();
		sayThatOrderIsTaken({ code, checkout: findOpenCheckout() });
		// The screen may still show the cart that was bought.
		context.cart.reload();
	};
	if (await isOrdered(cart, { tries: 1 })) await tell();
	else lookForOrder(cart, tell);
}
