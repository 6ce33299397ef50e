/*
 * Turns an order into the record that the back end answers with. `orderRecord` makes one `Writer`
 * for the order's country and the call, and hands it on to the helpers for rows, returns, offers
 * and delivery. Amounts stay in cents until that writer turns them into money. The date shown to
 * the customer and the answer of `canReturn` both come from `lastDayOf`, so the two can't
 * disagree. `readReturn` asks `canReturn` again when a return is requested.
 */
import { offersIn } from "../carts/cartRecord";
import { COLLECTION, deliveryMethodsIn } from "../carts/deliveryMethods";
import { deliveryRecord } from "../carts/deliveryRecord";
import { Writer } from "../carts/Writer";
import type { Address } from "../customers/Customer";
import { writeDay, writeTime } from "../customers/times";
import { settingsOf } from "../features/country-settings/countries";
import type { Call } from "../http/call";
import type { Order } from "./Order";
import { returnRecords, rowRecord } from "./rowRecord";
import { stateOf } from "./states";

const THIRTY_DAYS_MS = 30 * 24 * 3600 * 1000;

/** An order's record in the answers of the back end. */
export function orderRecord(order: Order, call: Call) {
	const { bill, code, country, coupon, placed, returns, rows } = order;
	const write = new Writer(country, call);
	const money = (cents: number) => write.money(cents);
	const { status, text } = stateOf(order);
	const isReturnable = canReturn(order);
	// An exchange is a kind of return, so it needs an open return period as well as a country
	// whose settings allow it.
	const isChangeable = isReturnable && settingsOf(country).exchange;
	// Both are 0 when no loyalty points were used. `bill.total` counts as already reduced by the
	// discount, so the sums below add it back: with a total of 10000, delivery of 500 and a
	// discount of 1000, the subtotal is 10500 and the price with tax 11000.
	const { discount = 0, points = 0 } = bill.loyalty?.used ?? {};
	return {
		code,
		placed: writeTime(placed),
		created: writeTime(placed),
		status,
		statusDisplay: write.text(text),
		returnable: isReturnable ? "Y" : "N",
		changeable: isChangeable ? "Y" : "N",
		returnableDate: writeDay(lastDayOf(order)),
		entries: [
			...rows.map((row) => rowRecord(order, row, write)),
			...returns.flatMap((back) => returnRecords(back, write)),
		],
		subTotalWithoutDelivery: money(bill.total - bill.deliveryCost + discount),
		deliveryCost: money(bill.deliveryCost),
		totalPriceWithTax: money(bill.total + discount),
		totalPrice: money(bill.total),
		// All prices include the tax.
		totalTax: money(0),
		totalFidelityDiscountAvailable: money(discount),
		fidelityCardRewardPoints: rows.reduce(
			(sum, { earnedPoints, state }) =>
				state === "cancelled" ? sum : sum + earnedPoints,
			0,
		),
		fidelitySpentPoints: points,
		...(coupon && { promoCode: coupon }),
		...offersIn(bill, write, coupon),
		giftcards: bill.payments.map(({ code, amount }) => {
			// This `code` belongs to the payment, and hides the order's `code` inside the
			// callback.
			return { code, amount: money(amount) };
		}),
		deliveryMode: deliveryIn(order, write),
		deliveryAddress: addressRecord(order.shippingAddress),
		billingAddress: addressRecord(order.billingAddress),
	};
}

/** Whether the order can still be returned. */
export function canReturn(order: Order): boolean {
	// One piece that isn't cancelled is enough to keep the order returnable. An order without rows
	// counts as gone, because `every` is true for an empty list.
	const isGone = order.rows.every(({ state }) => state === "cancelled");
	// Compares written days, not moments, so `writeDay` must give values that sort by date.
	return !isGone && writeDay(lastDayOf(order)) >= writeDay(new Date());
}

function lastDayOf({ placed }: Order): Date {
	// Adds 30 times 24 hours, not calendar days, so the local hour can shift when the clocks
	// change in between.
	return new Date(placed.getTime() + THIRTY_DAYS_MS);
}

/** Orders use another code for the collection in a store than carts do. */
function deliveryIn({ bill, country, deliveryMethod }: Order, write: Writer) {
	const methods = deliveryMethodsIn(country);
	const method = methods.find(({ code }) => code === deliveryMethod);
	// The country may not offer the order's delivery method. The record then has no delivery mode,
	// instead of failing.
	if (!method) return undefined;
	const record = deliveryRecord(method, bill.deliveryCost, write);
	// The new code must come after the spread, or the cart's code would win.
	return deliveryMethod === COLLECTION ? { ...record, code: "CC-GLS" } : record;
}

/** An order writes the country as a record, and the tax code under another name. */
function addressRecord(address: Address | undefined) {
	if (!address) return undefined;
	const { country, fiscalCode } = address;
	// The address holds a plain code: "it" becomes "IT", both in `countryIso` and in the record
	// that replaces `country` after the spread.
	const isocode = String(country).toUpperCase();
	return {
		...address,
		country: { isocode },
		countryIso: isocode,
		...(fiscalCode ? { fiscaCode: fiscalCode } : {}),
	};
}
