/*
 * Checks how banners build addresses, detect pictures and count positions, and how content pages
 * are fetched and parsed. The tests of single banners work on plain attributes, while those that
 * use read() fetch pages through the app set up by useApp().
 */
import { override } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import Banner from "./Banner";
import Banners from "./Banners";

const nero = { facet: "colorFilter", value: "nero" };

// Each part is encoded before the joining, so "4&2" becomes "4%262" while the colons stay. An
// address that already has a "?" continues with "&". Entries that aren't records, such as null and
// "red", drop out.
test.each([
	[{}, null],
	[{ actionUrl: "categories/101" }, "categories/101?filters="],
	[
		{
			actionUrl: "categories/101",
			facets: [nero, { facet: "a", value: "4&2" }],
		},
		"categories/101?filters=colorFilter:nero:a:4%262",
	],
	[
		{ actionUrl: "search/abito?sort=price", facets: [nero] },
		"search/abito?sort=price&filters=colorFilter:nero",
	],
	[
		{ actionUrl: "categories/101", facets: [null, "red", nero] },
		"categories/101?filters=colorFilter:nero",
	],
	[{ actionUrl: "categories/101", facets: "red" }, "categories/101?filters="],
])("the action %j leads to %s", (attributes, address) => {
	expect(new Banner(attributes).resolveActionUrl()).toBe(address);
});

test("a part of a banner has its own address and the banner's filters", () => {
	const banner = new Banner({ actionUrl: "cart", facets: [nero] });
	const actionUrl = "categories/102";
	expect(banner.resolveActionUrl({ actionUrl })).toBe(
		"categories/102?filters=colorFilter:nero",
	);
	// An empty list is still the part's own value, so the banner's filters don't step in. Only the
	// address comes from the banner.
	expect(banner.resolveActionUrl({ facets: [] })).toBe("cart?filters=");
});

const strip = "banner-product-vertical-list";

// A null address counts as no picture. In a product list, one product with a nonempty list of
// images is enough; a product without the field counts as having none. Other types ignore their
// products.
test.each([
	[{ type: "banner", imageNormalUrl: "a.webp" }, true],
	[{ type: "banner-text", imageUrl: null }, false],
	[{ type: strip, products: [{ images: [] }, { images: [{}] }] }, true],
	[{ type: strip, products: [{ images: [] }, {}] }, false],
	[{ type: "banner-promo-index", products: [{ images: [{}] }] }, false],
])("whether there are pictures in %j: %s", (attributes, hasImages) => {
	expect(new Banner(attributes).hasImages).toBe(hasImages);
});

const shop = useApp();

// A hook at the top level runs before every test in the file, including those above it.
beforeEach(() => shop.forgetCalls());

/**
 * Turns the callbacks of fetch() into a promise for the page itself, so that tests can await it.
 */
const read = (page: Banners) =>
	new Promise<Banners>((resolve, reject) => {
		page.fetch({ success: () => resolve(page), error: reject });
	});

test("a page is the same with and without a slash before its path", async () => {
	const [page, same] = await Promise.all(
		["/promotion", "promotion"].map((path) => read(new Banners([], { path }))),
	);
	expect(page?.getTitle()).toBe("Promotions");
	expect(page?.length).toBeGreaterThan(5);
	expect(same?.pluck("type")).toEqual(page?.pluck("type"));
	// Both paths become "banners:promotion", because slugify() turns the slash into a dash and
	// then trims it.
	expect(same?.getNetwork()).toBe(page?.getNetwork());
});

test("components of the same promotion stay apart", async () => {
	const components = [{ id: "knitwear", type: "a" }, { id: "knitwear" }];
	const page = new Banners([], { path: "promotion" });
	// If "id" were the key, the collection would merge the two components into one. parse() is
	// called directly, so no request is needed.
	page.set(page.parse({ components }));
	expect(page).toHaveLength(2);
});

test("a path without a page is an error", async () => {
	await expect(read(new Banners([], { path: "nowhere" }))).rejects.toBeTruthy();
});

test('"change:lookbook" says whether the next page is one', async () => {
	const page = new Banners([], { path: "lookbook" });
	const tell = vi.fn();
	// Listens before the first read, because parse() raises the event with each answer.
	page.on("change:lookbook", tell);
	await read(page);
	await read(page.setPath("promotion"));
	expect(tell.mock.calls).toEqual([
		[page, true],
		[page, false],
	]);
});

test("editors see the next version of a page, and customers don't", async () => {
	const isEditor = vi.fn(() => true);
	override("UsersController", { isEditor });
	const path = "home";
	const next = await read(new Banners([], { path }));
	// fetch() asks for the role each time, so changing the mock is enough to read as a customer.
	isEditor.mockReturnValue(false);
	const now = await read(new Banners([], { path }));
	// Comes before the expectation, so a failed comparison can't leave the replacement to later
	// tests.
	override("UsersController", undefined);
	expect(next.length).toBe(now.length + 1);
});

test("a banner has a position among those of its type", () => {
	const types = ["a", "b", "a", "b", "a"].map((type) => ({ type }));
	const page = new Banners(types, { path: "home" });
	// The three "a" banners get 0, 1 and 2, and the two "b" banners 0 and 1, here in page order.
	expect(page.map((banner) => page.indexOfType(banner))).toEqual([
		0, 0, 1, 1, 2,
	]);
	// The search goes by identity, so a banner outside the page gives -1 even if its type occurs
	// there.
	expect(page.indexOfType(new Banner({ type: "a" }))).toBe(-1);
});
