/*
 * Disturbs payments with failed requests, double taps, closed windows, misleading pages and
 * changes of the session, and checks that the customer's news fits the shop's orders. The tables
 * combine the shared `ways` with the mishaps, and single tests cover cases that need their own
 * timing. Tests that look up the order note the cart's code before they pay, because a finished
 * payment brings a new cart. The shop and the buyer live on from test to test.
 */
import context from "ambientbox";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import type { Mishap } from "../../../../../sandbox/http/mishaps";
import {
	Buyer,
	MANY_PURCHASES,
	type Way,
	ways,
} from "../../../../../tests/support/Buyer";
import { goneCarts } from "../../../../../tests/support/gatewayMishaps";
import { useShop } from "../../../../../tests/support/Shop";
import { signIn } from "../../../../../tests/support/services";
import { l } from "../../core/country/localizations";
import { answerOf } from "../../core/requests/promises";
import { awaitOrder } from "./windows/awaitOrder";

/**
 * A lost answer and the 409 come after the shop has acted, so the app can't conclude from them
 * that nothing was bought. The six 404s carry a page instead of the shop's errors: `isOrdered`
 * believes in an order after two misses, so they must not count as such.
 */
const mishaps: Record<string, Mishap> = {
	"an answer that got lost": { loseAnswer: true },
	"no answer": { drop: true },
	"a server error": { status: 500 },
	"a refused token": { status: 401 },
	"a gateway that loses its way for some seconds": {
		status: 404,
		body: "<html>No route</html>",
		times: 6,
	},
	"a refusal of what the shop has done": {
		answer: { status: 409, body: { message: "This was sent twice" } },
	},
};

const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

const table = Object.entries(ways).flatMap(([name, way]) =>
	Object.entries(mishaps).map(
		([mishapName, mishap]) => [name, mishapName, way, mishap] as const,
	),
);

test.each(table)(
	"%s: there is one order in spite of %s, whichever request it happens to",
	MANY_PURCHASES,
	async (_name, _mishapName, way, mishap) => {
		await buyer.payWithMishaps(way, mishap, async (code) => {
			// Silence isn't allowed: whoever hears of no order must at least get an error.
			if (!buyer.told.order) expect(buyer.told.error).toBeTruthy();
			await buyer.expectTruth(code);
		});
	},
);

const allWays = Object.entries(ways);

test.each(allWays)("%s: two taps place one order", async (_name, way) => {
	await buyer.begin(way);
	const { code } = context.cart.attributes;
	// The second payment starts before the first has ended, as with a double tap.
	await Promise.all([buyer.pay(), buyer.pay()]);
	await buyer.expectTruth(code);
});

/**
 * Picks the ways with a card number or the wallet, since closing a window means nothing for the
 * others.
 */
const opensWindow = ({ cardNumber, methods }: Way) =>
	cardNumber !== undefined || methods.includes("braintree");

test.each(allWays.filter(([, way]) => opensWindow(way)))(
	"%s: the customer knows whether there is an order, whenever the window is closed",
	MANY_PURCHASES,
	async (_name, way) => {
		// Six purchases with 0 to 5 pages before the exit, so that it falls on different steps.
		// Each begins anew, because the cart before may have been bought.
		for (let pages = 0; pages < 6; pages++) {
			await buyer.begin(way);
			const { code } = context.cart.attributes;
			buyer.browser.pagesUntilExit = pages;
			await buyer.pay();
			await buyer.expectTruth(code);
		}
	},
);

