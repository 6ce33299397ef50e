/*
 * Runs `CheckoutController` from the opening of the checkout to the order, against a test shop
 * whose stock, answers and charges the tests can set or read. The cart and the requests are real,
 * while the checkout modal and the loading screen are mocks that show how far the controller got.
 * Tests that change the stock put it back, since later ones buy the same coat.
 */
import context from "ambientbox";
import { create, override } from "classbin";
import { PageView } from "paneworks";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ShellBrowser } from "../../../../tests/support/ShellBrowser";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import Cart from "../cart/Cart";
import { answerOf } from "../core/requests/promises";
import CheckoutController from "./CheckoutController";
import type PlaceOrder from "./PlaceOrder";

const COLLECTION = "Click-and-Collect-GLS-QZ";
const GIFT_CARD = "0999001000030";
const COAT = skuOf("Arona", "camel");

const loadingScreen = { show: vi.fn(), hide: vi.fn(), tellAgain() {} };
const showModal = vi.fn();
const analytics = vi.fn();

const shop = useApp({
	restart: true,
	views: true,
	country: { fastCheckout: true },
});

beforeAll(async () => {
	override("CheckoutModal", { showModal });
	// A plain page takes the place of the thank-you page. It still keeps the options it was
	// created with, which a test below reads.
	override("ThankYouPage", PageView);
	Object.assign(context, { loadingScreen });
});

beforeEach(() => {
	// This forgets the calls but not the implementations, so tests in which the modal must answer
	// say so themselves.
	vi.clearAllMocks();
	context.pubsub.on("analytics", analytics);
	context.collections = { creditCards: create("CreditCards") };
	context.state = openScreen();
	context.cart = new Cart();
	window.plugins = { inAppBrowser: new ShellBrowser() as never };
});

const fillCart = () =>
	answerOf((done) => context.cart.addProduct(COAT, 1, done));

/**
 * An error given to the callback becomes a rejection of the promise.
 */
const open = () =>
	answerOf((done) => CheckoutController.openCheckoutModal(done));

/** The names of the events that the analysts got, and the last report. */
function reported() {
	const names = analytics.mock.calls.map(([name]) => name);
	// Without any event there is no last call, and the report stays undefined.
	const [, report] = analytics.mock.lastCall ?? [];
	return { names, report };
}

test("an empty cart can't be bought, and the app isn't covered", async () => {
	await expect(open()).rejects.toThrow(
		"You cannot proceed to purchase as your shopping cart is empty",
	);
	expect(loadingScreen.show).not.toHaveBeenCalled();
	expect(showModal).not.toHaveBeenCalled();
});

test("the checkout opens unless something has sold out, which it marks", async () => {
	showModal.mockImplementation((_options, done) => done(null, true));
	await fillCart();
	expect(await open()).toBe(true);
	expect(context.cart.paymentMethods.pluck("code")).toContain("creditcard");

	await shop.setStock(COAT, 0);
	await expect(open()).rejects.toMatchObject({ status: 409 });
	// The stock is back before the checks, because the line can lose its mark only when the shop
	// accepts one more piece.
	await shop.setStock(COAT, 3);
	const [line] = context.cart.entries.models;
	expect(line?.get("_serverErrorOutOfStock")).toBe(true);
	await answerOf((done) => line?.addQuantity(1, done));
	expect(line?.get("_serverErrorOutOfStock")).toBeUndefined();
	// Two attempts, but the modal opened just for the first. The loading screen was hidden after
	// both, also after the failure.
	expect(showModal).toHaveBeenCalledOnce();
	expect(loadingScreen.hide).toHaveBeenCalledTimes(2);
});

test("a cart without a delivery method gets the first one on offer", async () => {
	showModal.mockImplementation((_options, done) => done(null, true));
	await fillCart();
	const { deliveryMethod } = context.cart;
	// The method is emptied by hand, so the code that is checked below must have come from the
	// shop's offer.
	deliveryMethod.clear();
	await open();
	expect(deliveryMethod.get("code")).toBe(env.BASE_DELIVERY_METHOD);
	expect(context.cart.deliveryMethods.length).toBeGreaterThan(0);
});

test("an order to collect needs a store, unless it only has gift cards", async () => {
	const { cart } = context;
	await signIn();
	await fillCart();
	await answerOf((done) => cart.changeDeliveryMethod(COLLECTION, done));
	await expect(open()).rejects.toThrow("choose the store");
	// While a store is still to be chosen, no home address may be used in its place.
	expect(CheckoutController.getSelectedShippingAddress()).toBeUndefined();

	const names = { nameFrom: "Giulia", nameTo: "Anna", email: "a@b.it" };
	const giftCard = { code: GIFT_CARD, amount: 50, ...names };
	// The gift card goes in before the coat goes out, so the cart isn't empty in between. With the
	// goods gone, no store is needed and the customer's own address counts again.
	await answerOf((done) => cart.addGiftCard(giftCard, done));
	await answerOf((done) => cart.removeEntry(0, done));
	showModal.mockImplementation((_options, done) => done(null, true));
	expect(await open()).toBe(true);
	expect(CheckoutController.getSelectedShippingAddress()?.get("label")).toBe(
		"Casa",
	);
	await shop.expireCart(String(cart.getCode()));
});

