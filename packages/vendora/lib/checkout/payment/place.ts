import { create } from "classbin";
import type { Failure } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import type PlaceOrder from "../PlaceOrder";
import { checkCart } from "./checkCart";
import { findOrderCode } from "./findOrderCode";
import { cartOf, type Payment } from "./Payment";
import { readOrder } from "./readOrder";
import { recoverOrderAfterRequest } from "./recoverOrder";
import { noteSentPayment } from "./sentPayment";

interface Answer {
	order?: { id?: string; code?: string };
}

interface Means {
	paymentMethodCode: string;
	/** The code of a gift card. */
	code?: string;
	/** The wallet's name, and the approval that it gave. */
	paymentId?: string;
	authorizationId?: string;
}

/** Pays for the cart with one request, which isn't repeated, and returns the order. */
export async function place(
	payment: Payment,
	means: Means,
): Promise<PlaceOrder> {
	const cart = cartOf(payment);
	await checkCart(payment);
	const order = create("PlaceOrder", {}, { cart });
	const attributes = { ...means, conditions: true, privacy: true };
	noteSentPayment(cart);
	try {
		const answer = await request<Answer | null>((handlers) =>
			order.save(attributes, handlers),
		);
		order.set("code", answer?.order?.code ?? (await findOrderCode(cart)));
	} catch (failure) {
		const { paymentMethodCode } = means;
		return recoverOrderAfterRequest(
			payment,
			paymentMethodCode,
			failure as Failure,
		);
	}
	return readOrder(order);
}
