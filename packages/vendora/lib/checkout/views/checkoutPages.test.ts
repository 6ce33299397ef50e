/*
 * Drives the checkout through a browser page and compares what shows with what the shop was told.
 * A test usually signs in or stays a guest, opens the modal with a coat in the cart, fills or
 * ticks, and calls proceed(), once per step. Changes from elsewhere are played by a second Cart, a
 * cloned model or the shop helper, so that the app's own models stay outdated until the checkout
 * asks the shop. The outcome is read from the page, from the logged requests and charges, and from
 * three shared recorders: raised, closed and waits. These start empty for each test, so the tests
 * don't depend on their order.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import { passFrames } from "../../../../../tests/support/passFrames";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import type User from "../../account/User";
import type Address from "../../addresses/Address";
import Cart from "../../cart/Cart";
import type { CountryAttributes } from "../../core/country/CountryAttributes";
import GeolocationPlugin from "../../core/position/GeolocationPlugin";
import { answerOf, request } from "../../core/requests/promises";
import CreditCardsController from "../../creditCards/CreditCardsController";
import CheckoutController from "../CheckoutController";
import { findOpenCheckout } from "../payment/showOrder";
import CheckoutModal from "./CheckoutModal";

const COAT = skuOf("Arona", "camel");
const GIFT_CARD = "6034512098760250";
const COLLECTION = "Click-and-Collect-GLS-QZ";

const shop = useApp({ shop: "perTest", views: true });
/**
 * Shows of the loading screen minus hides. A test that ends with 0 here proves that the screen was
 * hidden as often as it was shown, also on the paths that fail.
 */
let waits: number;
/**
 * Gets what is published as "error". That is an Error in some cases and a plain string in others,
 * so the tests compare either the message or the argument itself.
 */
const raised = vi.fn();
/**
 * Called when the modal closes: with (null, false) if the customer leaves without an order, and
 * with true as the second argument once an order has been placed.
 */
const closed = vi.fn();

beforeEach(() => {
	context.pubsub.on("error", raised);
	vi.clearAllMocks();
	waits = 0;
	// Overlapping waits add up: after two shows and one hide the count is 1, and the screen still
	// counts as visible.
	const loadingScreen = {
		show: () => waits++,
		hide: () => waits--,
		isVisible: () => waits > 0,
	};
	Object.assign(context, {
		loadingScreen,
		geolocation: new GeolocationPlugin(),
	});
	context.collections = { creditCards: create("CreditCards") };
	setCountry();
	context.cart = new Cart();
});

function setCountry(attributes: CountryAttributes = {}): void {
	// The spread below is shallow: an address in the attributes would replace this whole object,
	// not merge with it. The cast lets a test name just the attributes it cares about.
	const address = { billing: true, province: "optional" };
	enterCountry({ address, ...attributes } as CountryAttributes);
}

/** For a customer, the store also goes into the address book. */
async function chooseStore(): Promise<void> {
	const stores = create("Stores");
	context.collections.stores = stores;
	await answerOf((done) => stores.fetch({ success: () => done() }));
	// Takes the first store that offers collection. If there is none, the cart is left without a
	// store address and nothing fails here, so the cause would show up later in the test.
	const store = stores.findWhere({ clickAndCollect: true });
	if (store)
		await answerOf((done) => context.cart.setStoreAddress(store, done));
}

/** Opens the checkout for a coat. */
async function open(delivery?: string): Promise<void> {
	const { cart } = context;
	await answerOf((done) => cart.addProduct(COAT, 1, done));
	if (delivery) {
		// The delivery method is set before the store, and both before the modal opens, so the
		// first page already belongs to a customer who collects.
		await answerOf((done) => cart.changeDeliveryMethod(delivery, done));
		await chooseStore();
	}
	context.state = openScreen();
	await answerOf((done) => CheckoutController.prepareCheckout(done));
	CheckoutModal.showModal({ model: cart }, closed);
	await expect.element(button("Proceed to purchase")).toBeVisible();
	// Drops the requests of the preparation, so that shop.calls() in a test begins with what the
	// open checkout does.
	await shop.forgetCalls();
}

