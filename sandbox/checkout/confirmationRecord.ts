/*
 * Turns a finished order into the record for the app. Amounts are read from the bill in cents and
 * only formatted here, so they match what was charged. One Writer, made for the country and the
 * request, is shared with the helpers for entries, delivery and offers.
 */
import { offersIn } from "../carts/cartRecord";
import { deliveryMethodsIn } from "../carts/deliveryMethods";
import { deliveryRecord } from "../carts/deliveryRecord";
import { entryRecord } from "../carts/entryRecord";
import { Writer } from "../carts/Writer";
import type { Call } from "../http/call";
import type { Order } from "../orders/Order";

/** The record of an order that the app shows right after the payment. */
export function confirmationRecord(order: Order, call: Call) {
	const { bill, buyer, code, country, coupon, deliveryMethod } = order;
	const write = new Writer(country, call);
	const money = (cents: number) => write.money(cents);
	// When the country has no such method, this is undefined, and so is deliveryMode.
	const method = deliveryMethodsIn(country).find(
		({ code }) => code === deliveryMethod,
	);
	// A coupon turns promoEngineEnabled off. The loyalty fields exist only when the bill has
	// loyalty, and totalFidelity is 0 when no points were used.
	return {
		code,
		entries: bill.lines.map((line) => entryRecord(line, write)),
		user: { uid: `${country}|${buyer.email}`, name: buyer.name },
		paymentMode: { code: order.paymentMethod },
		paymentInfo: { billingAddress: order.billingAddress },
		deliveryAddress: order.shippingAddress,
		deliveryMode: method && deliveryRecord(method, bill.deliveryCost, write),
		giftcards: bill.payments.map(({ code, amount }) => ({
			code,
			amount: money(amount),
		})),
		...offersIn(bill, write, coupon),
		promoEngineEnabled: !coupon,
		...(bill.loyalty && {
			fidelityCardRewardPoints: bill.lines.reduce(
				(sum, { earnedPoints }) => sum + earnedPoints,
				0,
			),
			totalFidelity: money(bill.loyalty.used?.discount ?? 0),
		}),
		subTotal: money(bill.subTotal),
		subtotalWithoutDiscounts: money(bill.subTotal),
		deliveryCost: money(bill.deliveryCost),
		totalTax: money(bill.tax),
		totalPrice: money(bill.total),
		remainingToPay: money(bill.remainingToPay),
	};
}
