import { create } from "classbin";
import { l } from "../../core/country/localizations";
import {
	type Failure,
	judge,
	UNAUTHORIZED,
} from "../../core/requests/failures";
import type PlaceOrder from "../PlaceOrder";
import { checkShortage } from "./checkShortage";
import { findOrderCode } from "./findOrderCode";
import { isOrdered } from "./isOrdered";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { readOrder } from "./readOrder";
import { isInDoubt, noteFailure, noteUnclear } from "./unclear";

/** The customer waits while the shop is asked so often, once a second. */
const LOOKS = 5;

/**
 * The order that has come of an unclear payment for this cart. Undefined when there is none.
 * Throws when the shop can't be asked.
 */
export async function findOrder(
	payment: Payment,
	paymentMethodCode: string,
	looks = 1,
): Promise<PlaceOrder | undefined> {
	const cart = cartOf(payment);
	if (!isInDoubt(cart.getCode())) return undefined;
	const hasPaid = await isOrdered(cart, { looks });
	if (hasPaid === undefined) throw describeDoubt();
	if (!hasPaid) return undefined;
	const code = await findOrderCode(cart);
	return readOrder(create("PlaceOrder", { paymentMethodCode, code }, { cart }));
}

/**
 * After a payment has failed: gives the order if the shop has made one all the same, and
 * throws `failure` otherwise. `isUnclear` says that the shop may still be working on it.
 */
export async function settle(
	payment: Payment,
	paymentMethodCode: string,
	failure: unknown,
	isUnclear = false,
): Promise<PlaceOrder> {
	if (isUnclear) noteUnclear();
	const looks = isUnclear ? LOOKS : 1;
	const order = await findOrder(payment, paymentMethodCode, looks);
	if (order) return order;
	if (!isUnclear) noteFailure();
	throw failure;
}

/** The same for a request that was to pay. */
export async function settleRequest(
	payment: Payment,
	paymentMethodCode: string,
	failure: Failure,
): Promise<PlaceOrder> {
	if (!isTurnedDown(failure))
		return settle(payment, paymentMethodCode, describeDoubt(), true);
	noteFailure();
	if (failure.status !== UNAUTHORIZED) await checkShortage(cartOf(payment));
	throw failure;
}

/**
 * Whether the shop has surely done nothing. If it says that the cart is gone, the same request
 * may have bought it a moment before, and arrived twice.
 */
function isTurnedDown(failure: Failure): boolean {
	return judge(failure) === "refused" || failure.status === UNAUTHORIZED;
}

function describeDoubt(): PaymentError {
	return new PaymentError(l("CHECKOUT->PAYMENT_UNCLEAR"));
}