/** Opens the checkout on one page, for a customer with saved cards. */
async function openOnePage(): Promise<User> {
	// Cards and country flag have to be there before open() shows the modal. A page that is
	// already open doesn't turn into the one-page checkout when they arrive later, as the test
	// about late cards shows.
	const user = await signIn();
	await answerOf((done) => CreditCardsController.fetch(done));
	setCountry({ fastCheckout: true });
	await open();
	return user;
}

const button = (name: string) => page.getByRole("button", { name });
/**
 * The match must be exact, because a loose one ignores case and accepts parts: "Name*" would also
 * find "Surname*". The first match is the delivery form's field when the invoice form repeats a
 * label.
 */
const field = (name: string) =>
	page.getByLabelText(name, { exact: true }).first();
/**
 * The counterpart of field(): the last match is the one furthest down the page, where the invoice
 * form stands, and the loose match tolerates additions to the label.
 */
const invoiceField = (name: string) => page.getByLabelText(name).last();
/**
 * A click toggles, so a second tick of the same name clears the box. One test relies on this to
 * withdraw the wish for an invoice.
 */
const tick = (name: string) => page.getByRole("checkbox", { name }).click();
/** Taps the button, and waits until the forms have written their values again. */
async function proceed(): Promise<void> {
	await button("Proceed to purchase").last().click();
	await passFrames(4);
}
/**
 * A locator searches when it is used, not when it is made, so this constant can be shared although
 * no page exists yet.
 */
const payment = page.getByText("Select payment method");
const isAtPayment = () => expect.element(payment).toBeVisible();

async function goBack(): Promise<void> {
	await button("Back").click();
	// Waits until the payment page has left the document, not just the view, so that a following
	// proceed() can't press the button of the page that is going away.
	await expect.element(payment).not.toBeInTheDocument();
}

/** Fills the form of a guest. */
async function fillGuestForm(): Promise<void> {
	// The keys are the full labels, stars included, as field() matches exactly. Later assertions
	// look for "Marta" and "Via della Spiga 18", so a change here has to be made there too.
	const answers = {
		"Name*": "Marta",
		"Surname*": "Rinaldi",
		Email: "marta@calvory.example",
		"Address*": "Via della Spiga 18",
		"City*": "Milano",
		Province: "MI",
		"Postcode*": "20121",
		"Phone number*": "02 555 0187",
	};
	for (const [name, answer] of Object.entries(answers))
		await field(name).fill(answer);
}

/** Edits an address of the address book. */
async function moveTo(line1: string, address?: Address): Promise<void> {
	// Whose copy is passed matters. With the app's own model, the app knows the new line at once;
	// with a clone, the shop has it while the app keeps the old one, as if another device had made
	// the edit. Without an address, nothing is saved.
	const options = { patch: true, validate: false };
	await request((handlers) =>
		address?.save({ line1 }, { ...options, ...handlers }),
	);
}

/** The guest's record as it was sent to the shop. */
async function toldOfGuest() {
	const calls = await shop.calls();
	// Gives the first matching request since the calls were last forgotten, or undefined if there
	// was none.
	return calls.find(({ path }) => path.endsWith("/guest"))?.body;
}

/** The requests that changed something. */
async function changes(): Promise<string[]> {
	const calls = await shop.calls();
	return calls
		.filter(({ method }) => method !== "GET")
		.map(({ method, path }) => `${method} ${path.split("/").at(-1)}`);
}

test("unchanged addresses aren't sent again, edited ones are", async () => {
	const user = await signIn();
	await open();
	await proceed();
	await isAtPayment();
	expect(await changes()).toEqual(["PUT shippingaddress"]);

	await shop.forgetCalls();
	await goBack();
	await proceed();
	await isAtPayment();
	// Compares all calls, not just changes(): going through the step again with the same address
	// must not even cause a GET.
	expect(await shop.calls()).toEqual([]);

	await moveTo("Via Zamboni 33", user.addresses.at(0));
	// Forgets the request that saved the edit itself, which would otherwise appear among the
	// changes below.
	await shop.forgetCalls();
	await goBack();
	await proceed();
	await isAtPayment();
	expect(await changes()).toEqual(["PUT shippingaddress"]);
	expect(waits).toBe(0);
});

