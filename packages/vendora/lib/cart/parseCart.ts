import type { Attributes } from "../core/records/CoreModel";
import type Cart from "./Cart";
import CartEntry from "./CartEntry";
import { findLine } from "./findLine";
import { replaceAttributes } from "./replaceAttributes";

/** The loyalty card's figures: nothing tells more than 0 where there is no card. */
const LOYALTY = [
	"fidelityCardNumber",
	"fidelityCardPointsToNextStep",
	"fidelityCardRewardPoints",
	"fidelityCardUsablePoints",
	"fidelityCardUsedPoints",
	"totalFidelityDiscountAvailable",
	"fidelityDiscountsAvailable",
	"totalFidelity",
];

/**
 * Gives each part of the cart its piece of an answer, and the rest back for the cart's
 * own attributes. An address or a way of delivery that the answer lacks stays as it is.
 */
export function parseCart(cart: Cart, answer: Attributes): Attributes {
	const {
		entries = [],
		productDiscountDetails = [],
		orderDiscountDetails = [],
		appliedVouchers,
		deliveryAddress,
		paymentAddress,
		deliveryMode,
		zoneDeliveryMode,
		...record
	} = answer;
	resetLines(cart, entries);
	cart.productDiscounts.reset(productDiscountDetails, { parse: true });
	cart.orderDiscounts.reset(orderDiscountDetails, { parse: true });
	replaceAttributes(cart.coupon, appliedVouchers?.[0] ?? {});
	if (deliveryAddress) {
		replaceAttributes(cart.shippingAddress, deliveryAddress);
		cart.shippingAddress.refreshStoreInfo();
	}
	if (paymentAddress) replaceAttributes(cart.billingAddress, paymentAddress);
	if (deliveryMode) {
		const method = cart.deliveryMethod.parse(deliveryMode);
		replaceAttributes(cart.deliveryMethod, method);
	}
	cart.giftCards.reset(record.giftcards ?? []);
	if (zoneDeliveryMode) record.deliveryMode = zoneDeliveryMode;
	for (const name of LOYALTY) record[name] ||= null;
	return record;
}

/** The customer goes on seeing the numbers that the shop hasn't heard of yet. */
function resetLines({ entries }: Cart, answers: Attributes[]): void {
	const lines = answers
		.map(
			(answer) => new CartEntry(answer, { parse: true, collection: entries }),
		)
		.filter((line) => !line.isNew());
	for (const former of entries.models)
		if (former.isAhead()) findLine(lines, former)?.set(former.pick("quantity"));
	entries.reset(lines);
}
