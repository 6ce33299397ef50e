import { create } from "classbin";
import type { AddressType } from "../addresses/addressValues";
import { AddressTypes } from "../addresses/addressValues";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { replaceAttributes } from "../core/records/replaceAttributes";
import { PriceType } from "../products/priceTypes";
import type Order from "./Order";

/**
 * Fills the records that belong to an order from an answer of the shop, and returns the rest
 * of the answer for the order's own attributes. An address that the answer lacks stays.
 */
export function parseOrder(
	order: Order,
	answer: Attributes,
	options?: object,
): Attributes {
	const {
		entries,
		deliveryAddress,
		billingAddress,
		subTotalWithoutDelivery,
		deliveryCost,
		totalPriceWithTax,
		totalPrice,
		productDiscountDetails,
		orderDiscountDetails,
		appliedVouchers,
		...record
	} = answer;
	order.entries.renew(readRecords(entries), options);

	const { AddressTypeShipping, AddressTypeBilling } = AddressTypes;
	if (deliveryAddress)
		order.shippingAddress = toAddress(deliveryAddress, AddressTypeShipping);
	if (billingAddress)
		order.billingAddress = toAddress(billingAddress, AddressTypeBilling);

	const read = (source: PriceType) => [answer, { source }] as const;
	const { OrderTotalBeforeFidelityDiscount } = PriceType;
	order.subTotalPrice.read(...read(PriceType.OrderSubtotal));
	order.deliveryPrice.read(...read(PriceType.OrderDelivery));
	order.totalPriceBeforeFidelityDiscount.read(
		...read(OrderTotalBeforeFidelityDiscount),
	);
	order.totalPrice.read(...read(PriceType.OrderTotal));

	for (const [promotions, details] of [
		[order.productDiscounts, productDiscountDetails],
		[order.orderDiscounts, orderDiscountDetails],
	] as const)
		if (details)
			promotions.add(readRecords(details), { parse: true, merge: true });
		else promotions.reset();
	replaceAttributes(order.coupon, readRecords(appliedVouchers)[0] ?? {});
	order.giftCards.reset(readRecords(record.giftcards));
	return record;
}

/** A new address has the customer's name by default. It is removed here, because the order can be for another person. */
function toAddress(address: Attributes, type: AddressType) {
	return create("Address", {}, { type }).clear({ silent: true }).set(address);
}