test("a customer who collects is asked for a contact, which is saved once", async () => {
	const user = await signIn();
	await open(COLLECTION);
	await field("Phone number*").fill("");
	await proceed();
	await expect
		.element(page.getByText("Telephone number must be provided"))
		.toBeVisible();
	expect(raised).toHaveBeenCalledWith(new Error("Some details are missing"));
	// The missing number is noticed before anything is sent, so the shop has received no request
	// so far.
	expect(await shop.calls()).toEqual([]);

	await field("Phone number*").fill("347 555 0199");
	await proceed();
	await isAtPayment();
	expect(user.get("mobilePhone")).toBe("347 555 0199");
	expect(context.cart.billingAddress.isContact()).toBe(true);
	await goBack();
	await proceed();
	await isAtPayment();
	const { addresses } = user;
	// Fetches the book again, because the count has to come from the shop: a second contact
	// created by the repeated proceed() would show here.
	await answerOf((done) => addresses.fetch({ success: () => done() }));
	expect(addresses.filter((address) => address.isContact())).toHaveLength(1);
	expect(waits).toBe(0);
});

test("a guest's consents come last, and the invoice goes to the guest's home", async () => {
	await open();
	await tick("I would like to be sent an invoice");
	await fillGuestForm();
	await proceed();
	const faults = page.getByText("The surname must be provided");
	await expect.element(faults).toBeVisible();
	// Faults in the forms are shown beside the fields and aren't published. The consents are
	// checked after the forms have passed, and a missing one is published as a string.
	expect(raised).not.toHaveBeenCalled();

	await page.getByLabelText("Title").selectOptions("COMPANY");
	await invoiceField("Full name or company name").fill("Rinaldi srl");
	await invoiceField("VAT number").fill("12345678903");
	await invoiceField("SDI address").fill("M5UXCR1");
	await proceed();
	const first = "Read the privacy policy before proceeding";
	await expect.poll(() => raised.mock.lastCall).toEqual([first]);
	await tick("Privacy Policy");
	await tick("Terms of sale");
	const message = "This company is closed";
	const errors = [
		{ subject: "companyName", message },
		{ subject: "email", message: "This mailbox is closed" },
	];
	// The refusal names its subjects, and each message has to land at its own field: the company's
	// in the invoice form, the mailbox's as the description of Email. It affects one request, so
	// the same answers pass at the next proceed().
	await shop.misbehave({ path: "/guest", status: 400, body: { errors } });
	await proceed();
	await expect.element(page.getByText(message)).toBeVisible();
	await expect.element(field("Email")).toHaveAccessibleDescription(/mailbox/);
	await proceed();
	await isAtPayment();
	// No street was entered for the invoice: line1 is the one from the delivery form.
	expect(await toldOfGuest()).toMatchObject({
		needInvoice: true,
		billingAddress: { companyName: "Rinaldi srl", line1: "Via della Spiga 18" },
	});
	// The consents aren't asked for twice.
	expect(document.querySelector(".payment-checkout-page .consents")).toBeNull();

	// The next checkout of the same cart begins with these answers.
	await goBack();
	await button("Close").click();
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	// Opened without the callback this time, as the test has already seen the modal close.
	CheckoutModal.showModal({ model: context.cart });
	await expect.element(page.getByLabelText("Title")).toHaveValue("COMPANY");
	await expect.element(field("Name*")).toHaveValue("Marta");
});

test("a guest who has wanted an invoice can pay without one", async () => {
	await open();
	await fillGuestForm();
	await tick("I would like to be sent an invoice");
	await page.getByLabelText("Title").selectOptions("COMPANY");
	await invoiceField("Full name or company name").fill("Rinaldi srl");
	await invoiceField("VAT number").fill("12345678903");
	await invoiceField("SDI address").fill("M5UXCR1");
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await isAtPayment();
	await goBack();
	// The coat costs 399,00 euros and the amount is in cents, so 39900 covers the whole total and
	// the payment step has no method to ask for.
	await shop.fillGiftCard(GIFT_CARD, 39900);
	await shop.payWithGiftCard(String(context.cart.getCode()), GIFT_CARD);
	// The second tick clears the box, although the cart has already been given the company's
	// details. The order must go through regardless of them.
	await tick("I would like to be sent an invoice");
	await proceed();
	await expect.element(page.getByText("Gift cards used")).toBeVisible();
	await proceed();
	await expect.element(page.getByText("Order no.")).toBeVisible();
	expect(raised).not.toHaveBeenCalled();
});

