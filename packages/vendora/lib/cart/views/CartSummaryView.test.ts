/*
 * Renders the summary of a cart or an order into the real document and compares the lines a
 * customer would see. The helper show builds a bill from plain amounts and facts, waits for the
 * render and returns the visible lines as text. It also leaves the view in a shared variable,
 * which the tests use for further checks and which is destroyed after each test, so a test should
 * call show once.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { register } from "classbin";
import { Collection, Model } from "modelbase";
import { useApp } from "../../../../../tests/support/useApp";
import "vendora";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import PromoDiscounts from "../../products/PromoDiscounts";
import type { Bill } from "./bill";
import CartSummaryView, {
	type CartSummaryViewOptions,
} from "./CartSummaryView";

const money = (value: number) => ({ value, currencyIso: "EUR" });
/**
 * Each promotion takes off 5, whatever its title, which is why "Two knits" is expected with €
 * 5,00.
 */
const promotions = (...titles: string[]) =>
	new PromoDiscounts(
		titles.map((title) => ({
			discountCode: title,
			title,
			colorCode: "#28826f",
			diff: money(5),
		})),
		{ parse: true },
	);

interface Facts {
	offers?: string[];
	giftCards?: number[];
	isDigital?: boolean;
}

let view: CartSummaryView;

useApp({ shop: "none" });

beforeAll(() => {
	register({ CheckoutController: {}, CheckoutModal: {}, SignInModal: {} });
});

afterEach(() => view.destroy());

async function show(
	amounts: object,
	{ offers = [], giftCards = [], isDigital = false }: Facts = {},
	options: Partial<CartSummaryViewOptions> = {},
): Promise<string[]> {
	// The amounts become attributes, while the collections and methods sit on the model itself. So
	// productDiscounts exists twice: as an attribute it is the money of the coupon, as a property
	// it is the list of promotions.
	const model = Object.assign(new Model(amounts), {
		productDiscounts: promotions(...offers),
		orderDiscounts: promotions(),
		giftCards: new Collection(
			giftCards.map((amount) => ({ amount: money(amount) })),
		),
		hasPromotions: () => offers.length > 0,
		isDigitalCart: () => isDigital,
		hasMultiplePayments: () => giftCards.length > 0,
	}) as Bill;
	view = new CartSummaryView({ model, ...options });
	// An element outside the document never counts as visible, so the filter below would drop
	// every line.
	document.body.append(view.render().el);
	await vi.waitFor(() => expect(view.rendered).toBe(true));
	// Label and value are joined by a space, so a line with an empty label starts with one, as " €
	// -30,00" does below.
	return view
		.$(".pair")
		.toArray()
		.filter((line) => line.checkVisibility())
		.map(({ children }) =>
			[...children].map(({ textContent }) => textContent).join(" "),
		);
}

/**
 * No delivery cost is given, which a cart shows as "Free".
 */
const totals = {
	subTotal: money(100),
	totalPrice: money(80),
	remainingToPay: money(30),
	productDiscounts: money(20),
};

// A subtotal of 0 hides its line, as in the gift card case, while a missing subtotal shows as 0,
// as in the last case.
test.each([
	[
		"a coupon, and free delivery",
		totals,
		{},
		[
			"Subtotal € 100,00",
			"Promocode - € 20,00",
			"Shipping Free",
			"Total € 80,00",
		],
	],
	[
		"promotions, which exclude a coupon, and a delivery that costs",
		{ ...totals, deliveryCost: money(5.9) },
		{ offers: ["Two knits"] },
		[
			"Subtotal € 100,00",
			"Two knits - € 5,00",
			"Shipping € 5,90",
			"Total € 80,00",
		],
	],
	[
		"a loyalty discount on gift cards, which need no delivery",
		{ subTotal: money(0), totalFidelity: money(10), totalPrice: money(40) },
		{ isDigital: true },
		["Fidelity Discount Coupon - € 10,00", "Total € 40,00"],
	],
	["nothing yet", {}, { isDigital: true }, ["Subtotal 0", "Total 0"]],
])("a cart shows %s", async (_case, amounts, facts, lines) => {
	expect(await show(amounts, facts)).toEqual(lines);
	expect(view.$(".js-checkout")[0]?.checkVisibility()).toBe(true);
});

test("the payment step lists the gift cards and the remaining amount", async () => {
	const facts = { giftCards: [20, 30] };
	const lines = await show(totals, facts, { giftCard: true });
	expect(lines.slice(-3)).toEqual([
		"Gift card € -20,00",
		" € -30,00",
		"Amount left to pay € 30,00",
	]);
	expect(view.el).toHaveClass("has-gift-cards");
});

test("an order shows how it was paid and delivered", async () => {
	// The expected "2 products" counts the entries, not their quantities, which add up to 5.
	const order = {
		...totals,
		subtotalWithoutDiscounts: money(120),
		entries: [{ quantity: 2 }, { quantity: 3 }],
		deliveryMode: { description: "2 to 4 working days" },
		paymentMode: "creditcard",
	};
	const type = "thankyou-page";
	// Without the giftCard option the card has no line of its own and appears only in the payment
	// method.
	const lines = await show(order, { giftCards: [20] }, { type });
	expect(lines.slice(0, 2)).toEqual([
		"Payment method Credit card, Gift card",
		"Subtotal (2 products) € 120,00",
	]);
	expect(view.el).toHaveTextContent("2 to 4 working days");
	expect(view.$(".js-checkout")[0]?.checkVisibility()).toBe(false);
});

test("a double tap on the button counts once, and its label follows the sign-in", async () => {
	await show(totals);
	const go = vi.fn();
	view.on("checkout", go);
	const button = view.$(".js-checkout");
	// Both clicks fall within the pause after a counted tap, so the second raises nothing.
	button.trigger("click").trigger("click");
	expect(go).toHaveBeenCalledOnce();
	expect(view.isLogged()).toBe(false);
	context.pubsub.trigger("auth:login");
	expect(button.text()).toBe("Proceed to purchase");
});