test.each([
	["an order that doesn't exist", "a guest pays by card", "10499999"],
	[
		"an earlier order",
		"a customer pays by a card that the bank checks",
		"10482901",
	],
] as const)(
	"a page in the payment's window that names %s isn't believed",
	async (_order, way, number) => {
		await buyer.begin(ways[way]);
		const { code } = context.cart.attributes;
		// The link looks like the shop's confirmation, but the page has replaced the payment, so
		// nothing was bought. The number of an order that does exist proves as little about this
		// cart.
		const address = `calvory://checkout/multi/order-confirmation?order=${number}`;
		const body = `<a href="${address}">Go on</a>`;
		await buyer.shop.misbehave({ path: "/silent/pay", body });
		await buyer.pay();
		expect(buyer.told.order).toBeUndefined();
		const { message } = Object(buyer.told.error);
		expect(message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
		expect(context.cart.isEmpty()).toBe(false);
		await buyer.expectPurchase(code);
	},
);

test.each([
	["4111111111111111", undefined],
	["4000000000000002", "CHECKOUT->CREDIT_CART_FAILURE"],
] as const)(
	"card %s: the customer hears the result when the shop's pages take eight seconds",
	async (cardNumber, failure) => {
		await buyer.begin({ methods: ["creditcard"], cardNumber });
		const { code } = context.cart.attributes;
		// Registered before the delay is set, so that the shared shop is quick again even if the
		// test fails.
		onTestFinished(() => shop.delayWayBack(0));
		await shop.delayWayBack(8000);
		await buyer.pay();
		const [order] = await buyer.ordersOf(code);
		expect(Boolean(order)).toBe(!failure);
		expect(buyer.told.order).toBe(order);
		// For the first card `failure` is undefined, so an order and no message are expected. For
		// the second, the order is undefined on both sides above, and the message must be the
		// refusal.
		expect(Object(buyer.told.error).message).toBe(failure && l(failure));
	},
);

test("an order behind an error page of the shop is heard of before the wait is over", async () => {
	await buyer.begin(ways["a guest pays by card"]);
	const { cart } = context;
	const { signal } = new AbortController();
	expect(await awaitOrder(cart, signal)).toBe("break");
	// The shop says of an expired cart, as of a bought one, that it is gone. That is enough here
	// to turn the answer from "break" into "order".
	await buyer.shop.expireCart(String(cart.getCode()));
	expect(await awaitOrder(cart, signal)).toBe("order");
});

test.each(Object.entries(goneCarts))(
	"a guest hears of an order whose answer got lost, if the shop answers for the bought cart with %s",
	async (_answer, mishap) => {
		await buyer.begin(ways["a guest pays by wallet"]);
		const { code, guid } = context.cart.attributes;
		await shop.misbehave({ path: "/checkout/braintree", loseAnswer: true });
		// A guest's cart is addressed by its `guid`, while its orders are looked up by `code`. A
		// hundred times is enough to cover the repeated questions of the search.
		await shop.misbehave({ ...mishap, path: `/carts/${guid}`, times: 100 });
		await buyer.pay();
		await buyer.expectTruth(code);
	},
);

test("a gift card that the shop doesn't know isn't told as an unclear payment", async () => {
	await buyer.begin(ways["a guest pays by gift card"]);
	const { code } = context.cart.attributes;
	// This 404 is about the gift card and not about the cart, so it must reach the customer as a
	// refusal.
	const body = { errors: [{ type: "GiftCardError", reason: "notFound" }] };
	await shop.misbehave({ path: "/checkout/giftcard", status: 404, body });
	await buyer.pay();
	expect(buyer.told.error).toMatchObject({ status: 404 });
	await buyer.expectTruth(code);
});

test(
	"a refused card isn't taken for an order when the shop says once that the cart is gone",
	MANY_PURCHASES,
	async () => {
		const way = { methods: ["creditcard"], cardNumber: "4000000000000002" };
		const body = { errors: [{ type: "CartError", reason: "notFound" }] };
		await buyer.payWithMishaps(way, { status: 404, body }, async () => {
			// One such answer is a single miss, and `isOrdered` asks for two before it believes
			// that the cart was bought.
			expect(buyer.told.order).toBeUndefined();
			expect(buyer.told.error).toBeTruthy();
		});
	},
);

test("a cart that expires after a refused card isn't taken for an order", async () => {
	await buyer.begin({
		methods: ["creditcard"],
		cardNumber: "4000000000000002",
	});
	await buyer.pay();
	expect(buyer.told.error).toBeTruthy();
	// From now on the shop says again and again that the cart is gone. After a clear refusal, that
	// must no longer be read as an order.
	await buyer.shop.expireCart(String(context.cart.getCode()));
	// Long enough for a wrong message to show.
	for (let times = 0; times < 5; times++)
		await answerOf((done) => context.cart.reload(done));
	expect(context.cart.isEmpty()).toBe(true);
	expect(buyer.told.order).toBeUndefined();
});

test("the customer is told about an order once, also when there is no new cart yet", async () => {
	await buyer.begin({
		methods: ["creditcard"],
		cardNumber: "4111111111111111",
	});
	await buyer.shop.misbehave({ method: "POST", path: "/carts", status: 500 });
	await buyer.pay();
	// Replaces the message that was just heard, so that a second one would show as a change.
	buyer.told.order = "";
	await vi.waitFor(() => expect(context.cart.fetched).toBe(true));
	for (let times = 0; times < 5; times++)
		await answerOf((done) => context.cart.reload(done));
	expect(buyer.told.order).toBe("");
});

test("a customer who signs in meanwhile isn't told of another customer's order", async () => {
	await buyer.begin(ways["a customer pays by saved card"]);
	const { code } = context.cart.attributes;
	// Holds the payment open for two seconds after the order is made, which leaves time to change
	// the customer.
	await buyer.shop.misbehave({ path: "/orderconfirmation", delayMs: 2000 });
	const work = buyer.pay();
	await vi.waitFor(async () =>
		expect(await buyer.ordersOf(code)).toHaveLength(1),
	);
	context.auth.logout();
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	await work;
	// The cart still belongs to the first customer, and for another owner `isOrdered` gives no
	// answer.
	expect(buyer.told.order).toBeUndefined();
});

test("the wallet doesn't ask for a payment when the session has ended", async () => {
	await buyer.begin(ways["a customer pays by wallet"]);
	const open = vi.spyOn(buyer.browser, "open");
	await buyer.shop.expireTokens();
	const body = { errors: [{ type: "InvalidGrantError" }] };
	// With the tokens expired and their renewal refused, the session can't be saved. `checkCart`
	// passes this failure on, so the payment stops before the wallet's window.
	await buyer.shop.misbehave({ path: "/token/refresh", status: 400, body });
	await buyer.pay();
	expect(Object(buyer.told.error).message).toBe(l("SIGNIN->SESSION_ENDED"));
	expect(open).not.toHaveBeenCalled();
});
