import { create } from "classbin";
import { l } from "../../core/country/localizations";
import {
	type Failure,
	judge,
	UNAUTHORIZED,
} from "../../core/requests/failures";
import type PlaceOrder from "../PlaceOrder";
import { checkShortage } from "./checkShortage";
import { findOrderCode, hasSameGoods } from "./findOrderCode";
import { isOrdered } from "./isOrdered";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { isRead, readOrder } from "./readOrder";
import {
	mayBeOrdered,
	noteFailedPayment,
	notePromiseToTell,
	noteUnclearResult,
} from "./sentPayment";

/** How often the shop is asked for the order, once a second, while the customer waits. */
const CHECKS = 5;

/**
 * Finds the order that an earlier payment for this cart has made without the app's knowledge.
 * Undefined when there is none. Throws when the shop can't be asked.
 */
export async function findOrder(
	payment: Payment,
	paymentMethodCode: string,
	checks = 1,
): Promise<PlaceOrder | undefined> {
	const cart = cartOf(payment);
	if (!mayBeOrdered(cart.getCode())) return undefined;
	const hasPaid = await isOrdered(cart, { checks });
	if (hasPaid === undefined) throw createUnclearError();
	if (!hasPaid) return undefined;
	const code = await findOrderCode(cart);
	return readOrder(create("PlaceOrder", { paymentMethodCode, code }, { cart }));
}

/**
 * Reads an order that the payment's window has named. Any page in that window can name one. So it
 * only counts if it has the goods of the cart, or if the cart is gone.
 */
export async function readNamedOrder(order: PlaceOrder): Promise<PlaceOrder> {
	const { cart } = order;
	await readOrder(order);
	if (isRead(order) && hasSameGoods(cart, order.attributes)) return order;
	const hasPaid = await isOrdered(cart, { checks: CHECKS });
	if (hasPaid !== false) return order;
	noteUnclearResult();
	throw createUnclearError();
}

/**
 * Called after a payment has failed. If the shop has made an order in spite of that, returns the
 * order, and otherwise throws `failure`. `isUnclear` means that the shop may still be working on
 * the payment.
 */
export async function recoverOrder(
	payment: Payment,
	paymentMethodCode: string,
	failure: unknown,
	isUnclear = false,
): Promise<PlaceOrder> {
	if (isUnclear) noteUnclearResult();
	const checks = isUnclear ? CHECKS : 1;
	const order = await findOrder(payment, paymentMethodCode, checks);
	if (order) return order;
	if (!isUnclear) noteFailedPayment();
	throw failure;
}

/** Does the same as `recoverOrder` when the failed payment was a request of the app itself. */
export async function recoverOrderAfterRequest(
	payment: Payment,
	paymentMethodCode: string,
	failure: Failure,
): Promise<PlaceOrder> {
	if (failure.status === UNAUTHORIZED) {
		noteFailedPayment();
		throw failure;
	}
	if (!["gone", "refused"].includes(judge(failure)))
		return recoverOrder(payment, paymentMethodCode, createUnclearError(), true);
	// When the request arrives twice, the first one buys the cart, and the shop refuses the second.
	const order = await findOrder(payment, paymentMethodCode, 2);
	if (order) return order;
	noteFailedPayment();
	await checkShortage(cartOf(payment));
	throw failure;
}

/** The error for a payment whose result the customer will hear later. */
export function createUnclearError(): PaymentError {
	notePromiseToTell();
	return new PaymentError(l("CHECKOUT->PAYMENT_UNCLEAR"));
}
