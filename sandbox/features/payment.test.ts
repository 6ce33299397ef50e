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

/** Where a page leads, with what it posts there. */
interface Way {
	address: string;
	fields?: Record<string, string>;
}

/** Does what a customer's browser does, and gives the ways that a page offers. */
async function go({ address, fields }: Way): Promise<Way[]> {
	const answer = await fetch(address, {
		method: fields ? "POST" : "GET",
		body: fields && new URLSearchParams(fields),
	});
	const page = await answer.text();
	if (!answer.ok)
		return [{ address: /<title>(.*)<\/title>/.exec(page)?.[1] ?? "" }];
	const forms = page.matchAll(
		/<form method="post" action="([^"]*)">([\s\S]*?)<\/form>/g,
	);
	const links = page.matchAll(/<a href="([^"]*)"/g);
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

/** Pays by card, and takes the same way out of each page until the app takes over. */
async function pay(card: string, way = 0, change = {}): Promise<string> {
	const { body } = await guest.ask(
		`GET /carts/${cart.guid}/checkout/cc/fields`,
	);
	const { payment_token: _, ...signed } = body;
	let next: Way | undefined = {
		address: `${sandbox.address}/silent/pay`,
		fields: { ...signed, card_number: card, card_cvn: "123", ...change },
	};
	while (next?.address.startsWith("http")) {
		const ways: Way[] = await go(next);
		next = ways[way] ?? ways[0];
	}
	return next?.address ?? "";
}

const CONFIRMED = "calvory://site/checkout/multi/order-confirmation?order=";
const FAILED = "calvory://site/checkout/failure";

test.each([
	["a card pays", "4111111111111111", 0, CONFIRMED],
	["its bank asks her, and she agrees", "5555555555554444", 0, CONFIRMED],
	["its bank asks her, and she doesn't", "5555555555554444", 1, FAILED],
	["its bank refuses", "4000000000000002", 0, FAILED],
	["the gateway won't look at it", "4000000000000119", 0, "403 - Forbidden"],
])("%s", async (_, card, way, end) => {
	const address = await pay(card, way);
	const { charges, orders } = sandbox;
	const { code = "" } = orders.findByCart(cart.code) ?? {};
	expect(address).toBe(end + code);
	expect(charges).toEqual(
		code
			? [{ order: code, cart: cart.code, method: "creditcard", amount: 39900 }]
			: [],
	);
});

test("nobody changes what a cart costs, and nothing sold out is charged", async () => {
	expect(await pay("4111111111111111", 0, { amount: "1.00" })).toBe(
		"403 - Forbidden",
	);
	setStock(sandbox.database, COAT, 0);
	expect(await pay("4111111111111111")).toBe(FAILED);
	expect(sandbox.charges).toHaveLength(0);
	setStock(sandbox.database, COAT, 1);
	expect(await pay("4111111111111111")).toContain(CONFIRMED);
	expect(sandbox.charges).toHaveLength(1);
});

test("the partner sells the cart once, and both its pages lead back to the app", async () => {
	const { body } = await guest.ask(
		`GET /carts/${cart.guid}/checkout/crossborder`,
	);
	const address = body.redirectUrl;
	const [pay, back] = await go({ address });
	expect(back).toEqual({ address: "calvory://cart" });
	const form = { address: sandbox.address + pay?.address, fields: {} };
	expect(await go(form)).toEqual([{ address: "calvory://home" }]);
	expect(await go(form)).toEqual([{ address: "calvory://cart" }]);
	expect(sandbox.charges).toHaveLength(1);
});
