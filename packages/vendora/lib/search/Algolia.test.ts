/*
 * Checks the filter texts, the search client, and the click and purchase reports of `Algolia`,
 * mostly by counting and reading the calls that the test shop has recorded. One `Algolia`, put on
 * the context by its middleware, serves the whole file, so answers that its client keeps live on
 * from test to test. Tests that count calls therefore search for words that no other test uses.
 * The recorded calls are forgotten before each test.
 */
import context from "ambientbox";
import factory from "classbin";
import { Model } from "modelbase";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useShop } from "../../../../tests/support/Shop";
import Algolia from "./Algolia";
import type { SearchQuery } from "./client/SearchClient";

const credentials = { appId: "SANDBOX001", apiKey: "key" };
const hit = {
	code: "1234567890123",
	algoliaIndexUsed: "prod_qz_it_it",
	algoliaQueryID: "5".repeat(32),
	algoliaIndexByQueryID: 3,
};
const { code, algoliaIndexUsed, algoliaQueryID } = hit;

const shop = useShop();
let algolia: Algolia;

beforeAll(() => {
	Algolia.middleware(credentials)(context, () => {});
	algolia = context.algolia;
});

beforeEach(() => shop.forgetCalls());

function search(...queries: SearchQuery[]) {
	// The content decides the outcome: without it the promise rejects with the error, which lets a
	// test look at the status.
	return new Promise<Record<string, unknown>[]>((resolve, reject) =>
		algolia
			.getClient()
			.search(queries, (error, content) =>
				content ? resolve(content.results as never) : reject(error),
			),
	);
}

test("filters are written in the language of the service, whatever their values contain", () => {
	// The empty list and the list with only an empty text both come out as no terms, so neither
	// may leave "()" or a stray AND in the result.
	const filters = {
		colorFilter: ["red", "l'abito", "C:\\"],
		rangePriceFilter: [[0, 999] as [number, number]],
		size: [],
		material: [""],
		size_type: ["regular"],
	};
	// A quote and a backslash each get a backslash before them, so the text C:\ ends in two. A
	// range is written without quotes.
	expect(algolia.filterBuilder(filters)).toBe(
		String.raw`(colorFilter:'red' OR colorFilter:'l\'abito' OR colorFilter:'C:\\') AND (rangePriceFilter:0 TO 999) AND (size_type:'regular')`,
	);
	expect(algolia.filterBuilder({})).toBe("");
});

test("results have the order of their queries, also after a broken connection", async () => {
	await shop.misbehave({ path: "/queries", drop: true });
	const indexName = "prod_qz_it_it";
	const [all, none] = await search(
		{ indexName, query: "", params: { hitsPerPage: 1 } },
		{ indexName, query: "xyzzy" },
	);
	expect(all).toMatchObject({ index: indexName, hits: [expect.any(Object)] });
	expect(none).toMatchObject({ nbHits: 0 });
	await expect(search({ indexName: "other" })).rejects.toMatchObject({
		status: 404,
	});
});

test("the client waits for a slow answer, and doesn't send the request again", async () => {
	await shop.misbehave({ path: "/queries", delayMs: 1500 });
	await search({ indexName: "prod_qz_it_it", query: "cappotto" });
	expect(await shop.calls()).toHaveLength(1);
});

test("an answer is used again for some minutes", async () => {
	const query = { indexName: "prod_qz_it_it", query: "gonna" };
	const now = vi.spyOn(Date, "now");
	await search(query);
	await search(query);
	expect(await shop.calls()).toHaveLength(1);
	// The argument is worked out while the spy still passes on the real time, so the clock then
	// stands one hour ahead. The kept answer is too old by then, and the third search makes the
	// second call.
	now.mockReturnValue(Date.now() + 3_600_000);
	await search(query);
	now.mockRestore();
	expect(await shop.calls()).toHaveLength(2);
});

/** The report that reached the service, if any. */
async function track(...event: Parameters<Algolia["trackAnalytics"]>) {
	algolia.trackAnalytics(...event);
	// `trackAnalytics` gives nothing to wait for, so the shop is asked until the report is there.
	// Exactly one call must be recorded, so a test that tracks twice has to forget the first.
	await vi.waitFor(async () => expect(await shop.calls()).toHaveLength(1));
	const [call] = await shop.calls();
	const events = call?.body.events as object[] | undefined;
	return events?.[0];
}

test("a click is reported with the product and the customer", async () => {
	// The first report passes the name of a screen before the data, the second passes the data
	// directly. Both must be understood.
	const data = { products: [new Model(hit)] };
	const click = {
		eventType: "click",
		eventName: "clicked_object_search_page",
		index: algoliaIndexUsed,
		queryID: algoliaQueryID,
		objectIDs: [code],
		positions: [3],
		userToken: algolia.analyticsUserIDAnonymous,
	};
	expect(await track("select_search_content", "search", data)).toEqual(click);

	await shop.forgetCalls();
	const auth = { isLoggedIn: () => true };
	Object.assign(context, { auth, user: new Model({ customerId: 42 }) });
	expect(await track("select_search_content", data)).toEqual({
		...click,
		userToken: "42",
	});
	// The context is shared, so a customer left here would also sign the reports of later tests.
	Object.assign(context, { auth: undefined, user: undefined });
});

test("a purchase is reported by the lines of the order", async () => {
	class CartEntry extends Model {}
	const { CartEntry: former } = factory.registeredTypes;
	// Cart lines are recognised by the class registered at the time of the report, so registering
	// this one makes its instances count as lines.
	factory.override("CartEntry", CartEntry);
	// The line holds the code of a size, here the base code with a 4 added, and the report must
	// name the base product.
	const product = { code: `${code}4`, baseProduct: code };
	// The second line has no product and so no code. It must be left out of `objectIDs`.
	const products = [new CartEntry({ product }), new CartEntry()];
	const data = { products, algoliaIndexUsed, algoliaQueryID };
	expect(await track("purchase", data)).toMatchObject({
		eventType: "conversion",
		eventName: "converted_object_search_page",
		objectIDs: [code],
	});
	factory.override("CartEntry", former);
});

test.each([
	["a product of the other search", "select_search_content", { code }],
	["an event of another kind", "view_item", hit],
])("the service gets no report of %s", async (_name, key, product) => {
	algolia.trackAnalytics(key, { products: [new Model(product)] });
	// A missing report can't be waited for, so a valid one follows. Had the first been sent too,
	// there would be two calls, or one with the wrong code.
	const last = { ...hit, code: "last" };
	expect(await track("purchase", { products: new Model(last) })).toMatchObject({
		objectIDs: ["last"],
	});
});

test.each([
	[{ apiKey: "key" }, "Algolia APP ID is not defined"],
	[{ appId: "id" }, "Algolia API KEY is not defined"],
])("the options %j are incomplete", (options, message) => {
	expect(() => new Algolia(options)).toThrow(message);
});