test("a guest without an invoice isn't asked for one after a payment that failed", async () => {
	await open();
	await fillGuestForm();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await isAtPayment();
	// The shop uses the delivery address as the cart's invoice address, too.
	await answerOf((done) => context.cart.repairPaymentAddress(() => done()));
	// Makes sure that the cart does have an invoice address by now. Without this, the unticked box
	// at the end would prove nothing.
	expect(context.cart.billingAddress.isNew()).toBe(false);
	await goBack();
	await button("Close").click();
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	CheckoutModal.showModal({ model: context.cart });
	const invoice = page.getByRole("checkbox", { name: "sent an invoice" });
	await expect.element(invoice).not.toBeChecked();
});

test("the contact of a guest who collects is kept for the next checkout", async () => {
	await open(COLLECTION);
	await proceed();
	const fault = page.getByText("The city must be provided");
	await expect.element(fault).toBeVisible();
	await fillGuestForm();
	// The form is complete now but the consents are missing, so the checkout stays on this page.
	// Closing it here shows that the answers are kept before the guest gets any further.
	await proceed();
	await button("Close").click();
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);

	CheckoutModal.showModal({ model: context.cart }, closed);
	await expect.element(field("Name*")).toHaveValue("Marta");
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await isAtPayment();
	// For a guest who collects, the shipping address is the store's under the guest's name, while
	// the home address travels separately as the contact.
	expect(await toldOfGuest()).toMatchObject({
		shippingAddress: { firstName: "Marta", storeAddress: true },
		contactAddress: { line1: "Via della Spiga 18", country: { isocode: "IT" } },
	});
});

test("a disabled way to pay can't be chosen, and a changed cart selects the first one again", async () => {
	await signIn();
	await open();
	const { paymentMethods } = context.cart;
	paymentMethods.at(0)?.set("enabled", false);
	// The app can't pay with these.
	paymentMethods.add([{ code: "paypal", enabled: true }], { at: 0 });
	// Both are inserted at index 0, so this one ends up before "paypal", and the disabled credit
	// card moves to third place.
	paymentMethods.add([{ code: "in-shells", enabled: true }], { at: 0 });
	await proceed();
	await isAtPayment();
	const methods = page.getByRole("radiogroup", {
		name: "Select payment method",
	});
	expect(methods.element().children).toHaveLength(3);
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	// With the credit card disabled nothing is selected in advance, so proceeding without a choice
	// leads to this message.
	const message = "Please select a payment method before proceeding";
	await expect.poll(() => raised.mock.lastCall).toEqual([message]);

	const radio = (name: string) => page.getByRole("radio", { name });
	await page.getByText("Also available in three instalments").click();
	await expect.element(radio("PayPal")).toBeChecked();
	await expect.element(radio("Credit card")).toBeDisabled();
	paymentMethods.get("creditcard")?.set("enabled", true);
	// Any change of the total will do; the value 1 has no meaning of its own. It makes the page
	// select again, and the customer's choice of PayPal gives way to the credit card, which is
	// enabled by now.
	context.cart.set("totalPrice", { value: 1, currencyIso: "EUR" });
	await expect.element(radio("Credit card")).toBeChecked();
});

test("the ways to pay are hidden while gift cards pay for everything", async () => {
	await signIn();
	await open();
	const code = String(context.cart.getCode());
	await shop.fillGiftCard(GIFT_CARD, 39900);
	await shop.payWithGiftCard(code, GIFT_CARD);
	await proceed();
	await expect.element(page.getByText("Gift cards used")).toBeVisible();
	await expect.element(payment).not.toBeVisible();

	// Answers the question at once, with the button that agrees to the removal.
	const confirm = (_question: object, done: (button: number) => void) =>
		done(2);
	Object.assign(context, { dialogs: { confirm } });
	// The removal reaches the shop but its answer doesn't come back. The page still has to show
	// the ways to pay again, without an error. That the same card can pay the full 39900 a second
	// time below shows that the shop had released the amount.
	await shop.misbehave({ method: "DELETE", loseAnswer: true });
	await button("Remove gift card").click();
	await isAtPayment();
	expect(raised).not.toHaveBeenCalled();

	await shop.payWithGiftCard(code, GIFT_CARD);
	await answerOf((done) => context.cart.reload(done));
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await expect.element(page.getByText("Order no.")).toBeVisible();
	const paid = { method: "giftcard", amount: 39900 };
	expect(await shop.charges()).toMatchObject([paid]);
});

