import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { readTexts } from "../core/records/readTexts";
import { renew } from "../core/records/renew";
import { replaceAttributes } from "../core/records/replaceAttributes";
import type Cart from "./Cart";
import CartEntry from "./CartEntry";
import { findLine } from "./findLine";

/** The figures of the loyalty card. An answer of 0 or an empty text becomes null, which means "no card". */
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

/** These attributes stay when an answer lacks them. All others are removed then. */
const KEPT = ["code", "guid", "anonymousCartGuid"];

/**
 * Hands each part of the cart its piece of an answer, and returns the rest for the cart's own
 * attributes. An address or a delivery method that the answer lacks stays as it is, unless the
 * answer is about another cart than before.
 */
export function parseCart(cart: Cart, answer: Attributes): Attributes {
	const missing = answer.code === cart.get("code") ? undefined : {};
	const {
		entries,
		productDiscountDetails,
		orderDiscountDetails,
		appliedVouchers,
		deliveryAddress = missing,
		paymentAddress = missing,
		deliveryMode = missing,
		zoneDeliveryMode,
		...record
	} = answer;
	const parse = { parse: true };
	resetLines(cart, readRecords(entries));
	cart.productDiscounts.reset(readRecords(productDiscountDetails), parse);
	cart.orderDiscounts.reset(readRecords(orderDiscountDetails), parse);
	replaceAttributes(cart.coupon, readRecords(appliedVouchers)[0] ?? {});
	if (deliveryAddress)
		replaceAttributes(cart.shippingAddress, readTexts(deliveryAddress));
	// A guest's store comes from the device's settings, not from the answer.
	cart.shippingAddress.refreshStoreInfo();
	if (paymentAddress)
		replaceAttributes(cart.billingAddress, readTexts(paymentAddress));
	if (deliveryMode) {
		const method = cart.deliveryMethod.parse(deliveryMode);
		replaceAttributes(cart.deliveryMethod, method);
	}
	cart.giftCards.reset(readRecords(record.giftcards));
	// A shop can leave out the number of an empty cart.
	record.totalUnitCount = Number(record.totalUnitCount ?? 0);
	if (zoneDeliveryMode) record.deliveryMode = zoneDeliveryMode;
	for (const name of LOYALTY) record[name] ||= null;
	return renew(cart.attributes, record, KEPT);
}

/**
 * A line that the shop still has stays the same record. Otherwise its row would be built again
 * while the customer may be touching it. A line that the stock check refused stays marked until its
 * quantity changes.
 */
function resetLines(cart: Cart, answers: Attributes[]): void {
	const { entries } = cart;
	const lines = answers
		.map((answer) => {
			const former = entries.get(answer.entryNumber);
			const known = former?.isFor(answer.product) ? former : undefined;
			const isRefused =
				known?.get("_serverErrorOutOfStock") &&
				known.savedQuantity === Number(answer.quantity);
			const line =
				known?.parent === cart
					? known.update(answer)
					: new CartEntry(answer, { parse: true, collection: entries });
			if (isRefused) line.set("_serverErrorOutOfStock", true);
			return line;
		})
		.filter((line) => !line.isNew());
	const hasOthers = lines.some((line, index) => line !== entries.at(index));
	if (!hasOthers && lines.length === entries.length) return;
	for (const former of entries.models)
		if (former.isAhead()) findLine(lines, former)?.set(former.pick("quantity"));
	entries.reset(lines);
}
