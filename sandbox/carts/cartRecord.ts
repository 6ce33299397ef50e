/*
 * Reckons a cart once with `billOf`, then writes that one bill as a record, so that the sums, the
 * lines and the discounts agree. A `Writer` made for the cart's country and the call turns cents
 * into amounts and picks the language. Helpers build the fields for offers and loyalty, which are
 * spread into the same flat record, where a later field would replace an earlier one of the same
 * name.
 */
import { pointsToNextStep } from "../customers/loyaltyCards";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import { addressesOf } from "./addresses";
import { billOf, methodOf } from "./billOf";
import type { Cart } from "./Cart";
import { deliveryRecord } from "./deliveryRecord";
import { entryRecord } from "./entryRecord";
import { promotionRecord } from "./promotionRecord";
import type { Bill } from "./reckoning/reckon";
import { Writer } from "./Writer";

/** A whole cart as the back end gives it. */
export function cartRecord(sandbox: Sandbox, cart: Cart, call: Call) {
	const { country, coupon, entries } = cart;
	const bill = billOf(sandbox, cart);
	const write = new Writer(country, call);
	const money = (cents: number) => write.money(cents);
	// The same lookup as in `billOf`, so the record names the method whose cost was counted.
	// Without a method, `deliveryMode` is undefined.
	const method = methodOf(cart);
	const { hasPromotions } = sandbox.carts;
	return {
		code: cart.code,
		guid: cart.guid,
		totalUnitCount: entries.reduce((sum, { quantity }) => sum + quantity, 0),
		entries: bill.lines.map((line) => entryRecord(line, write)),
		subTotal: money(bill.subTotal),
		totalPrice: money(bill.total),
		totalTax: money(bill.tax),
		deliveryCost: money(bill.deliveryCost),
		remainingToPay: money(bill.remainingToPay),
		...offersIn(bill, write, coupon),
		promoEngineEnabled: !coupon,
		promoEngineTimeout: !coupon && !hasPromotions,
		giftcards: bill.payments.map(({ code, amount }) => ({
			code,
			amount: money(amount),
		})),
		deliveryMode: method && deliveryRecord(method, bill.deliveryCost, write),
		...addressesOf(sandbox, cart),
		...loyaltyIn(sandbox, cart, bill, write),
	};
}

/** The discount of a coupon counts in the sums, but isn't listed among the promotions. */
export function offersIn({ reductions }: Bill, write: Writer, coupon?: string) {
	// Two knits in a cart of five pieces can give 3596 from KNIT2 and 2335 from FIVE10: the first
	// counts under products, the second under the order.
	const products = reductions.filter(({ offer }) => !offer.isForOrder);
	const order = reductions.filter(({ offer }) => offer.isForOrder);
	const total = (offers: Bill["reductions"]) =>
		write.money(offers.reduce((sum, { amount }) => sum + amount, 0));
	const details = (offers: Bill["reductions"]) =>
		coupon
			? []
			: offers.map(({ offer, amount }) =>
					promotionRecord(offer, amount, write),
				);
	return {
		productDiscounts: total(products),
		orderDiscounts: total(order),
		productDiscountDetails: details(products),
		orderDiscountDetails: details(order),
		appliedVouchers: coupon ? [{ code: coupon }] : [],
	};
}

/** Adds no fields for a customer without a loyalty card. */
function loyaltyIn(
	{ customers }: Sandbox,
	{ country, owner }: Cart,
	{ loyalty, lines }: Bill,
	write: Writer,
) {
	const card = customers.find(owner)?.loyaltyCard;
	// `loyalty` is missing from the bill if `billOf` found no card. Its `available` keeps the
	// order of the steps, smallest first, so the last one is the largest discount on offer; the
	// steps are alternatives and aren't added up. `used` is missing when the wanted discount isn't
	// available, and then counts as 0.
	if (!card || !loyalty) return {};
	const { available, used } = loyalty;
	return {
		fidelityCardNumber: card.number,
		fidelityCardUsablePoints: card.usablePoints,
		fidelityCardUsedPoints: used?.points ?? 0,
		fidelityCardRewardPoints: lines.reduce(
			(sum, { earnedPoints }) => sum + earnedPoints,
			0,
		),
		fidelityCardPointsToNextStep: pointsToNextStep(card, country),
		fidelityDiscountsAvailable: available.map(({ discount }) => ({
			value: discount / 100,
		})),
		totalFidelityDiscountAvailable: write.money(
			available.at(-1)?.discount ?? 0,
		),
		totalFidelity: write.money(used?.discount ?? 0),
		canApplyFidelityDiscount: available.length > 0,
	};
}