test("on one page, the saved card is hidden while gift cards pay for everything", async () => {
	await openOnePage();
	const card = page.getByText("Change payment method");
	await expect.element(card).toBeVisible();
	await shop.fillGiftCard(GIFT_CARD, 39900);
	await shop.payWithGiftCard(String(context.cart.getCode()), GIFT_CARD);
	// The gift card was used behind the app's back, so the open page learns of it through this
	// reload.
	await answerOf((done) => context.cart.reload(done));
	await expect.element(card).not.toBeVisible();
});

test("on one page, the goods go to the visible address, and the security code is needed if the card has another one", async () => {
	const user = await openOnePage();
	const code = page.getByLabelText("CVV", { exact: true });
	await expect.element(code).not.toBeVisible();
	await button("Edit/Add address").click();
	await page.getByText("Ufficio").click();
	// Leaving with Back drops the choice: Casa has to remain both on the page and in the
	// controller, or the goods would go to an address the customer doesn't see. Save, further
	// down, is what makes Ufficio count.
	await button("Back").click();
	await expect.element(page.getByText("Casa")).toBeVisible();
	expect(CheckoutController.getSelectedShippingAddress()?.get("label")).toBe(
		"Casa",
	);

	await button("Edit/Add address").click();
	await page.getByText("Ufficio").click();
	await button("Save").click();
	await expect.element(code).toBeVisible();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	// Two digits are too few, as three or four are needed. The attempt must end before any charge.
	await code.fill("12");
	await proceed();
	await expect.poll(() => raised.mock.lastCall).toEqual(["CVV ERROR"]);
	await expect.element(page.getByText("Enter the 3 or 4 digits")).toBeVisible();
	expect(await shop.charges()).toEqual([]);
	await button("What's this?").click();
	await expect.element(page.getByText("please enter the CVV")).toBeVisible();
	await nextTap();
	// The tip lies over the field.
	await code.click({ force: true });
	await expect.element(code).toHaveFocus();
	await expect
		.element(page.getByText("please enter the CVV"))
		.not.toBeInTheDocument();
	await code.fill("123");
	// The order shows, though there is no new cart yet.
	await shop.misbehave({ method: "POST", path: "/carts", status: 500 });
	// The error about the security code is still recorded, and would spoil the check at the end
	// that the order itself raises none.
	raised.mockClear();
	await proceed();
	await expect.element(page.getByText("Order no.")).toBeVisible();
	// Waits for the attempt to get a new cart to finish, and then a few frames more. Checked
	// earlier, the order could still be replaced on the screen by the failure.
	await vi.waitFor(() => expect(context.cart.fetched).toBe(true), 5000);
	await passFrames(4);
	await expect.element(page.getByText("Order no.")).toBeVisible();
	expect(raised).not.toHaveBeenCalled();
	expect(await shop.charges()).toHaveLength(1);
	expect(user.addresses.getForFastCheckout()?.get("label")).toBe("Ufficio");
});

test("a saved card that the page didn't show isn't charged: the form for a card opens", async () => {
	await signIn();
	await open();
	await proceed();
	await isAtPayment();
	// The saved cards come late.
	setCountry({ fastCheckout: true });
	await answerOf((done) => CreditCardsController.fetch(done));
	// Paying with the saved card would be possible from now on, but the open page was built
	// without it. The customer hasn't seen which card it is, so proceed() has to ask for one.
	expect(CheckoutController.isFastCheckoutAvailable()).toBe(true);
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await expect.element(field("Credit card number")).toBeVisible();
	expect(await shop.charges()).toEqual([]);
});

test("a new price is shown before it is paid", async () => {
	await openOnePage();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	// A second object for the same cart in the shop. The coupon changes the total there while
	// context.cart still holds the old one.
	const sameCart = new Cart();
	await answerOf((done) => sameCart.retrieveOrCreateRemoteCart(done));
	await answerOf((done) => sameCart.toggleCoupon("benvenuta10", done));
	await proceed();
	// Object() turns a missing call into an empty object, so reading the message gives undefined
	// and the poll tries again instead of throwing.
	await expect
		.poll(() => Object(raised.mock.lastCall?.[0]).message)
		.toMatch("total of your order has changed");
	// 399,00 less a tenth, 39,90, is 359,10. The new total has to be visible before the second
	// proceed() pays it.
	await expect.element(page.getByText("€ 359,10").last()).toBeVisible();
	expect(await shop.charges()).toEqual([]);
	await proceed();
	await expect.element(page.getByText("Order no.")).toBeVisible();
	expect(waits).toBe(0);
});

