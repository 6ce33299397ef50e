/*
 * Pays for a cart as a browser would, by following links and posting forms until a page leads back
 * to the app. `go` loads one page and returns its ways on; `pay` repeats this from the card form
 * to the last address. A new sandbox and a cart with one coat are made before each test. The tests
 * then compare that last address with the orders and charges in the sandbox.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { skuOf } from "../../tests/support/skuOf";
import { Visitor } from "../../tests/support/Visitor";
import { setStock } from "../carts/stock";
import { Sandbox } from "../sandbox";

const COAT = skuOf("Arona", "camel");

let sandbox: Sandbox;
let guest: Visitor;
let cart: { code: string; guid: string };

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
	cart = (await guest.ask("POST /carts", {})).body;
	await guest.ask(`POST /carts/${cart.guid}/entries`, {
		code: COAT,
		quantity: 1,
	});
});

afterEach(() => sandbox.stop());

/** A link or a form of a page. A form has fields, which it posts to its address. */
interface Way {
	/**
	 * After an error this holds the title of the page instead of an address.
	 */
	address: string;
	fields?: Record<string, string>;
}

/** Follows a link or posts a form. Returns the links and forms of the next page. */
async function go({ address, fields }: Way): Promise<Way[]> {
	// Having `fields` at all decides for POST: an empty object posts an empty form.
	const answer = await fetch(address, {
		method: fields ? "POST" : "GET",
		body: fields && new URLSearchParams(fields),
	});
	const page = await answer.text();
	// The title, such as "403 - Forbidden", doesn't start with "http", so the loop in `pay` stops
	// and returns it.
	if (!answer.ok)
		return [{ address: /<title>(.*)<\/title>/.exec(page)?.[1] ?? "" }];
	const forms = page.matchAll(
		/<form method="post" action="([^"]*)">([\s\S]*?)<\/form>/g,
	);
	const links = page.matchAll(/<a href="([^"]*)"/g);
	// Forms come before links, wherever they stand on the page. An index counts through both in
	// this order.
	return [
		...[...forms].map(([, address = "", inputs = ""]) => {
			const found = inputs.matchAll(/name="([^"]*)" value="([^"]*)"/g);
			const fields = [...found].map(([, name = "", value = ""]) => [
				name,
				value,
			]);
			return { address, fields: Object.fromEntries(fields) };
		}),
		...[...links].map(([, address = ""]) => ({ address })),
	];
}

/**
 * Pays by card. On each page, follows the link or form with the index `way`, or the first one.
 * Returns the address with which the last page opens the app.
 */
async function pay(card: string, way = 0, change = {}): Promise<string> {
	const { body } = await guest.ask(
		`GET /carts/${cart.guid}/checkout/cc/fields`,
	);
	// The token isn't a field of the card form, so it is left out. `change` is spread last below
	// and can overwrite a signed field.
	const { payment_token: _, ...signed } = body;
	let next: Way | undefined = {
		address: `${sandbox.address}/silent/pay`,
		fields: { ...signed, card_number: card, card_cvn: "123", ...change },
	};
	// Ends at an address of the app, at the title of an error page, or at a page without ways,
	// which gives an empty text.
	while (next?.address.startsWith("http")) {
		const ways: Way[] = await go(next);
		// A page with one way is followed even when `way` is 1, so the index only matters where
		// there is a choice, as on the bank's page.
		next = ways[way] ?? ways[0];
	}
	return next?.address ?? "";
}

const CONFIRMED = "calvory://site/checkout/multi/order-confirmation?order=";
const FAILED = "calvory://site/checkout/failure";

test.each([
	["a card pays", "4111111111111111", 0, CONFIRMED],
	["the bank asks the customer, who agrees", "5555555555554444", 0, CONFIRMED],
	["the bank asks the customer, who refuses", "5555555555554444", 1, FAILED],
	["the bank refuses the payment", "4000000000000002", 0, FAILED],
	[
		"the gateway doesn't accept the card",
		"4000000000000119",
		0,
		"403 - Forbidden",
	],
])("%s", async (_, card, way, end) => {
	const address = await pay(card, way);
	const { charges, orders } = sandbox;
	// A failed payment leaves no order. The code is then empty, so the address must equal `end`
	// exactly and no charge may exist.
	const { code = "" } = orders.findByCart(cart.code) ?? {};
	expect(address).toBe(end + code);
	expect(charges).toEqual(
		code
			? [{ order: code, cart: cart.code, method: "creditcard", amount: 39900 }]
			: [],
	);
});

test("a changed amount is refused, and a cart with a sold-out size isn't charged", async () => {
	// The new amount no longer fits the signed fields.
	expect(await pay("4111111111111111", 0, { amount: "1.00" })).toBe(
		"403 - Forbidden",
	);
	setStock(sandbox.database, COAT, 0);
	// The card is the one that pays above, so only the stock can make this fail. The cart survives
	// the failure: with stock again, the same cart is paid below.
	expect(await pay("4111111111111111")).toBe(FAILED);
	expect(sandbox.charges).toHaveLength(0);
	setStock(sandbox.database, COAT, 1);
	expect(await pay("4111111111111111")).toContain(CONFIRMED);
	expect(sandbox.charges).toHaveLength(1);
});

test("the partner sells the cart once, also after a double tap, and its pages lead back to the app", async () => {
	const { body } = await guest.ask(
		`GET /carts/${cart.guid}/checkout/crossborder`,
	);
	const address = body.redirectUrl;
	const [pay, back] = await go({ address });
	expect(back).toEqual({ address: "calvory://cart" });
	// The form's address is a bare path, so the host is put in front. Without `fields`, `go` would
	// load the page instead of posting the form.
	const form = { address: sandbox.address + pay?.address, fields: {} };
	for (const _tap of [1, 2])
		expect(await go(form)).toEqual([{ address: "calvory://home" }]);
	// Both taps showed the page of thanks, but only the first one charged.
	expect(sandbox.charges).toHaveLength(1);
});
