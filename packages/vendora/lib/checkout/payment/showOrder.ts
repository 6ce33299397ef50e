import context from "ambientbox";
import { requireClass } from "classbin";
import type { State } from "paneworks";
import { getUserId } from "../../core/signIn/user";
import type PlaceOrder from "../PlaceOrder";
import { cartOf, type Payment } from "./Payment";
import { isRead } from "./readOrder";
import { reportStep } from "./reportStep";
import { sayThatOrderIsTaken } from "./sayThatOrderIsTaken";

export interface ThankYouOptions extends Omit<Payment, "model"> {
	model?: PlaceOrder;
}

/** By then, the page of the order covers the page below it, also on a slow phone. */
export const ARRIVAL_MS = 600;

/**
 * Shows the order in the checkout. If that was closed during the payment, the order shows in the one
 * that the customer has opened since, or in a new one. If the page of the order can't be shown, a
 * dialog tells the customer about it.
 */
export function showOrder(order: PlaceOrder, payment: Payment): void {
	const { owner = env.API_USER_ANONYMOUS } = cartOf(payment);
	const isOwn = owner === getUserId();
	const isClosed = payment.state?.get("viewstack")?.el?.isConnected === false;
	const state = isClosed && isOwn ? findOpenCheckout() : payment.state;
	if (isRead(order) && (isOwn || !isClosed)) {
		try {
			if (state) openThankYouPage({ state, model: order });
			else
				requireClass("CheckoutModal").showModal({ model: order.cart, order });
			return;
		} catch (mistake) {
			queueMicrotask(() => {
				throw mistake;
			});
		}
	}
	showOrderDialog(order, state);
}

export function findOpenCheckout(): State | undefined {
	const { viewstack } = context;
	return viewstack
		.getFirstInstanceFromClassType(requireClass("CheckoutModal"))
		?.getState();
}

export function openThankYouPage({
	model,
	state = context.state,
	...others
}: ThankYouOptions): void {
	if (!model)
		throw new Error(
			"Cannot initialize the ThankYouPage without a PlaceOrder model",
		);
	const ThankYouPage = requireClass("ThankYouPage");
	new ThankYouPage({ ...others, state, model }).open();
}

function showOrderDialog(order: PlaceOrder, state?: State): void {
	const { totalPrice, totalTax, deliveryCost } = order.cart.attributes;
	order.set({ totalPrice, totalTax, deliveryCost, ...order.attributes });
	reportStep({ step: 5, order });
	sayThatOrderIsTaken({ code: order.get("code"), checkout: state });
}
