/*
 * Checks the store endpoints as a guest, and compares the detailed stock of one store with the
 * database. Both tests share one sandbox, which is started before them and stopped after them.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let guest: Visitor;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
});

afterAll(() => sandbox.stop());

test("the id and the code of a store are the same, and so are its two phone fields", async () => {
	const { body } = await guest.askBase("GET /stores");
	// With an empty list this loop would check nothing, but reading `first.storeId` below would
	// then fail the test.
	for (const store of body.stores) {
		const { storeId, code, postalCode, address } = store;
		expect(storeId).toMatch(/^\d+$/);
		expect([code, address.postalCode]).toEqual([storeId, postalCode]);
		expect(address.phoneNumber).toBe(address.phone);
	}
	const [first] = body.stores;
	const one = await guest.askBase(`GET /stores/${first.storeId}`);
	// The list and the single store have to give the same record, field by field.
	expect(one.body).toEqual(first);
	const unknown = await guest.askBase("POST /setstore", { store: "9" });
	expect(unknown.body.errors).toMatchObject([{ subject: "store" }]);
});

test("the shop and the stock room together have the stock of the live database", async () => {
	const { address, gateway, database, settings } = sandbox;
	// The stock request below is made with `fetch` instead of the guest, so it brings its own
	// token, client id and secret.
	const { access_token } = gateway.tokens.issue("anonymous");
	const stocks = database.read("/stocks/10001/1001") as Record<
		string,
		{ stockLevel: number }
	>;
	// These sizes have to include some that are only on the floor, only in the stockroom and in
	// both, or the last check fails.
	const skus = Object.keys(stocks).slice(0, 40);
	const query = [...skus, "unknown"].map((sku) => `sku=${sku}`).join("&");
	const response = await fetch(
		`${address}${gateway.path}/brands/QZ/stores/1001/stocks/detailed?${query}&access_token=${access_token}`,
		{
			headers: {
				client_id: settings.clientId,
				client_secret: settings.clientSecret,
			},
		},
	);
	const answer: {
		stocks: { sku: string; values?: { place: string; stockLevel: number }[] }[];
	} = await response.json();

	// The database has one `stockLevel` per size, so the places are added up: 2 on the floor and 3
	// in the stockroom count as 5. Missing `values` count as 0, which is what the unknown size
	// should give.
	const counted = answer.stocks.map(({ sku, values = [] }) => [
		sku,
		values.reduce((sum, { stockLevel }) => sum + stockLevel, 0),
	]);
	expect(counted).toEqual([
		...skus.map((sku) => [sku, stocks[sku]?.stockLevel]),
		["unknown", 0],
	]);
	// Joins the places of each size into one text, so the set shows which combinations occur.
	// Sizes without `values` appear as undefined.
	const places = new Set(
		answer.stocks.map(({ values }) =>
			values?.map(({ place }) => place).join(" and "),
		),
	);
	expect(places).toEqual(
		new Set(["floor", "stockroom", "floor and stockroom", undefined]),
	);
});
