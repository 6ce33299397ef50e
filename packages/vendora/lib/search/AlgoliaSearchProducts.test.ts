/*
 * Runs product searches against the test shop, and compares the products, facets and remembered
 * search of the list with the requests that the shop has recorded. Each test starts with a new
 * client, a new list and no recorded calls. Within a test the list carries its text, sort order
 * and filters from one fetch to the next, so the order of the fetches matters.
 */
import context from "ambientbox";
import { beforeEach, expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import Algolia from "./Algolia";
import AlgoliaSearchProducts from "./AlgoliaSearchProducts";

type Options = Parameters<AlgoliaSearchProducts["fetch"]>[0];

const shop = useApp();
let products: AlgoliaSearchProducts;

beforeEach(async () => {
	// A new client, because each one remembers its answers.
	const credentials = { appId: "SANDBOX001", apiKey: "key" };
	Algolia.middleware(credentials)(context, () => {});
	products = new AlgoliaSearchProducts();
	await shop.forgetCalls();
});

function fetch(options: Options = {}) {
	return new Promise<void>((resolve, reject) =>
		products.fetch({
			...options,
			// These callbacks stand after the spread options, so they replace any that a test
			// passes, and the promise always follows the fetch.
			success: () => resolve(),
			error: (_list, failure) => reject(failure),
		}),
	);
}

/**
 * Gives one entry for each search call, and each entry is itself the list of queries sent together
 * in that call.
 */
async function getRequests() {
	const calls = await shop.calls();
	return calls
		.filter(({ path }) => path.endsWith("/queries"))
		.map(({ body }) => body.requests);
}

const facet = (name: string) => products.getFacets().get(name);

test("a hit is a product like any other", async () => {
	await fetch({ data: { query: "coat" } });
	const [first, second] = products.models;
	expect(first?.id).toMatch(/^\d{13}$/);
	expect(first?.price.getSellingPrice()).toBeGreaterThan(0);
	expect(first?.getProductImage().get("url")).toMatch(/^http/);
	expect(first?.images.getColorIcon()[0]?.get("code")).toMatch(/^\d{13}$/);
	expect(second?.attributes).toMatchObject({
		algoliaIndexUsed: "prod_qz_it_en",
		algoliaQueryID: expect.stringMatching(/./),
		algoliaIndexByQueryID: 2,
	});
});

test("filters stay for the next page, and go with a new text", async () => {
	await fetch({ data: { query: "dress" } });
	const prices = facet("rangePriceFilter");
	const { min = 0, max = 0 } = prices.attributes;
	prices.getValues().selectRange(min, max * 0.7);
	// The selection falls on the steps of the facet, which needn't include exactly 70 percent of
	// the highest price. The stored end is read back because the filter is built from it.
	const high = prices.get("valueHigh");
	const filters = products.getFilters();
	await fetch({ data: { filters, sort: "price_desc" } });
	expect(products.isFiltered()).toBe(true);
	// The ends must stay those of the whole search, though the products are now limited to lower
	// prices.
	expect(prices.get("max")).toBe(max);
	const [dearest, next] = products.map(({ price }) => price.getSellingPrice());
	expect(dearest).toBeLessThanOrEqual(high ?? 0);
	expect(next).toBeLessThanOrEqual(dearest ?? 0);

	// This colour is selected but not fetched. The next page must still use the filters of the
	// last search, and the new text must then drop the selection.
	facet("colorFilter").getValues().at(0).set({ selected: true });
	await new Promise((resolve) => products.loadMore(resolve));
	expect(products.length).toBeGreaterThan(20);
	await fetch({ data: { query: "coat" } });
	expect(products.isFiltered()).toBe(false);
	expect(products.getFilters()).not.toHaveProperty("colorFilter");

	// This filter goes with every search, also when the customer has selected nothing.
	const own = "(size_type:'regular' OR size_type:'NONE')";
	const both = `(rangePriceFilter:${min} TO ${high}) AND ${own}`;
	const indexName = "prod_qz_it_en_price-desc";
	// The filtered search sends two queries in one call. The second asks for no hits and leaves
	// out the price range, so its prices are those of all products found by the text.
	expect(await getRequests()).toMatchObject([
		[{ indexName: "prod_qz_it_en", query: "dress", filters: own }],
		[
			{ indexName, page: 0, filters: both },
			{ hitsPerPage: 0, filters: own },
		],
		[{ indexName, page: 1, filters: both }],
		[{ query: "coat", filters: own }],
	]);
});

test("a range with all prices is no filter", async () => {
	await fetch({ data: { query: "dress" } });
	await fetch({ data: { filters: products.getFilters() } });
	expect(products.isFiltered()).toBe(false);
	// Selected without a fetch, so clearing has to empty the facet itself and can't rely on a new
	// answer.
	facet("rangePriceFilter").getValues().selectRange(0, 100);
	products.clearFilters();
	expect(products.getFilters()).toEqual({});
});

test("emptied filters exclude no prices", async () => {
	await fetch({ data: { query: "dress" } });
	const all = products.getNumberOfHits();
	const [color] = facet("colorFilter").getValues().models;
	await fetch({ data: { filters: { colorFilter: [String(color?.id)] } } });
	expect(products.getNumberOfHits()).toBeLessThan(all);
	// The facets now come from the products of one colour. If their price range stayed as a
	// filter, the next search could miss products, and the number of hits would differ.
	products.clearFilters();
	await fetch({ data: { filters: products.getFilters() } });
	expect(products.getNumberOfHits()).toBe(all);
});

test("selected values stay in the list also when no product has them", async () => {
	await fetch({
		data: { query: "dress", filters: { colorFilter: ["Plaid"] } },
	});
	const plaid = facet("colorFilter").getValues().get("Plaid");
	// The value is listed with a count of 0, so the selection still shows up in the facet and in
	// the analytics text.
	expect(plaid.attributes).toMatchObject({ count: 0, selected: true });
	expect(products.getFacets().getAnalyticsFilters()).toBe("colorFilter:Plaid");
});

test("a search can open an address in place of products", async () => {
	await fetch({ data: { query: "dress" } });
	expect(products.getRedirectUrlFromSearch()).toBeNull();
	await fetch({ data: { query: "gift card" } });
	expect(products.getRedirectUrlFromSearch()).toMatch(
		/\/carta-regalo\/acquista\?_=\d{10}$/,
	);
});

test.each([
	["refused", { status: 400, body: {} }],
	["answered without content", { body: {} }],
])("a search that is %s can be repeated", async (_failure, mishap) => {
	await shop.misbehave({ path: "/queries", ...mishap });
	await expect(fetch({ data: { query: "dress" } })).rejects.toBeDefined();
	// A failed search must not leave the list marked as busy, or as having further pages.
	expect(products).toMatchObject({ moreToLoad: false, fetching: false });
	// No text is passed: the list has to remember the one from the failed search.
	await fetch();
	expect(products).toMatchObject({ lastQuery: "dress", length: 20 });
});

test("after a sort order that failed, further pages keep the last one", async () => {
	await fetch({ data: { query: "dress" } });
	await shop.misbehave({ path: "/queries", status: 400, body: {} });
	const data = { sort: "price_desc", filters: { colorFilter: ["Red"] } };
	await expect(fetch({ data })).rejects.toBeDefined();
	await new Promise((resolve) => products.loadMore(resolve));
	// The second page completes the list, so its length equals the number of hits of the unsorted,
	// unfiltered search.
	expect(products).toHaveLength(products.getNumberOfHits());
	expect(products).toMatchObject({ lastSort: "relevance", lastFilters: {} });
	expect((await getRequests()).at(-1)).toMatchObject([
		{ indexName: "prod_qz_it_en", page: 1 },
	]);
});

test("the last sort order counts, also when an earlier answer comes later", async () => {
	await fetch({ data: { query: "dress" } });
	await shop.misbehave({ path: "/queries", delayMs: 300 });
	// Not awaited, so that the next search starts while this one is still under way and gets its
	// answer first.
	const slow = fetch({ data: { sort: "price_desc" } });
	await fetch({ data: { sort: "price_asc" } });
	const cheapest = products.at(0);
	await slow;
	// The same object must still be first. A late answer that replaced the products would put
	// another in its place.
	expect(products.at(0)).toBe(cheapest);
});
