/*
 * Checks that a cart can be paid for and the resulting order read back. The first tests fill a
 * cart made anew for each test, save a payment against it, then look at the fetched order or the
 * reloaded cart. The table at the end saves nothing: it feeds answers to the order's parser and
 * compares attributes and method results.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { Backbone } from "modelbase";
import { beforeEach, expect, test } from "vitest";
import { signIn } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import Cart from "../cart/Cart";
import { request } from "../core/requests/promises";
import PlaceOrder from "./PlaceOrder";
import type { PlaceOrderAttributes } from "./PlaceOrderAttributes";

const COAT = skuOf("Arona", "camel");

useApp({ restart: true, views: true });
let cart: Cart;

beforeEach(() => {
	cart = new Cart();
	context.cart = cart;
});

/**
 * The callback is the promise's own resolve function, so an error handed to it doesn't reject
 * here.
 */
const buy = (sku: string) =>
	new Promise((done) => cart.addProduct(sku, 1, "", done));

const save = (record: Backbone.Model<object>) =>
	request<{ order: { code: string } }>((handlers) =>
		record.save(null, { ...handlers }),
	);

test("a saved card pays, and the order can be read", async () => {
	await signIn();
	await buy(COAT);
	const payment = create(
		"FastCheckoutPayment",
		{ cardPk: "8796421980202", cvvVerified: "true", issueNumber: "737" },
		{ cart },
	);
	const { order } = await save(payment);
	// Saving copies the attributes for the request and then unsets `issueNumber`, so 737 is sent
	// but no longer held.
	expect(JSON.stringify(payment)).not.toContain("737");

	// A read builds its URL from the user's id and `code`, so `code` must be set before the fetch.
	const attributes = { paymentMethodCode: "creditcard", code: order.code };
	const placed = new PlaceOrder(attributes, { cart });
	await request((handlers) => placed.fetch({ ...handlers }));
	expect(placed.attributes).toMatchObject({
		code: order.code,
		paymentMethodCode: "creditcard",
		paymentMode: "creditcard",
		totalPrice: { value: 399 },
	});
	expect(placed.getUserEmail()).toBe("giulia.ferri@calvory.example");
	// An order without entries would count as digital, so false also shows that the coat's entry
	// was read.
	expect(placed.isDigitalCart()).toBe(false);
});

test("a gift card that doesn't cover the amount stays in a guest's cart until it is removed", async () => {
	await buy(COAT);
	const giftCard = { paymentMethodCode: "giftcard", code: "6034512098760250" };
	const order = new PlaceOrder(giftCard, { cart });
	await expect(save(order)).rejects.toMatchObject({ status: 402 });
	const reload = () => new Promise((done) => cart.reload(done));
	await reload();
	// The refused payment still leaves the card in the cart, where it covers 180.50 of the coat's
	// 399.
	expect(cart.getRemainingToPay()).toBe(218.5);

	const [card] = cart.giftCards.models;
	await request((handlers) =>
		card?.destroy({ wait: true, cart, ...handlers } as object),
	);
	await reload();
	expect(cart.getRemainingToPay()).toBe(399);
});

const euros = (value: number) => ({ value, currencyIso: "EUR" });
const paid = { code: "6034", amount: euros(20) };

// The last object maps method names to expected answers. In the first case the empty mode code
// falls back to "creditcard", the one gift card makes the payment a multiple one, and missing
// entries count as digital.
test.each<[string, object, Partial<PlaceOrderAttributes>, object]>([
	[
		"paid with a card and a gift card",
		{ paymentMode: { code: "" }, giftcards: [paid] },
		{ paymentMode: "creditcard" },
		{ hasMultiplePayments: true, getPromoNumber: 0, isDigitalCart: true },
	],
	[
		"paid with gift cards alone",
		{ paymentMode: { code: "giftcard" }, giftcards: [paid, paid] },
		{ paymentMode: "giftcard" },
		{ hasMultiplePayments: false },
	],
	[
		"with null in place of its lists",
		{ giftcards: null, productDiscountDetails: null, appliedVouchers: null },
		{ paymentMode: "creditcard" },
		{ hasMultiplePayments: false, hasPromotions: false, getUserEmail: null },
	],
	[
		"with a promotion",
		{
			promoEngineEnabled: true,
			productDiscounts: euros(10),
			productDiscountDetails: [{ discountCode: "KNITS", diff: euros(10) }],
		},
		{},
		{ hasPromotions: true, hasAppliedCoupon: false },
	],
	[
		"with a coupon",
		{ productDiscounts: euros(10), user: { uid: "ana@calvory.example" } },
		{},
		{ hasAppliedCoupon: true, getUserEmail: "ana@calvory.example" },
	],
	[
		"whose product has a text in place of the flag for gift cards",
		{ entries: [{ product: { giftcard: "true" } }] },
		{},
		{ isDigitalCart: false },
	],
])("reads an order %s", (_, order, attributes, answers) => {
	const record = new PlaceOrder({ order }, { cart, parse: true });
	expect(record.attributes).toMatchObject(attributes);
	// The name is compared along with the answer, so a failure tells which method was wrong.
	for (const [name, answer] of Object.entries(answers))
		expect([name, record[name as "hasPromotions"]()]).toEqual([name, answer]);
});
