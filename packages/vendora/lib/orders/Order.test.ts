/*
 * Checks how an order sorts its rows into parcels and returns, which pieces may go back or be
 * exchanged, and how records survive a new answer. The first tests build orders in memory with row
 * and make; the later ones send requests through the app that useApp starts, and inspect them with
 * shop.calls. Several tests change the shared context, such as the exchange setting or the
 * locator.
 */
import context from "ambientbox";
import { expect, test, vi } from "vitest";
import { signIn } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import type { Attributes } from "../core/records/CoreModel";
import Order from "./Order";
import type OrderEntry from "./OrderEntry";
import Orders from "./Orders";

/**
 * Exchange has to be on at the start, as the expectations for exchangeable pieces rely on it.
 */
const shop = useApp({
	restart: true,
	views: true,
	database: true,
	country: { exchange: true },
});

/**
 * A delivered piece in parcel 007841, unless the second argument overrides a field.
 */
const row = (code: string, more: Attributes = {}): Attributes => ({
	entryType: "SHIPPING",
	entryNumber: "007841",
	status: "DELIVERED",
	quantity: 1,
	product: { code },
	...more,
});

/**
 * The order itself allows returns and exchanges by default, so that a refusal comes from the piece
 * under test.
 */
const make = (entries: unknown[], more: Attributes = {}) =>
	new Order({ code: "1", returnable: "Y", changeable: "Y", entries, ...more });

const codesOf = (groups: OrderEntry[][]) =>
	groups.map((rows) => rows.map(({ product }) => product.get("code")));

test("rows stand in their parcels and returns, cancelled ones included", () => {
	// The scarf is wrapped in "entry" with its price type beside it, and keeps the default parcel
	// number although it is cancelled. The dress waits by its number alone, the shoes by type and
	// number. The ghost without a number and the null row must turn up in none of the lists.
	const order = make([
		row("coat"),
		row("bag", { entryNumber: "007842" }),
		{ entry: row("scarf", { status: "CANCELLED" }), priceType: "S" },
		row("dress", { entryNumber: "WAITING" }),
		row("shoes", { entryType: "WAITING", entryNumber: "WAITING" }),
		row("coat", { entryType: "RETURN", entryNumber: "9" }),
		row("ghost", { entryNumber: null }),
		null,
	]);
	expect(codesOf(order.getEntriesByShipment())).toEqual([
		["coat", "scarf"],
		["bag"],
	]);
	expect(codesOf(order.getEntriesByReturn())).toEqual([["coat"]]);
	const lists = [order.getUnshippedEntries(), order.getDeletedEntries()];
	expect(codesOf(lists)).toEqual([["dress", "shoes"], ["scarf"]]);
	expect(order.entries.at(2).getProductSellingType()).toBe("S");

	// An answer without entries empties the list instead of keeping the old rows.
	order.parse({ code: "1" });
	expect(order.entries).toHaveLength(0);
});

test.each([
	["delivered", {}, true, false],
	["delivered and exchangeable", { changeable: true }, true, true],
	["on its way", { status: "SHIPPED" }, false, false],
	["already returned", { returned: true }, false, false],
	["on its way back", { entryType: "RETURN" }, false, false],
	["not returnable", { returnable: false }, false, false],
])(
	"whether a piece can be returned or exchanged: one that is %s",
	(_, more, isReturnable, isExchangeable) => {
		const [piece] = make([row("coat", more)]).entries.models;
		expect(piece?.isReturnable()).toBe(isReturnable);
		expect(piece?.isExchangeable()).toBe(isExchangeable);
		// The same piece is asked again, so the setting must be read at each call and not stored
		// when the order is made.
		context.countrySettings.set("exchange", false);
		expect(piece?.isExchangeable()).toBe(false);
		// The order's refusal outweighs the piece: even a delivered one can't go back.
		const [late] = make([row("coat", more)], { returnable: "N" }).entries
			.models;
		expect(late?.isReturnable()).toBe(false);
	},
);

test("each of two equal pieces keeps its own record on its way", () => {
	const waiting = { entryType: "WAITING", entryNumber: "WAITING" };
	const order = make([row("coat"), row("coat", waiting), row("bag", waiting)]);
	const [sent, twin, bag] = order.entries.models;
	// The answer lists the rows in another order. The coat still in parcel 007841 belongs to the
	// first record, so the one under the new number 007842 must fall to the twin that was waiting,
	// although it comes earlier.
	order.parse({
		entries: [
			row("bag"),
			row("coat", { entryNumber: "007842" }),
			row("coat", { returned: true }),
			row("coat", { entryType: "RETURN", entryNumber: "9" }),
		],
	});
	expect(order.entries.models.slice(0, 3)).toEqual([bag, twin, sent]);
	expect(sent?.get("returned")).toBe(true);
	expect(order.entries.at(3).isReturn()).toBe(true);
	// The return is a row of its own beside the delivered coat, and must not take over that coat's
	// record.
	expect(order.entries.at(3)).not.toBe(sent);
	expect(order.entries.at(3).getOrder()).toBe(order);
});

