/*
 * Checks which queries a product list sends and how the answers change its products, facets and
 * sort orders. Before each test, the list is new and the recorded calls are forgotten. Tests
 * search through `fetch`, change the selection on the list itself, and read the sent queries back
 * through `getQueries`. A sent query joins the text, the sort order and the filters with colons,
 * which is why many expectations compare whole strings.
 */
import context from "ambientbox";
import { beforeEach, expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { setCurvy } from "../core/device/curvy";
import SearchProducts, { type SearchOptions } from "./SearchProducts";

const shop = useApp({ country: { sales: "sales" } });
let products: SearchProducts;

beforeEach(async () => {
	setCurvy(false);
	products = new SearchProducts();
	// Clears the record last, so that the first entry of `getQueries` belongs to the test's own
	// first search.
	await shop.forgetCalls();
});

function fetch(options: SearchOptions = {}) {
	return new Promise<void>((resolve, reject) =>
		products.fetch({
			...options,
			// Both callbacks follow the spread options, so they replace any that a test passes and
			// the promise settles with the request.
			success: () => resolve(),
			error: (_list, failure) => reject(failure),
		}),
	);
}

async function getQueries() {
	const calls = await shop.calls();
	return calls
		.filter(({ path }) => path.endsWith("/products/search"))
		.map(({ query }) => query);
}

const valuesOf = (code: string) => products.facets.get(code).getValues();

test("selected filters apply to the next search, not to a further page", async () => {
	await fetch({ data: { text: "dress" } });
	const all = products.getNumberOfHits();
	expect(products).toHaveLength(20);
	expect(products.isFiltered()).toBe(false);
	const [color] = valuesOf("colorFilter").models;
	color?.set({ selected: true });
	await new Promise((resolve) => products.loadMore(resolve));
	expect(products.getNumberOfHits()).toBe(all);
	expect(color?.get("selected")).toBe(true);

	// Selects the bounds 50, 100 and 150. The first one is only the lower end of the range, so the
	// query names just the steps 100 and 150, while prices from 50 up are found.
	valuesOf("saleRangePriceFilter").selectRange(50, 150);
	products.sorts.get("price-asc-sale").set({ selected: true });
	await fetch();
	expect(products.getNumberOfHits()).toBeLessThan(all);
	expect(products.isFiltered()).toBe(true);
	// A product without a price counts as 0, and so fails the lower bound of 50 below.
	const prices = products.map(({ price }) => price.getSellingPrice() ?? 0);
	expect(prices).toEqual(prices.toSorted((a, b) => a - b));
	expect(Math.min(...prices)).toBeGreaterThanOrEqual(50);
	expect(Math.max(...prices)).toBeLessThanOrEqual(150);

	const line = "comfortableFacet:REGULAR:comfortableFacet:NONE";
	const [first, second, third] = await getQueries();
	expect(first).toMatchObject({
		text: "dress",
		sort: "topRated",
		currentPage: "0",
		pageSize: "20",
		curr: "EUR",
		query: `dress:topRated:${line}`,
	});
	// The colour was already selected when this page was loaded, yet the query equals the first
	// one. The colour appears only in the third query, after a new `fetch`.
	expect(second).toMatchObject({ currentPage: "1", query: first?.query });
	const range = "saleRangePriceFilter:100:saleRangePriceFilter:150";
	expect(third?.query).toBe(
		`dress:price-asc-sale:${range}:colorFilter:${color?.id}:${line}`,
	);
});

test("the price range and the order by price stay when the sales end", async () => {
	await fetch({ data: { text: "dress" } });
	// Selects the bounds 100 and 150, of which only 150 reaches the query as a step.
	valuesOf("saleRangePriceFilter").selectRange(100, 150);
	products.sorts.get("price-asc-sale").set({ selected: true });
	// With the sales off, the same selection has to be sent under the codes without "sale":
	// `price-asc` and `rangePriceFilter`.
	context.countrySettings.set({ sales: false });
	await fetch();
	context.countrySettings.set({ sales: "sales" });
	const query = (await getQueries()).at(-1)?.query;
	expect(query).toMatch(/^dress:price-asc:rangePriceFilter:150:comfortable/);
});

test("after a failed search, further pages belong to the last one", async () => {
	await fetch({ data: { text: "dress" } });
	valuesOf("colorFilter").at(0)?.set({ selected: true });
	// Not awaited yet, because the request must still be under way when the network closes it.
	const failing = fetch();
	context.network.close("search");
	await expect(failing).rejects.toBeDefined();
	await shop.forgetCalls();
	await new Promise((resolve) => products.loadMore(resolve));
	const next = (await getQueries()).at(-1);
	// Page 1 follows page 0 of the search that succeeded, and the colour of the failed search must
	// not be in its query.
	expect(next).toMatchObject({ currentPage: "1" });
	expect(next?.query).not.toContain("colorFilter");
});

test("a category is searched without a text, and with the filters of a link", async () => {
	// Turns the size filter at the end of the query from REGULAR into COMFORTABLE.
	setCurvy(true);
	const data = { text: "", categoryCode: "101", title: "Dresses" };
	await fetch({ data, filters: "inSales:true" });
	const [query] = await getQueries();
	// The text is empty, so the query starts with a colon.
	expect(query).toMatchObject({
		text: "",
		categoryCode: "101",
		title: "Dresses",
		query:
			":topRated:inSales:true:comfortableFacet:COMFORTABLE:comfortableFacet:NONE",
	});
	expect(products.getLastCategoryCode()).toBe("101");
});

test("the customer can deselect the filters of a link, and clearing all also removes those that no facet shows", async () => {
	const filters = "inSales:true:sizeFilter:42";
	await fetch({ data: { categoryCode: "101" }, filters });
	const sizes = valuesOf("sizeFilter");
	expect(sizes.getSelectedValues().map(({ id }) => id)).toEqual(["42"]);
	// Selecting 44 also deselects 42, since the ids replace the whole selection.
	sizes.setSelectedValues(["44"]);
	await fetch();
	// `inSales` is a boolean facet, which `isShown` hides, so clearing has to remove it as well as
	// the visible size.
	products.clearFilters();
	await fetch();
	const [, other, none] = await getQueries();
	expect(other?.query).toMatch(/sizeFilter:44/);
	expect(other?.query).not.toMatch(/sizeFilter:42/);
	expect(none?.query).toMatch(/^:topRated:comfortableFacet/);
	expect(sizes.getSelectedValues()).toEqual([]);
});

test("values that are missing in an answer leave the rest as it is", async () => {
	const value = { code: "42", name: null, label: null, count: 1 };
	const pair = { code: "10", name: "Red" };
	// Of the 19 products, null and "coat" are no records, which leaves 17. The total of 265 still
	// promises further pages.
	await shop.misbehave({
		path: "/products/search",
		body: {
			products: [null, "coat", ...Array(17).keys()].map((id) =>
				typeof id === "number" ? { code: `c${id}`, images: null } : id,
			),
			pagination: { totalResults: 265 },
			facets: [
				null,
				"colour",
				{ code: "sizeFilter", name: null, values: [null, {}, value] },
				{ code: "colorFilter", name: "Colour", visible: null, values: [pair] },
				{ code: "materialFilter", name: null, values: null },
			],
			sorts: "none",
		},
	});
	await fetch({ data: { text: "coat" } });
	expect(products).toMatchObject({ length: 17, moreToLoad: true });
	// Null and the empty record are dropped, and the remaining value takes its code as its label.
	expect(valuesOf("sizeFilter").map(String)).toEqual(["42"]);
	// A size facet is shown without a name, and a `visible` of null doesn't hide the colour. The
	// material has neither a name nor values.
	expect(products.facets.filter((facet) => facet.isShown())).toMatchObject([
		{ id: "sizeFilter" },
		{ id: "colorFilter" },
	]);
});

test("a text can't add a filter", async () => {
	await fetch({ data: { text: "a:colorFilter:red" } });
	const [query] = await getQueries();
	// Colons separate the parts of a query, so those in the text become spaces.
	expect(query?.text).toBe("a colorFilter red");
	expect(query?.query).toMatch(/^a colorFilter red:topRated:comfortable/);
});

test("one sort order is selected at a time", async () => {
	await fetch({ data: { text: "dress" } });
	products.sorts.get("price-desc-sale").set({ selected: true });
	expect(products.sorts.getSelectedSort()?.id).toBe("price-desc-sale");
	products.sorts.get("price-asc-sale").set({ selected: true });
	// Picking the second order must deselect the first, or two would match here.
	expect(products.sorts.where({ selected: true })).toHaveLength(1);
});
