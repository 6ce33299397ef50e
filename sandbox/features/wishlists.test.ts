/*
 * Checks that wishlist requests sent through the gateway show up in the live database. Each test
 * gets a freshly started sandbox and a visitor for one customer, and the sandbox stops afterwards.
 * The test saves and removes items as that customer, reads the customer's path directly from the
 * database, and ends with two requests that have to be refused.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { products } from "../catalogue/products";
import { Sandbox } from "../sandbox";

const MARTA = "marta.rinaldi@calvory.example";
const PLACE = "/wishlists/it/20917745";

let sandbox: Sandbox;
let marta: Visitor;

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	marta = new Visitor(sandbox, MARTA);
});

afterEach(() => sandbox.stop());

test("saved and removed items also change in the live database", async () => {
	const { code = "", sizes = [] } = products[0] ?? {};
	const sku = sizes[0]?.sku ?? "";
	await marta.ask("POST /wishlist", { sku, channel: "b2c", storeId: "1001" });
	await marta.ask("POST /wishlist", { sku: code, channel: "b2c" });
	expect(sandbox.database.read(PLACE)).toMatchObject({
		[sku]: { _code: sku, sku, code, _noSku: false, storeId: "1001" },
		[code]: { _code: code, code, _noSku: true },
	});

	// The second round finds nothing to remove and still has to answer 200.
	for (const _time of ["once", "again"]) {
		const { status } = await marta.ask(`DELETE /wishlist/${sku}`);
		expect(status).toBe(200);
	}
	expect(Object.keys(sandbox.database.read(PLACE) ?? {})).toEqual([code]);

	const unknown = await marta.ask("POST /wishlist", { sku: "0" });
	expect(unknown.body.errors).toMatchObject([{ subject: "sku" }]);
	const stranger = new Visitor(sandbox);
	const { status } = await stranger.askBase(`POST /users/${MARTA}/wishlist`, {
		sku,
	});
	expect(status).toBe(403);
});