test("the newest order comes first, and one without a date last", () => {
	// The two dates differ by a single second, so the time of day has to count, not just the day.
	const orders = new Orders([
		{ code: "none", placed: null },
		{ code: "old", placed: "2022-08-31T10:03:58+0000" },
		{ code: "new", placed: "2022-08-31T10:03:59+0000" },
	]);
	expect(orders.pluck("code")).toEqual(["new", "old", "none"]);
	orders.sort({ reverse: Orders.SORT_ASC });
	expect(orders.pluck("code")).toEqual(["none", "old", "new"]);
});

test("a customer reads the orders, and adds one that was placed without an account", async () => {
	const { orders } = await signIn();
	// There is no error callback: a failed request leaves the promise open, and the test ends by
	// its time limit.
	const fetch = () =>
		new Promise<void>((resolve) =>
			orders.fetch({ reset: true, success: () => resolve() }),
		);
	await fetch();
	expect(orders.length).toBeGreaterThan(8);
	const [first] = orders.models;
	expect(first).toMatchObject({ attributes: { code: "10482901" } });
	expect(first?.isClickAndCollect()).toBe(true);
	expect(first?.shippingAddress?.get("line1")).toBe("Via dell'Indipendenza 26");
	const paid = orders.get("10482317");
	// The two totals differ by the loyalty discount: 598 before it and 573 after it, so 25.
	expect(paid?.totalPriceBeforeFidelityDiscount.getOriginalPrice()).toBe(598);
	expect(paid?.totalPrice.getFormattedSellingPrice()).toBe("€ 573,00");

	const guests = new Order({ code: "10459031" });
	// Clears the log, so that the first call read below is the claim and not one from signing in.
	await shop.forgetCalls();
	await new Promise<void>((resolve, reject) =>
		guests.save(null, {
			customAction: "claim",
			success: () => resolve(),
			error: reject,
		}),
	);
	const [call] = await shop.calls();
	// Order.sync turns the action "claim" into a PATCH, whatever method save would have chosen.
	expect(call).toMatchObject({ method: "PATCH", body: { code: "10459031" } });
	await fetch();
	expect(orders.get("10459031")).toBeDefined();
});

test("the answer to an earlier request changes nothing", async () => {
	await signIn();
	const order = new Order({ code: "10482317" });
	await shop.forgetCalls();
	// The first answer is held back for 300 ms and carries a different status. If it were still
	// applied, isShipped would be false at the end.
	await shop.misbehave({
		path: "/10482317",
		delayMs: 300,
		status: 200,
		body: { code: "10482317", status: "PROCESSING" },
	});
	const first = new Promise<void>((resolve) => {
		const end = () => resolve();
		// Either outcome settles the promise, because the second fetch aborts this request and an
		// aborted one ends as an error.
		order.fetch({ success: end, error: end });
	});
	// The first request must have arrived before the second starts; otherwise it could be aborted
	// before it was ever sent.
	await vi.waitFor(async () => {
		const paths = (await shop.calls()).map(({ path }) => path);
		expect(paths).toContainEqual(expect.stringMatching(/10482317$/));
	});
	// Without this the browser would wait for the first answer from the same URL.
	const params = { again: true };
	await new Promise((success) => order.fetch({ params, success }));
	// Waiting for the first request too gives a late answer the chance to do its damage before the
	// status is checked.
	await first;
	expect(order.isShipped()).toBe(true);
});

test("a piece can be exchanged only when the shop surely has another colour or size", async () => {
	const sku = skuOf("Arona", "camel");
	const more = { changeable: true };
	// Three cases in the order of the results below: a known product that may be exchanged, a code
	// that the shop doesn't have, and a known product without the permission to exchange.
	const order = make([row(sku, more), row("unknown", more), row(sku)]);
	// The store in which the customer is has no such coat, but the online shop sends the new one.
	const locator = { isInStore: () => true, getStoreId: () => "1" };
	Object.assign(context, { locator });
	// Turns the callback into a promise, so that the three pieces can be checked side by side.
	const check = (piece: OrderEntry) =>
		new Promise((resolve) => piece.checkIfAvailableStocksForVariants(resolve));
	const [coat] = order.entries.models;
	expect(await Promise.all(order.entries.map(check))).toEqual([
		true,
		false,
		false,
	]);
	// The second check uses the same product.
	const product = coat?.getProduct();
	expect(product?.translate("summary")).toBeTruthy();
	expect(coat && (await check(coat))).toBe(true);
	// The product must be the same object as before, not merely an equal one: a second check may
	// not load another.
	expect(coat?.getProduct()).toBe(product);
	// Undoes what the test set up: the product's connection is released, and the context has no
	// locator again.
	product?.releaseFirebase();
	Object.assign(context, { locator: undefined });
});