test("the saved card that shows is charged, also after another device has removed the last one", async () => {
	await openOnePage();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	const [first, second] = context.collections.creditCards?.models ?? [];
	// Built from the attributes, not taken from the collection, so destroying it leaves the card
	// on the page. The first attempt is therefore made with a card the shop no longer has.
	const removed = create("CreditCard", first?.attributes);
	const chosen = create("CreditCard", {
		...second?.attributes,
		favorite: true,
	});
	await answerOf((done) => removed.destroy({ success: () => done() }));
	await answerOf((done) =>
		chosen.save(null, { success: () => done(), error: () => done() }),
	);
	await proceed();
	const number = String(chosen.get("cardNumber"));
	await expect.element(page.getByText(number)).toBeVisible();
	expect(await shop.charges()).toEqual([]);
	await proceed();
	await expect.element(page.getByText("Order no.")).toBeVisible();
	const calls = await shop.calls();
	const payments = calls.filter(({ path }) => path.endsWith("/fastcheckout"));
	const paidBy = payments.map(({ body }) => body.cardPk);
	// Two attempts: the first names the card that has gone and charges nothing, the second names
	// the one that has shown in the meantime.
	expect(paidBy).toEqual([removed.id, chosen.id]);
});

test.each(["a guest", "a customer"])(
	"%s: an outdated answer isn't taken for a change of the delivery",
	async (who) => {
		const user = who === "a customer" ? await signIn() : undefined;
		await open();
		const { cart } = context;
		const code = String(cart.getCode());
		const consent = async () => {
			await tick("Privacy Policy");
			await tick("Terms of sale");
		};
		await shop.fillGiftCard(GIFT_CARD, 39900);
		await shop.payWithGiftCard(code, GIFT_CARD);
		if (user) {
			// Gives the cart the default address first and then picks Ufficio on the page, so an
			// outdated answer differs from the choice. It must not be mistaken for a change made
			// elsewhere.
			const home = user.addresses.getDefaultShippingAddress();
			const id = String(home?.id);
			await answerOf((done) => cart.changeShippingAddress(id, done));
			await page.getByText("Ufficio").click();
		} else {
			await answerOf((done) => cart.reload(done));
			await fillGuestForm();
			await consent();
		}
		await shop.misbehave({ path: `/carts/${code}`, lagBehind: true });
		await proceed();
		await expect.element(page.getByText("Gift cards used")).toBeVisible();
		// A guest has consented on the first page already; a customer is asked at the payment.
		if (user) await consent();
		await proceed();
		await expect.element(page.getByText("Order no.")).toBeVisible();
		expect(raised).not.toHaveBeenCalled();
	},
);

test("on one page, what another device has removed doesn't stay on the screen", async () => {
	const { addresses } = await openOnePage();
	await expect.element(page.getByText("Casa")).toBeVisible();
	// Destroying a clone leaves Casa in the app's address book, so it is still selected when the
	// customer proceeds.
	const home = addresses.findWhere({ label: "Casa" })?.clone();
	await answerOf((done) => home?.destroy({ success: () => done() }));
	await tick("Privacy Policy");
	await tick("Terms of sale");
	// The shop refuses the address.
	await proceed();
	await expect.element(page.getByText("Casa")).not.toBeInTheDocument();
	await expect.element(page.getByText("Ufficio")).toBeVisible();
	expect(CheckoutController.getSelectedShippingAddress()?.get("label")).toBe(
		"Ufficio",
	);

	const date = page.getByText("Expiry date");
	await expect.element(date).toBeVisible();
	// Without a card its details have to disappear, and the next proceed() opens the form for a
	// new one instead of charging.
	context.collections.creditCards?.reset([]);
	await expect.element(date).not.toBeVisible();
	await proceed();
	await expect.element(field("Credit card number")).toBeVisible();
	expect(await shop.charges()).toEqual([]);
});

