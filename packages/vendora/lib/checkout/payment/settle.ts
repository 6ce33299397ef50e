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
import { forgetUnclear, isInDoubt, keepUnclear } from "./unclear";

/**
 * After a payment went wrong: gives the order when the shop has made one all the same, and
 * throws otherwise. `isUnderWay` says that the shop may still be at work.
 */
export async function settle(
	payment: Payment,
	paymentMethodCode: string,
	failure: unknown,
	isUnderWay = false,
): Promise<PlaceOrder> {
	const cart = cartOf(payment);
	if (!isInDoubt(cart.getCode())) throw failure;
	const hasPaid = await isOrdered(cart, isUnderWay);
	if (hasPaid === undefined)
		throw new PaymentError(l("CHECKOUT->PAYMENT_UNCLEAR"));
	if (!hasPaid) {
		// A slow shop may come to it yet.
		if (!isUnderWay) forgetUnclear();
		throw failure;
	}
	const code = await findOrderCode(cart);
	return readOrder(create("PlaceOrder", { paymentMethodCode, code }, { cart }));
}

/** The same for a request that was to pay. */
export async function settleRequest(
	payment: Payment,
	paymentMethodCode: string,
	failure: Failure,
): Promise<PlaceOrder> {
	const cart = cartOf(payment);
	const { status = 0 } = failure;
	const verdict = judge(failure);
	const isUnclear = ["off", "silent", "unclear", "gone"].includes(verdict);
	if (isUnclear && status !== UNAUTHORIZED) keepUnclear(cart);
	else forgetUnclear();
	if (verdict === "refused") await checkShortage(cart);
	const isUnderWay = isUnclear && status !== UNAUTHORIZED;
	return settle(payment, paymentMethodCode, failure, isUnderWay);
}

/** Before anything is sent again: the order that an earlier payment has led to. */
export async function findEarlierOrder(
	payment: Payment,
	paymentMethodCode: string,
): Promise<PlaceOrder | undefined> {
	const isOpen = new Error("Nothing was ordered yet");
	try {
		return await settle(payment, paymentMethodCode, isOpen);
	} catch (failure) {
		if (failure === isOpen) return undefined;
		throw failure;
	}
}