test.each(["it", "eu"])(
	"when the shop refuses a quantity, the checkout doesn't open (%s)",
	async (region) => {
		enterCountry({ region });
		await fillCart();
		const [line] = context.cart.entries.models;
		// The change isn't awaited, so the checkout starts while it is still under way. The shop
		// refuses 90 more pieces with a 400, and the waiting checkout ends as aborted. Awaiting
		// both together leaves neither rejection unhandled.
		const change = answerOf((done) => line?.addQuantity(90, done));
		await Promise.all([
			expect(change).rejects.toMatchObject({ status: 400 }),
			expect(open()).rejects.toMatchObject({ statusText: "abort" }),
		]);
		expect(showModal).not.toHaveBeenCalled();
	},
);

test("abroad the partner's checkout opens, and the cart is read again after it", async () => {
	enterCountry({ region: "eu" });
	await fillCart();
	const navigate = vi.fn();
	Object.assign(context, { page: { navigate } });
	// The code is read beforehand, because the cart is emptied after the payment and couldn't be
	// matched with the charge then.
	const { code } = context.cart.attributes;
	await open();
	// The stand-in for the in-app browser pays there, and returns to the app.
	await vi.waitFor(() =>
		expect(navigate).toHaveBeenCalledWith("home", { trigger: true }),
	);
	await vi.waitFor(() => expect(context.cart.isEmpty()).toBe(true));
	const charges = await shop.charges();
	expect(charges.at(-1)?.cart).toBe(code);
	expect(showModal).not.toHaveBeenCalled();
});

// These errors are thrown at once and don't go to the callback. The model is null on purpose:
// leaving it out makes the controller take the cart of the app, as the calls further down do.
test.each([
	[{}, "Cannot proceed with checkout without a paymentMethod!"],
	[
		{ paymentMethod: "creditcard", model: null },
		"Cannot proceed with checkout without a cart!",
	],
	[{ paymentMethod: "cash" }, "Invalid payment method"],
])("a call without what a payment needs throws: %j", (request, message) => {
	expect(() => CheckoutController.payCart(request)).toThrow(message);
});

test("closing the card's form ends the payment without a request or an error", async () => {
	override("CreditCardModal", {
		showModal(_options: object, done: () => void) {
			// The callback comes later, as from a real form, so the controller already has the
			// object with `close` by then.
			setTimeout(done);
			return { close() {} };
		},
	});
	await fillCart();
	// Filling the cart made requests of its own. Forgetting them leaves those of the payment, of
	// which there must be none.
	await shop.forgetCalls();
	const request = { paymentMethod: "creditcard" };
	expect(
		await answerOf((done) => CheckoutController.payCart(request, done)),
	).toBeUndefined();
	expect(await shop.calls()).toEqual([]);
});

test.each(["creditcard", "braintree"])(
	"goods that sell out before the payment aren't charged, but marked in the cart: %s",
	async (paymentMethod) => {
		override("CreditCardModal", {
			showModal(_options: object, done: (error: null, card: object) => void) {
				setTimeout(() => done(null, { toJSON: () => ({}), clear() {} }));
				return { close() {} };
			},
		});
		await fillCart();
		// Earlier tests may have charged something, so the number before the payment is compared
		// with the number after it.
		const { length } = await shop.charges();
		// The goods sell out after they are in the cart, so the shop can refuse them only when the
		// payment begins.
		await shop.setStock(COAT, 0);
		const work = answerOf((done) =>
			CheckoutController.payCart({ paymentMethod }, done),
		);
		await expect(work).rejects.toMatchObject({ status: 409 });
		// The mark has to survive a fresh copy of the cart from the shop.
		await answerOf((done) => context.cart.reload(done));
		await shop.setStock(COAT, 3);
		expect(context.cart.entries.at(0)?.get("_serverErrorOutOfStock")).toBe(
			true,
		);
		expect(await shop.charges()).toHaveLength(length);
	},
);

