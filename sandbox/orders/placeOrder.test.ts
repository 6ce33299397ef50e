/*
 * Checks, in a started sandbox, how `placeOrder` turns a cart into an order. The test fills a
 * cart, pays it, and looks the order up by owner, country and cart. Then it changes the customer's
 * address, to prove that the order keeps its own copy.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { skuOf } from "../../tests/support/skuOf";
import { addTo } from "../carts/carts";
import { Sandbox } from "../sandbox";
import { placeOrder } from "./placeOrder";

const GIULIA = "giulia.ferri@calvory.example";

let sandbox: Sandbox;

beforeEach(async () => {
	// Port 0 lets the system pick a free port, so the test can run beside another sandbox.
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
});

afterEach(() => sandbox.stop());

test("a paid cart is at once an order of its customer, which later changes don't reach", () => {
	const { carts, customers, orders } = sandbox;
	const cart = carts.create("it", GIULIA);
	addTo(cart, skuOf("Arona", "camel"), 2);
	const [home] = customers.find(GIULIA)?.addresses ?? [];
	cart.shippingAddress = home?.id;
	const order = placeOrder(sandbox, cart, "creditcard");

	expect(orders.ownedBy(GIULIA, "it")).toContain(order);
	expect(orders.ownedBy(GIULIA, "es")).toEqual([]);
	expect(orders.findByCart(cart.code)).toBe(order);
	expect(carts.all).toEqual([]);

	// Without the clone in `freeze`, the new street could show up in the order too.
	Object.assign(home ?? {}, { line1: "Via Nuova 1" });
	expect(order).toMatchObject({
		buyer: { email: GIULIA, name: "Giulia Ferri" },
		bill: { total: 79800 },
		shippingAddress: { line1: "Via Santo Stefano 41" },
		// Each piece has a row, because it can be returned alone.
		rows: [
			{ state: "waiting", paid: 39900 },
			{ state: "waiting", paid: 39900 },
		],
	});
});