test("an invoice address that another device has edited shows before it is used", async () => {
	const { addresses } = await signIn();
	await open();
	await tick("I would like to be sent an invoice");
	// The clone keeps the edit from the app, whose page still shows the old street. The first
	// proceed() therefore stops to show the new one, and the second goes on.
	await moveTo("Via Zamboni 33", addresses.getDefaultBillingAddress()?.clone());
	await proceed();
	await expect.element(page.getByText("Via Zamboni 33")).toBeVisible();
	expect(Object(raised.mock.lastCall?.[0]).message).toMatch(
		"delivery of your order has changed",
	);
	await proceed();
	await isAtPayment();
});

test.each([true, false])(
	"an address that another device has edited shows before the goods go there (on one page: %s)",
	async (fastCheckout) => {
		const { addresses } = await signIn();
		await answerOf((done) => CreditCardsController.fetch(done));
		setCountry({ fastCheckout });
		await open();
		await moveTo("Via Zamboni 33", addresses.at(0)?.clone());
		if (fastCheckout) {
			await tick("Privacy Policy");
			await tick("Terms of sale");
		}
		await proceed();
		await expect
			.poll(() => Object(raised.mock.lastCall?.[0]).message)
			.toMatch("delivery of your order has changed");
		await expect.element(page.getByText("Via Zamboni 33")).toBeVisible();
		// The card has another address now.
		if (fastCheckout)
			await page.getByLabelText("CVV", { exact: true }).fill("123");
		expect(await shop.charges()).toEqual([]);
		await proceed();
		// On one page the second proceed() places the order; otherwise it leads to the choice of a
		// payment method.
		const next = fastCheckout ? page.getByText("Order no.") : payment;
		await expect.element(next).toBeVisible();
	},
);

test.each([
	["the invoice", ["delivery of your order has changed"]],
	[
		"its address",
		["delivery of your order has changed", "you won't receive an invoice"],
	],
])(
	"on one page, the customer can pay after another device has removed %s, and reads it first",
	async (removed, messages) => {
		const { addresses } = await signIn();
		const invoice = addresses.getDefaultBillingAddress()?.clone();
		const id = String(invoice?.id);
		await answerOf((done) => context.cart.changeBillingAddress(id, done));
		await openOnePage();
		await tick("Privacy Policy");
		await tick("Terms of sale");
		const sameCart = new Cart();
		await answerOf((done) =>
			removed === "the invoice"
				? sameCart.changeBillingAddress(null, done)
				: invoice?.destroy({ success: () => done() }),
		);
		// Each message stops one attempt. If the address itself has gone, the customer reads first
		// about the change and then about the missing invoice, so the third proceed() is the one
		// that pays.
		for (const message of messages) {
			await proceed();
			await expect
				.poll(() => String(raised.mock.lastCall?.[0]))
				.toMatch(message);
			await nextTap();
		}
		expect(await shop.charges()).toEqual([]);
		await proceed();
		await expect.element(page.getByText("Order no.")).toBeVisible();
		// The exact count shows that the last attempt, the one that paid, raised nothing more.
		expect(raised).toHaveBeenCalledTimes(messages.length);
	},
);

test("on one page, the goods go to the chosen address also when the saved card has gone meanwhile", async () => {
	await openOnePage();
	await button("Edit/Add address").click();
	await page.getByText("Ufficio").click();
	await button("Save").click();
	await expect.element(page.getByText("Ufficio")).toBeVisible();
	// The card disappears after the address was saved on the page. The checkout falls back to the
	// form for a card, and the cart must have received the chosen address by then.
	context.collections.creditCards?.reset([]);
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await proceed();
	await expect.element(field("Credit card number")).toBeVisible();
	expect(context.cart.shippingAddress.get("label")).toBe("Ufficio");
});

test("a delivery that another device has changed closes the checkout, with a message", async () => {
	await openOnePage();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	const sameCart = new Cart();
	await answerOf((done) => sameCart.changeDeliveryMethod(COLLECTION, done));
	await proceed();
	// Unlike an edited address, which is shown on the same page, a different delivery method
	// closes the checkout.
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	await expect
		.poll(() => Object(raised.mock.lastCall?.[0]).message)
		.toMatch("delivery of your order has changed");
	expect(await shop.charges()).toEqual([]);
	expect(waits).toBe(0);
});

