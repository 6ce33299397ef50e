/*
 * Lets payments lose their answer or get it too late, and compares what the customer is told with
 * the orders that the shop holds. A test begins a cart, notes its code, sets up a mishap and pays.
 * News that comes later is found by the search in `lookForOrder`, or by `recallPayment` after a
 * simulated restart. All tests share one shop and one buyer, so what a test changes must be put
 * back before the next.
 */
import context from "ambientbox";
import { beforeAll, expect, test, vi } from "vitest";
import type { Mishap } from "../../../../../sandbox/http/mishaps";
import {
	Buyer,
	GIFT_CARD,
	MANY_PURCHASES,
	TUNNEL,
	type Way,
	ways,
} from "../../../../../tests/support/Buyer";
import { useShop } from "../../../../../tests/support/Shop";
import { signIn } from "../../../../../tests/support/services";
import { setCountryCode } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import { answerOf } from "../../core/requests/promises";
import CheckoutController from "../CheckoutController";
import { findSentPayment } from "./sentPayment";

const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

const allWays = Object.entries(ways);

test.each(allWays)(
	"%s: the customer is told nothing wrong when the connection is lost during the payment",
	MANY_PURCHASES,
	async (_name, way) => {
		await buyer.payWithMishaps(way, TUNNEL, async (code) => {
			const [order] = await buyer.ordersOf(code);
			const { message } = Object(buyer.told.error);
			// Without an order, none may be told. An order that the app couldn't confirm must be
			// called unclear, because a plain failure would invite the customer to pay twice.
			if (!order) expect(buyer.told.order).toBeUndefined();
			else if (!buyer.told.order)
				expect(message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
			if (!buyer.told.order) await buyer.expectPurchase(code);
		});
	},
);

test("when the phone is online again, the customer is told about the order without a tap", async () => {
	await buyer.begin({
		isCustomer: true,
		methods: ["giftcard"],
		giftCard: GIFT_CARD,
	});
	// Noted before the payment, because after an order the context moves on to a new cart with
	// another code.
	const { code } = context.cart.attributes;
	// The order is made but its answer is lost, and then the tunnel keeps the app from asking
	// about the cart. With only the first mishap, the app could find the order at once.
	await buyer.shop.misbehave({ path: "/checkout/giftcard", loseAnswer: true });
	await buyer.shop.misbehave(TUNNEL);
	await buyer.pay();
	expect(Object(buyer.told.error).message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
	await buyer.shop.behave();
	const [order] = await buyer.ordersOf(code);
	await vi.waitFor(() => expect(buyer.told.order).toBe(order));
	// Without this, the comparison above would also pass if both sides were undefined.
	expect(order).toBeTruthy();
});

/** The shop makes the order long after the customer has stopped waiting for it. */
const LATE_ORDER: Mishap = { method: "POST", actAfterMs: 3000 };

const byGiftCard: Way = {
	isCustomer: true,
	methods: ["giftcard"],
	giftCard: GIFT_CARD,
};

/** Pays, and checks that the customer reads that the payment is unclear. Returns the cart's code. */
async function payForLateOrder(
	way: Way = byGiftCard,
	path = "/giftcard",
	drop = false,
): Promise<string | undefined> {
	await buyer.begin(way);
	const { code } = context.cart.attributes;
	await buyer.shop.misbehave({ ...LATE_ORDER, path, drop });
	// Clears what an earlier payment has told, so that the message checked below belongs to this
	// one.
	buyer.told = {};
	await buyer.payBy(String(way.methods[0]));
	expect(Object(buyer.told.error).message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
	return code;
}

async function expectOrder(cart: string | undefined): Promise<void> {
	// The text isn't compared with the order's number, because `findOrderCode` finds none for a
	// guest.
	await vi.waitFor(() => expect(buyer.told.order).toBeTruthy());
	const [order] = await buyer.ordersOf(cart);
	expect(order).toBeTruthy();
	// The payment ends when there is a new cart.
	await vi.waitFor(() => expect(context.cart.getCode() ?? cart).not.toBe(cart));
	// A cart without a code counts as the old one in the wait above, so this looks at the new cart
	// only when it has its code.
	expect(context.cart.isEmpty()).toBe(true);
}

test.each([
	["a guest pays by gift card", "/giftcard", false],
	["a guest pays by card", "/card-receipt", false],
	["a customer pays by saved card", "/fastcheckout", true],
	["a customer pays by wallet", "/braintree", true],
] as const)(
	"%s: the customer is told about an order that is placed much later",
	async (name, path, isBroken) => {
		// The last value becomes `drop`: with true, the request also breaks off without an answer,
		// while the shop still makes its order after 3000 ms.
		await expectOrder(await payForLateOrder(ways[name], path, isBroken));
	},
);

test("the customer is also told about the order when another payment was refused in between", async () => {
	const code = await payForLateOrder();
	const body = { errors: [{ type: "PaymentError", message: "Not approved" }] };
	// A 400 is a clear refusal of the second payment, but says nothing about the first. As a new
	// payment ends the running search, the order is only told if the app goes on looking after the
	// refusal.
	await buyer.shop.misbehave({ path: "/braintree", status: 400, body });
	await buyer.payBy("braintree");
	expect(Object(buyer.told.error)).toMatchObject({ status: 400 });
	await expectOrder(code);
});

test("the customer is also told about the order after the phone has closed the app", async () => {
	const code = await payForLateOrder();
	buyer.startWithoutCart();
	await answerOf((done) => context.cart.retrieveOrCreateRemoteCart(done));
	// The shop hasn't made the order yet, so the restarted app finds a full cart. `recallPayment`
	// must therefore keep looking, and can't settle the matter with one question.
	expect(context.cart.isEmpty()).toBe(false);
	await CheckoutController.recallPayment();
	await expectOrder(code);
});

test("the customer is told about the order also when the phone has slept for hours", async () => {
	// Set before the payment, so that the app counts as hidden from the first unclear answer on.
	const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
	const code = await payForLateOrder();
	await vi.waitFor(async () =>
		expect(await buyer.ordersOf(code)).toHaveLength(1),
	);
	// The clock stands still at eight hours from now, far beyond the ten minutes of `TIMEOUT_MS`.
	// The end of that time only matters when the shop says that there is no order, so this one
	// must still be told.
	const clock = vi
		.spyOn(Date, "now")
		.mockReturnValue(Date.now() + 8 * 3_600_000);
	// The event itself doesn't say whether the page is visible, so `hidden` must have its real
	// value again before it is sent.
	hidden.mockRestore();
	document.dispatchEvent(new Event("visibilitychange"));
	await expectOrder(code);
	clock.mockRestore();
});

test.each([
	["while the app is open", () => {}],
	["after a restart", () => CheckoutController.recallPayment()],
])(
	"%s, the customer is told in the end that an unclear payment hasn't gone through",
	async (_name, restart) => {
		await buyer.begin(byGiftCard);
		await buyer.shop.misbehave({ path: "/checkout/giftcard", status: 502 });
		await buyer.pay();
		expect(Object(buyer.told.error).message).toBe(
			l("CHECKOUT->PAYMENT_UNCLEAR"),
		);
		// Eleven minutes are 660,000 ms, just past the 600,000 of `TIMEOUT_MS`. The next answer
		// that the cart is still open then counts as final, and the search gives up.
		const clock = vi
			.spyOn(Date, "now")
			.mockReturnValue(Date.now() + 11 * 60_000);
		await restart();
		const message = l("CHECKOUT->CREDIT_CART_FAILURE");
		// `giveUp` sends a bare text and no error object, so there is no `message` to read here.
		await vi.waitFor(() => expect(buyer.told.error).toBe(message));
		clock.mockRestore();
		// Needs no wait, because `giveUp` forgets the note before it sends the message.
		expect(findSentPayment()).toBeUndefined();
	},
);

test("an app that is closed right after the confirmation can tell it again at the next start", async () => {
	await buyer.begin(byGiftCard);
	const code = context.cart.getCode();
	let noteAtConfirmation: unknown;
	CheckoutController.payCart({ paymentMethod: "giftcard" }, () => {
		// Keeps the first note that is found, even if the callback runs again after the note was
		// deleted. If the note were gone before the confirmation, an app closed at that moment
		// would have nothing to recall.
		noteAtConfirmation ??= findSentPayment();
	});
	await vi.waitFor(() =>
		expect(noteAtConfirmation).toMatchObject({ cart: code }),
	);
	await vi.waitFor(() => expect(findSentPayment()).toBeUndefined());
	// Waits for the end of the payment, so that it doesn't reach into the next test.
	await vi.waitFor(() => expect(context.cart.getCode()).not.toBe(code));
});

test("an unclear payment isn't taken for an order in another country", async () => {
	await payForLateOrder();
	buyer.startWithoutCart();
	setCountryCode("es");
	await CheckoutController.recallPayment();
	// Comes before the check, so that a failure doesn't leave the following tests in the other
	// country. `isOrdered` takes a cart that is gone twice for a bought one, which is why a note
	// must not be judged by another country's shop.
	setCountryCode("it");
	expect(buyer.told.order).toBeUndefined();
});

test("a guest who signs in before the order is found is told about it", async () => {
	await buyer.begin({ methods: ["giftcard"], giftCard: GIFT_CARD });
	await buyer.shop.misbehave({ path: "/checkout/giftcard", loseAnswer: true });
	await buyer.shop.misbehave(TUNNEL);
	await buyer.pay();
	expect(Object(buyer.told.error).message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
	await buyer.shop.behave();
	await signIn();
	await context.cart.migrateCartFromAnonymousToLoggedUser();
	// The guest's cart is gone without having been merged, and the note names it. That is the case
	// in which `endGuestPayment` speaks of a guest's order.
	expect(buyer.told.order).toBe(l("CHECKOUT->ORDER_TAKEN_GUEST", { code: "" }));
});

test.each([
	["once", {}],
	["by a request that arrives twice", { arriveTwice: true }],
])(
	"a guest's cart that was merged %s isn't taken for an order",
	async (_times, mishap) => {
		await buyer.begin({ methods: ["giftcard"], giftCard: GIFT_CARD });
		await buyer.shop.misbehave({ path: "/checkout/giftcard", status: 502 });
		await buyer.pay();
		buyer.told = {};
		await signIn();
		// If the request arrives twice, the second one can meet a cart that the first has already
		// merged. That must not look like a cart that was bought.
		await buyer.shop.misbehave({ method: "PUT", path: "/carts", ...mishap });
		await context.cart.migrateCartFromAnonymousToLoggedUser();
		expect(context.cart.isEmpty()).toBe(false);
		// Back to being a guest, whose note would be the one to recall. The merge must have
		// removed it, or the missing cart would now be told as an order.
		context.auth.logout();
		await CheckoutController.recallPayment();
		expect(buyer.told.order).toBeUndefined();
	},
);

test.each(allWays)(
	"%s: an app that was closed during the payment finds out at its next start whether there is an order",
	MANY_PURCHASES,
	async (_name, way) => {
		await buyer.payWithMishaps(way, TUNNEL, async (code) => {
			await buyer.shop.behave();
			buyer.startWithoutCart();
			await answerOf((done) => context.cart.retrieveOrCreateRemoteCart(done));
			await CheckoutController.recallPayment();
			const [order] = await buyer.ordersOf(code);
			// An empty cart and a told order must each go with a real order, in both directions:
			// neither a bought cart that is still full nor a false confirmation passes.
			expect(context.cart.isEmpty()).toBe(Boolean(order));
			expect(Boolean(buyer.told.order)).toBe(Boolean(order));
			if (!order) await buyer.expectPurchase(code);
		});
	},
);
