/*
 * Searches the sandbox with the official search client and reports events with the official
 * insights client, to show that both can work with it. One sandbox serves all tests here. Most
 * tests go through `search`, which sends a single request and returns its only result.
 */
import { liteClient } from "algoliasearch/lite";
import insights from "search-insights";
import { afterAll, beforeAll, expect, test } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let client: ReturnType<typeof liteClient>;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	// The client takes the host with its port here, and the protocol as a separate field.
	const url = new URL(sandbox.address).host;
	// Naming the hosts replaces the client's own, so its requests go to the sandbox.
	client = liteClient("SANDBOX001", "key", {
		hosts: [{ url, accept: "readWrite", protocol: "http" }],
	});
});

afterAll(() => sandbox.stop());

interface Result {
	hits: { objectID: string; title: string; color: string; price: number }[];
	nbHits: number;
	facets: Record<string, Record<string, number>>;
	facets_stats: Record<string, { min: number; max: number }>;
	userData: { redirect: string }[];
	queryID: string;
	index: string;
}

/**
 * The last two parts of an index name are the country and the language: `uat_qz_hu_en` is Hungary
 * in English.
 */
async function search(
	params: object = {},
	indexName = "prod_qz_it_it",
): Promise<Result> {
	const requests = [{ indexName, ...params }];
	const { results } = await client.search({ requests });
	return results[0] as unknown as Result;
}

test("an index has the texts of its language and the currency of its country", async () => {
	const coats = { query: "cappotto", hitsPerPage: 1 };
	const { hits } = await search(coats);
	expect(hits).toMatchObject([{ color: "Cammello", currency: "EUR" }]);
	const { objectID } = hits[0] ?? {};

	// The id from the Italian index serves as the query, so the same product is compared in both
	// indexes.
	const inHungary = await search({ query: objectID }, "uat_qz_hu_en");
	expect(inHungary.hits).toMatchObject([
		{ objectID, color: "Camel", currency: "HUF", price: 159000 },
	]);
	await expect(search({}, "prod_qz_it_xx")).rejects.toThrow("does not exist");
});

// The third entry only explains the case, and the test doesn't take it.
test.each([
	["vestiti neri", "Abito", "by another word, in another number and gender"],
	["capotto", "Cappotto", "mistyped"],
	["lecce", "Camicia", "by its name"],
	["gonna da sogno", "Gonna", "with words that no product has"],
])("%s finds the right product: %s", async (query, title) => {
	const { hits } = await search({ query });
	// Looks at the first hit alone, so the right product has to rank at the top, not just be
	// found.
	expect(hits[0]?.title).toContain(title);
});

test("a very long text doesn't make the search slow", {
	timeout: 10_000,
}, async () => {
	// Fifty invented words such as "lettera0xyz" follow the one real word, which still has to
	// decide the result.
	const text = Array.from({ length: 50 }, (_, index) => `lettera${index}xyz`);
	const query = ["gonna", ...text].join(" ");
	const { hits } = await search({ query });
	expect(hits[0]?.title).toContain("Gonna");
});

test("a search for an unknown word finds nothing", async () => {
	expect(await search({ query: "xyzzy" })).toMatchObject({ nbHits: 0 });
});

test("filters reduce the results, and the facets count only these", async () => {
	const filters =
		"(colorFilter:'Blu' OR colorFilter:'Rosso') AND (rangePriceFilter:50 TO 100) AND (categories.id:'101')";
	const { nbHits, facets, facets_stats } = await search({
		filters,
		facets: "*",
	});
	// With the filter on one category, its count must equal the number of all hits.
	expect(facets.category).toEqual({ Abiti: nbHits });
	// Takes the two colours out, so that `others` must be empty. A colour without hits may be
	// absent and counts as 0. With 3 blue and 2 red products, `nbHits` would have to be 5.
	const { Blu = 0, Rosso = 0, ...others } = facets.colorFilter ?? {};
	expect([Blu + Rosso, others]).toEqual([nbHits, {}]);
	const { min, max } = facets_stats.rangePriceFilter ?? {};
	expect(min).toBeGreaterThanOrEqual(50);
	expect(max).toBeLessThanOrEqual(100);

	// A page size of 0 asks for no products, but the total and the price range must stay the same
	// as before.
	const onlyPrices = { filters, hitsPerPage: 0, facets: "rangePriceFilter" };
	const prices = await search(onlyPrices);
	expect(prices).toMatchObject({ hits: [], nbHits, facets_stats });
	expect(Object.keys(prices.facets)).toEqual(["rangePriceFilter"]);
});

test.each([
	["asc", 1],
	["desc", -1],
])("the index price-%s sorts by price over all pages", async (order, sign) => {
	const name = `prod_qz_es_es_price-${order}`;
	// Four pages of 100 cover up to 400 products. The count of distinct ids below shows that no
	// product is lost between the pages.
	const pages = await Promise.all(
		[0, 1, 2, 3].map((page) => search({ page, hitsPerPage: 100 }, name)),
	);
	const hits = pages.flatMap((result) => result.hits);
	expect(new Set(hits.map(({ objectID }) => objectID)).size).toBe(
		pages[0]?.nbHits,
	);
	// The price that counts is the sales price, then the breakdown price, then the normal one. A
	// missing field gives `Number(false)`, which is 0, and so passes on to the next.
	const prices = hits.map(
		({ price, ...hit }) =>
			Number("salesPrice" in hit && hit.salesPrice) ||
			Number("breakdownPrice" in hit && hit.breakdownPrice) ||
			price,
	);
	// A sign of -1 turns `a - b` into `b - a`, for the descending order.
	expect(prices).toEqual(prices.toSorted((a, b) => sign * (a - b)));
});

test("a search for gift cards gives the app, but not the web site, a page to open", async () => {
	// The rule context is what marks the app. The second search below differs only in leaving it
	// out.
	const asked = { query: "Carta regalo", ruleContexts: ["app-b2c"] };
	const { userData } = await search(asked);
	expect(userData).toEqual([
		{ redirect: expect.stringMatching(/\/carta-regalo\/acquista$/) },
	]);
	const web = await search({ query: "Carta regalo" });
	expect(web.userData).toEqual([]);
});

test("the official client can report clicks and purchases after a search", async () => {
	// `clickAnalytics` asks for the `queryID`, which ties the later events to this search.
	const { hits, index, queryID } = await search({ clickAnalytics: true });
	const objectIDs = hits.slice(0, 1).map(({ objectID }) => objectID);
	insights("init", {
		appId: "SANDBOX001",
		apiKey: "key",
		host: sandbox.address,
	});
	const event = { userToken: "guest", index, queryID, objectIDs };
	// Has one position for the one object id. Waiting for each report means that its request has
	// been recorded before the calls are read.
	await insights("clickedObjectIDsAfterSearch", {
		...event,
		eventName: "clicked_object_search_page",
		positions: [1],
	});
	await insights("convertedObjectIDsAfterSearch", {
		...event,
		eventName: "converted_object_search_page",
	});
	// One request can carry several events, so their lists are joined into one.
	const events = sandbox.calls
		.filter(({ path }) => path === "/1/events")
		.flatMap(({ body }) => body.events);
	expect(events).toMatchObject([
		{ ...event, eventType: "click", positions: [1] },
		{ ...event, eventType: "conversion" },
	]);
});
