/*
 * Tests the product search over HTTP: filters, sorting by price in and out of the sales, and
 * paging. search sends one query text and returns the parsed results, and valuesOf picks the
 * values of a facet from them. The tests compare searches with each other, so they need no fixed
 * counts of products. One sandbox serves them all, and the sales are set back to none before each
 * test.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let guest: Visitor;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
});

beforeEach(() => setSales("none"));

afterAll(() => sandbox.stop());

function setSales(state: string): void {
	sandbox.database.write("/countrySettings/it/sales", state);
}

interface Product {
	code: string;
	categories: { code: string }[];
	basePrice: { value: number };
	specialPrice?: { value: number };
	salesPrice?: { value: number };
}

interface Facet {
	code: string;
	values: { code: string; name: string; count: number; selected: boolean }[];
}

interface Results {
	/** Missing when nothing was found. */
	products?: Product[];
	pagination: { totalResults: number };
	facets: Facet[];
	sorts: { code: string; selected: boolean }[];
}

/**
 * The query has colons between its parts and is encoded whole, while more is appended as it is and
 * must begin with an ampersand.
 */
async function search(query: string, more = ""): Promise<Results> {
	const values = `query=${encodeURIComponent(query)}&pageSize=20${more}`;
	const { body } = await guest.askBase(`GET /products/search?${values}`);
	return body;
}

function valuesOf({ facets }: Results, code: string): Facet["values"] {
	return facets.find((facet) => facet.code === code)?.values ?? [];
}

test("products need one of the values in each facet", async () => {
	const countsOf = (results: Results, code: string) =>
		Object.fromEntries(
			valuesOf(results, code).map(({ code, count }) => [code, count]),
		);
	const line = "comfortableFacet:REGULAR";
	const dresses = await search(`dress:topRated:${line}`);
	const { blue = 0, red = 0 } = countsOf(dresses, "colorFilter");

	const colors = "colorFilter:blue:colorFilter:red";
	const colored = await search(`dress:topRated:${colors}:${line}`);
	// Each product has one colour family, so the two counts share no product and simply add up.
	expect(colored.pagination.totalResults).toBe(blue + red);
	// Choosing colours doesn't shrink the counts in the colour facet itself, so customers still
	// see what another colour would add.
	expect(countsOf(colored, "colorFilter")).toEqual(
		countsOf(dresses, "colorFilter"),
	);
	const chosen = valuesOf(colored, "colorFilter").filter(
		({ selected }) => selected,
	);
	expect(chosen.map(({ code }) => code).sort()).toEqual(["blue", "red"]);

	const { silk } = countsOf(colored, "materialFilter");
	const narrowed = await search(
		`dress:topRated:${colors}:materialFilter:silk:${line}`,
	);
	expect(narrowed.pagination.totalResults).toBe(silk);
});

test.each([
	["none", "rangePriceFilter", "price-asc"],
	["pre-sales", "saleRangePriceFilter", "price-asc-sale"],
])(
	"with the sales at %s, %s filters and %s sorts by the price that customers pay",
	async (state, facet, sort) => {
		setSales(state);
		const all = await search(`:${sort}`);
		expect(all.sorts.filter(({ selected }) => selected)).toMatchObject([
			{ code: sort },
		]);
		const [first, second] = valuesOf(all, facet);
		// A price value is the upper end of its step. With 50 first and 100 second, this finds
		// prices above 50 and up to 100, which the last check relies on.
		const cheap = await search(`:${sort}:${facet}:${second?.code}`);
		expect(cheap.pagination.totalResults).toBe(second?.count);
		// A missing price falls back on another: salesPrice on specialPrice, and that on
		// basePrice.
		const prices = (cheap.products ?? []).map(
			({ basePrice, specialPrice = basePrice, salesPrice = specialPrice }) =>
				(state === "none" ? specialPrice : salesPrice).value,
		);
		expect(prices).toEqual(prices.toSorted((a, b) => a - b));
		expect(prices[0]).toBeGreaterThan(Number(first?.code));
	},
);

test("the pages of a category have each of its products once", async () => {
	// Four pages of 20 reach 80 products; with more in the category, the comparison with
	// totalResults would fail.
	const pages = await Promise.all(
		[0, 1, 2, 3].map((page) =>
			search(":topRated", `&categoryCode=101&currentPage=${page}`),
		),
	);
	const products = pages.flatMap(({ products = [] }) => products);
	const codes = new Set(products.map(({ code }) => code));
	expect(codes.size).toBe(products.length);
	expect(codes.size).toBe(pages[0]?.pagination.totalResults);
	expect(products.flatMap(({ categories }) => categories)).toEqual(
		products.map(() => ({ code: "101" })),
	);
});