test("an order shows, and then a new cart takes the place of the old one", async () => {
	await fillCart();
	const { code } = context.cart.attributes;
	const seen: unknown[] = [];
	// The callback runs twice, which a promise couldn't show. Each call adds an error and a cart
	// code: first undefined with the old code, when the order is there, then null with the code of
	// the new cart.
	CheckoutController.payCart({ paymentMethod: "braintree_paypal" }, (error) =>
		seen.push(error, context.cart.get("code")),
	);
	await vi.waitFor(() => expect(seen).toHaveLength(4));
	expect(seen.slice(0, 3)).toEqual([undefined, code, null]);
	expect(seen[3]).toBeTruthy();
	expect(seen[3]).not.toBe(code);
	const page = context.viewstack.getViewActive() as PageView & {
		options: { model: PlaceOrder };
	};
	const { model } = page.options;

	// The report names the goods, though the cart is empty by now.
	CheckoutController.trackCheckoutStep({ step: 5, order: model });
	const { names, report } = reported();
	// Filling the cart may have been reported as well, so just the last two events are compared.
	expect(names.slice(-2)).toEqual(["purchase", "cart_thank_you_page"]);
	expect(report).toMatchObject({
		transactionId: model.get("code"),
		value: 399,
		currency: "EUR",
		paymentMethod: "braintree",
	});
	expect(report.products).toHaveLength(1);
	expect(context.cache.get("lastAlgoliaQueryID")).toBeNull();
	expect(context.cart.prepareCheckoutAnalyticsData().products).toEqual([]);
});

// The events are numbered one lower than the steps: step 2 reports `cart_step1`. Steps 1 and 6
// report nothing, and step 5 needs an order, as above.
test.each([
	[1, []],
	[2, ["cart_step1_ecommerce", "cart_step1"]],
	[3, ["cart_step2_ecommerce", "cart_step2"]],
	[4, ["cart_step3_ecommerce", "cart_step3"]],
	[6, []],
])("the analysts get the events of step %i", (step, names) => {
	CheckoutController.trackCheckoutStep({ step });
	expect(reported().names).toEqual(names);
});

test("fast checkout needs a favourite card and the customer's consent to it", async () => {
	const { creditCards } = context.collections;
	const user = await signIn();
	// Being signed in isn't enough: the saved cards haven't been fetched yet.
	expect(CheckoutController.isFastCheckoutAvailable()).toBe(false);
	await new Promise((success) => creditCards?.fetch({ success }));
	expect(CheckoutController.isFastCheckoutAvailable()).toBe(true);
	// The same step 2 has other event names once fast checkout is available.
	CheckoutController.trackCheckoutStep({ step: 2 });
	expect(reported().names).toEqual([
		"cart_step_fast_checkout_begin_checkout",
		"cart_step_fast_checkout",
	]);

	// The security code is needed when the goods don't go to the card's billing address.
	const [home, office] = user.addresses.getShippingAddresses().models;
	expect(CheckoutController.getSelectedShippingAddress()).toBe(home);
	expect(CheckoutController.serverMustValidateCVV()).toBe(false);
	// A store in the cart doesn't change the customer's choice.
	context.cart.shippingAddress.set({ id: "7", storeAddress: true });
	user.addresses.setForFastCheckout(office as never);
	expect(CheckoutController.getSelectedShippingAddressId()).toBe(office?.id);
	expect(CheckoutController.serverMustValidateCVV()).toBe(true);

	// Without a favourite card there is no fast checkout, and the address chosen for it no longer
	// counts. The selection falls back to the first one.
	creditCards?.getFavorite()?.set("favorite", false, { silent: true });
	expect(CheckoutController.isFastCheckoutAvailable()).toBe(false);
	expect(CheckoutController.getSelectedShippingAddress()).toBe(home);
});

test("the checkout fetches the saved cards if they didn't come at the start", async () => {
	showModal.mockImplementation((_options, done) => done(null, true));
	await signIn();
	// The cards are deliberately not fetched here, so the checkout has to do it.
	await fillCart();
	await open();
	expect(CheckoutController.isFastCheckoutAvailable()).toBe(true);
});

test("the saved card that was shown pays, though another one has become the favourite", async () => {
	await signIn();
	const { creditCards } = context.collections;
	await new Promise((success) => creditCards?.fetch({ success }));
	await fillCart();
	const [seen, other] = creditCards?.pluck("cardPk") ?? [];
	// The payment is started but not awaited, so the favourite changes while it is under way. The
	// request must still name the card that was the favourite at the start.
	const work = answerOf((done) => CheckoutController.payWithCreditCard(done));
	creditCards?.setFavorite(other);
	await work;
	const calls = await shop.calls();
	const payment = calls.findLast(({ path }) => path.endsWith("/fastcheckout"));
	expect(payment?.body).toMatchObject({ cardPk: seen });
});

test("the checkout opens without saved cards that don't come", async () => {
	await shop.setStock(COAT, 1);
	await signIn();
	await fillCart();
	await shop.misbehave({ method: "GET", path: "/creditcard", delayMs: 20_000 });
	await answerOf((done) => CheckoutController.prepareCheckout(done));
	// The cards take 20 seconds, and the request is still open here. That proves the preparation
	// called back without waiting for them.
	expect(context.collections.creditCards?.fetching).toBe(true);
});