test("a piece that sells out before the payment closes the checkout, because the cart marks it", async () => {
	await openOnePage();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await shop.setStock(COAT, 0);
	await proceed();
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	// The shop refuses with a conflict, and the cart's entries have to know about it, since the
	// customer returns to the cart and must see which piece is the cause.
	expect(raised.mock.lastCall).toMatchObject([{ status: 409 }]);
	expect(context.cart.entries.someSoldOut()).toBe(true);
	expect(waits).toBe(0);
});

test.each([false, true])(
	"a cart that has expired closes the checkout, with a message (at the payment, with a new cart: %s)",
	async (isAtEnd) => {
		await signIn();
		await open();
		const code = String(context.cart.getCode());
		if (isAtEnd) {
			await proceed();
			await isAtPayment();
			await tick("Privacy Policy");
			await tick("Terms of sale");
		}
		await shop.expireCart(code);
		// After this reload the app holds a new cart in place of the expired one. The customer has
		// to get the same message as when the checkout discovers the loss itself.
		if (isAtEnd) await answerOf((done) => context.cart.reload(done));
		await proceed();
		await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
		await expect
			.poll(() => Object(raised.mock.lastCall?.[0]).message)
			.toMatch("your shopping cart is empty");
		expect(waits).toBe(0);
	},
);

test("a guest's cart that has expired closes the checkout", async () => {
	await open();
	await fillGuestForm();
	await tick("Privacy Policy");
	await tick("Terms of sale");
	await shop.expireCart(String(context.cart.getCode()));
	await proceed();
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	expect(raised).toHaveBeenCalledOnce();
	expect(waits).toBe(0);
});

test("the checkout closes at the sign-out", async () => {
	await signIn();
	await open();
	// Nobody presses anything here: the published event alone has to close the modal and take the
	// customer's addresses off the screen.
	context.pubsub.trigger("auth:logout");
	await expect.poll(() => closed.mock.lastCall).toEqual([null, false]);
	await expect.element(page.getByText("Casa")).not.toBeInTheDocument();
});

test("nothing leads from the order back to the payment", async () => {
	await signIn();
	await open();
	await proceed();
	await isAtPayment();
	const { cart } = context;
	const model = create("PlaceOrder", { code: "10483012" }, { cart });
	// Puts the order's page over the open payment page without paying. Escape then has to close
	// the whole checkout, with true for a placed order, instead of uncovering the payment.
	CheckoutController.openThankYouPage({ state: findOpenCheckout(), model });
	await userEvent.keyboard("{Escape}");
	await vi.waitFor(() => expect(closed).toHaveBeenCalledWith(null, true));
});

// Zero points are a result and show as "0 points", while null means that there is nothing to show.
// An invoice address that is also marked as the shipping address gets no section of its own.
test.each([
	["has earned nothing", { fidelityCardRewardPoints: 0 }, "0 points", true],
	["has no loyalty card", { fidelityCardRewardPoints: null }, "points", false],
	["gets lists that are none", { entries: {}, giftcards: {} }, "Total", true],
	[
		"has another address for the invoice",
		{ paymentInfo: { billingAddress: { billingAddress: true } } },
		"Billing address",
		true,
	],
	[
		"has no invoice",
		{
			paymentInfo: {
				billingAddress: { billingAddress: true, shippingAddress: true },
			},
		},
		"Billing address",
		false,
	],
])(
	"the confirmation of an order shows the right text when the customer %s",
	async (_, order, text, isShown) => {
		const entries = [{ entryNumber: 0, quantity: 1, product: { code: COAT } }];
		// The case is spread last, so its own entries, such as the empty object, replace the list
		// with the coat.
		const record = { order: { code: "10483012", entries, ...order } };
		const options = { cart: context.cart, parse: true };
		const model = create("PlaceOrder", record as object, options);
		const state = openScreen();
		CheckoutController.openThankYouPage({ state, model });
		await expect.element(page.getByText("10483012")).toBeVisible();
		const part = page.getByText(text, { exact: true });
		// An element that isn't in the document counts as hidden, too. The order number was
		// awaited first, so a part that hasn't been drawn yet can't pass for one that is left out.
		await expect
			.poll(() => part.query()?.checkVisibility() ?? false)
			.toBe(isShown);
		await expect.element(button("Continue shopping")).toBeVisible();
	},
);
