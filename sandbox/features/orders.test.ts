/*
 * Checks the orders of a customer over HTTP: their list, their way to delivery, their returns, and
 * the claim of an order that a guest placed. Giulia has the orders and Marta has none, which shows
 * what a stranger gets to see. `ask` posts a return for one delivered order and `read` fetches an
 * order as Giulia sees it. Some tests also look into `sandbox.orders`, to see what was stored.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Answer, Visitor } from "../../tests/support/Visitor";
import { skuNamed } from "../catalogue/products";
import { Sandbox } from "../sandbox";

const GIULIA = "giulia.ferri@calvory.example";
const DELIVERED = "10480952";
const GUESTS = "10459031";
const COAT = skuNamed("Bormio", "navy", "42");
const BAG = skuNamed("Scandicci", "cognac", "UNI");

let sandbox: Sandbox;
let giulia: Visitor;
let marta: Visitor;

// Tests move, return and claim orders, so each one needs a new sandbox. Port 0 lets the system
// pick a free port.
beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	giulia = new Visitor(sandbox, GIULIA);
	marta = new Visitor(sandbox, "marta.rinaldi@calvory.example");
});

afterEach(() => sandbox.stop());

const read = async (code: string) =>
	(await giulia.ask(`GET /orders/${code}`)).body;

const advanceOrder = (code: string) =>
	fetch(`${sandbox.address}/_sandbox/orders/${code}/steps`, { method: "POST" });

/**
 * One entry of a return request. Fields in `more` come last and replace the defaults, as the empty
 * `motivationCode` below does. The size goes out as a number in `entryNumber`.
 */
const back = (sku: string, more = {}) => ({
	motivationCode: "1",
	isExchange: false,
	entryNumber: Number(sku),
	...more,
});

const ask = (...entries: object[]): Promise<Answer> =>
	giulia.ask(`POST /orders/${DELIVERED}/returns_exchange`, {
		orderCode: DELIVERED,
		hourpick: "",
		entries,
	});

test("a year of orders has every state, and its sums add up", async () => {
	const { orders } = (await giulia.ask("GET /orders")).body;
	const rows = orders.flatMap(({ entries }: Answer["body"]) => entries);
	// Lists the different values of one field, sorted, so that the order of the records doesn't
	// matter.
	const found = (list: Answer["body"][], name: string) =>
		[...new Set(list.map((record) => record[name]))].sort();
	expect(found(orders, "status")).toEqual([
		"AVAILABLE_ON_STORE",
		"CANCELLED",
		"DELIVERED",
		"PARTIALLY_COMPLETED",
		"PROCESSING",
		"SHIPPED",
	]);
	expect(found(rows, "entryType")).toEqual(["RETURN", "SHIPPING", "WAITING"]);
	// A return can have a row without any piece: its quantity is 0 and its product is empty.
	expect(rows).toContainEqual(
		expect.objectContaining({ entryType: "RETURN", quantity: 0, product: {} }),
	);
	// Goods plus delivery minus the discount must give the total. The sums are decimal fractions,
	// so they are compared with `toBeCloseTo`.
	for (const order of orders) {
		const { value } = order.subTotalWithoutDelivery;
		const discount = order.totalFidelityDiscountAvailable.value;
		expect(value + order.deliveryCost.value - discount).toBeCloseTo(
			order.totalPrice.value,
		);
	}
	// A customer without orders gets an empty object, not an empty list.
	expect((await marta.ask("GET /orders")).body).toEqual({});
	// The order exists, but to a stranger it looks like an unknown one.
	expect((await marta.ask(`GET /orders/${DELIVERED}`)).status).toBe(404);
});

test("an order goes from placed to delivered, one step after the other", async () => {
	const code = "10482877";
	const statuses = [(await read(code)).status];
	// Two steps and the reading before them give three statuses.
	for (let step = 0; step < 2; step++) {
		await advanceOrder(code);
		statuses.push((await read(code)).status);
	}
	expect(statuses).toEqual(["PROCESSING", "SHIPPED", "DELIVERED"]);
	const { entries } = await read(code);
	// Two rows can carry the same entry number, so it doesn't identify a row.
	expect(entries[0].entryNumber).toBe(entries[1].entryNumber);
});

test("a piece can be returned once, and the order keeps the customer's description", async () => {
	const { body } = await ask(back(COAT, { description: "Too tight" }));
	expect(body).toEqual({});
	const { entries } = await read(DELIVERED);
	const rowsOf = (sku: string) =>
		entries.filter(({ product }: Answer["body"]) => product.code === sku);
	// The returned coat appears twice: its delivery row stays, now marked as returned, and a row
	// for the return joins it.
	expect(rowsOf(COAT)).toMatchObject([
		{ entryType: "SHIPPING", returned: true, changeable: false },
		{ entryType: "RETURN", returnStatusDisplay: "Requested" },
	]);
	expect(rowsOf(BAG)).toMatchObject([{ returned: false, changeable: true }]);

	// One piece that was returned before makes the whole request fail.
	expect((await ask(back(BAG), back(COAT))).status).toBe(400);
	// Still one return with one piece: the refused request didn't add the bag.
	const order = sandbox.orders.find(DELIVERED);
	expect(order?.returns).toMatchObject([
		{ pieces: [{ request: { description: "Too tight" } }] },
	]);
});

test.each([
	["without a piece", []],
	["without a reason", [back(COAT, { motivationCode: "" })]],
	["with the same piece twice", [back(COAT), back(COAT)]],
	["of a piece that wasn't bought", [back(skuNamed("Arona", "camel", "42"))]],
	[
		"for a size that is sold out",
		[
			back(COAT, {
				isExchange: true,
				requestedSku: skuNamed("Amalfi", "olive", "44"),
			}),
		],
	],
])("the shop refuses a return %s", async (_, entries) => {
	const { status, body } = await ask(...entries);
	expect(status).toBe(400);
	expect(body.errors[0].message).not.toBe("");
	// A refused request leaves no trace in the order.
	expect(sandbox.orders.find(DELIVERED)?.returns).toEqual([]);
});

test("only a customer with the buyer's email address can claim a guest's order", async () => {
	const claim = (who: Visitor, code: string) =>
		who.ask(`PATCH /orders/${code}/claim`, { code });
	// Marta's address doesn't fit the order, and the order "1" doesn't exist. Both get the same
	// status.
	expect((await claim(marta, GUESTS)).status).toBe(404);
	expect((await claim(giulia, "1")).status).toBe(404);
	expect((await claim(giulia, GUESTS)).body).toEqual({});
	// After the claim, the order can be read like any other of Giulia's.
	expect(await read(GUESTS)).toMatchObject({ code: GUESTS });
});
