/*
 * Tests the search pages in a browser, from the first search to the wishlist, the filters and the
 * sort orders. Most tests open the results of "dress", of which there are 34, make the shop's next
 * answer late or broken, and then act as a customer would. They judge by what is on the screen, by
 * the depth of the view stack, by the errors raised on the app's pubsub and by the number of
 * searches that reached the shop. Each test starts with an empty list of errors and of calls.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { register } from "classbin";
import { PageView } from "paneworks";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { nextTap } from "../../../../../tests/support/nextTap";
import { allAnswered } from "../../../../../tests/support/requests";
import { openTab } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import * as coreViews from "../../core/views";
import ProductsController from "../../products/ProductsController";
import { isInWishlist } from "../../wishlist/isInWishlist";
import WishlistController from "../../wishlist/WishlistController";
import Algolia from "../Algolia";
import * as views from ".";
import type ProductsPage from "./ProductsPage";

const SEARCH = "/products/search";

const shop = useApp({ restart: true, database: true, country: {} });
let errors: unknown[];

beforeAll(async () => {
	await shop.setSales("none");
	// The code under test makes many views by name, such as "FacetsModal", so their classes must
	// be registered before a page opens.
	register({ ...views, ...coreViews });
	document.body.style.cssText = "position: fixed; inset: 0";
});

beforeEach(async () => {
	errors = [];
	context.pubsub.on("error", (error) => errors.push(error));
	openTab();
	WishlistController.initializeWishlist();
	// This comes last, so that calls made by the steps above can't be counted as a test's own.
	await shop.forgetCalls();
});

/**
 * Takes the way of a link: the first parameter is the text, the second holds the category and the
 * filters, here none.
 */
function search(text: string): void {
	context.params = [text, ""];
	ProductsController.openSearchProductsPageMiddleware(context, () => {});
}

/**
 * Counts further pages and changed sort orders too, since they go to the same path as a first
 * search.
 */
async function countSearches(): Promise<number> {
	const calls = await shop.calls();
	return calls.filter(({ path }) => path.endsWith(SEARCH)).length;
}

const pass = (ms: number) => new Promise((done) => setTimeout(done, ms));
const count = page.getByRole("status");
/** The visible number, which also changes behind a dialog. */
const readCount = () =>
	Number(document.querySelector(".js-count")?.textContent);
/**
 * The name may be a part of the button's name, so "lowest" is enough to find a sort order.
 */
const tap = (name: string) => page.getByRole("button", { name }).click();

test("a failed search says so, and the next try shows the products", async () => {
	// The fault hits a single search. That is why "Try again" succeeds although nothing has put
	// the shop right.
	await shop.misbehave({ path: SEARCH, drop: true });
	search("dress");
	await expect.element(page.getByRole("alert")).toBeVisible();
	await tap("Try again");
	await expect.element(count).toHaveTextContent("34 results for your search");
	await expect.element(page.getByRole("alert")).not.toBeInTheDocument();
});

test("a customer who goes back during a search sees no failure", async () => {
	await shop.misbehave({ path: SEARCH, delayMs: 1000 });
	search("dress");
	// The search must have reached the shop before the page is popped, or nothing would be under
	// way to cancel.
	await expect.poll(countSearches).toBe(1);
	const results = context.viewstack.getViewActive();
	context.viewstack.popView(results, { animated: true });
	// The popped page is searched through its own element, because the document may no longer hold
	// it.
	expect(results?.el.querySelector("[role=alert]")).toBeNull();
});

test("going back from a search leaves the one below under way", async () => {
	await shop.misbehave({ path: SEARCH, delayMs: 1500 });
	search("dress");
	await expect.poll(countSearches).toBe(1);
	search("coat");
	await expect.poll(countSearches).toBe(2);
	// Removes the search for "coat". Only that one may be cancelled; the count that follows
	// belongs to "dress", whose late answer is still to come.
	context.viewstack.popView(context.viewstack.getViewActive());
	await expect.element(count).toHaveTextContent("34 results for your search");
});

test("the customer asks for a further page that failed; the list doesn't", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await shop.misbehave({ path: SEARCH, drop: true });
	const grid = document.querySelector(".products-list") as HTMLElement;
	grid.scrollTop = grid.scrollHeight;
	const retry = page.getByRole("button", { name: "Try again" });
	await expect.element(retry).toBeInTheDocument();
	// A small scroll near the end would normally make the list load more. After a failure it has
	// to wait for the button.
	grid.scrollTop -= 50;
	const { scrollHeight } = grid;
	await retry.click();
	await vi.waitFor(() =>
		expect(grid.scrollHeight).toBeGreaterThan(scrollHeight),
	);
	// The first page, the failed further page and the retry make three. A fourth would mean that
	// the scroll had started a search of its own.
	expect(await countSearches()).toBe(3);
	await expect.element(retry).not.toBeInTheDocument();
	// The next products follow for a screen reader.
	expect(document.activeElement).toHaveClass("row-button");
});

test("a heart that is tapped twice saves its product once, and opens nothing", async () => {
	// The spy still calls the real method, so the wishlist really changes. Clearing it keeps calls
	// from earlier tests out of the count.
	const addProduct = vi.spyOn(WishlistController, "addProduct").mockClear();
	search("dress");
	const heart = page.getByRole("button", { name: "Save to wishlist" }).first();
	await doubleTap(heart);
	await expect.element(heart).toHaveAttribute("aria-pressed", "true");
	expect(addProduct).toHaveBeenCalledOnce();
	// Still only the results: neither tap has opened the product's page.
	expect(context.viewstack.size()).toBe(1);
	const [[{ sku = "" } = {}] = []] = addProduct.mock.calls;
	// The next tap has to wait for the save, since the list ignores a tap on a heart whose product
	// is still being changed.
	await vi.waitFor(() => expect(isInWishlist(sku)).toBe(true));
	await heart.click();
	await expect.element(heart).toHaveAttribute("aria-pressed", "false");
	await vi.waitFor(() => expect(isInWishlist(sku)).toBe(false));
});

test("filters apply when the customer says so, and stay selected when that fails", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	await page.getByText("42", { exact: true }).click();
	await page.getByText("Colour").click();
	await page.getByRole("checkbox", { name: "Red" }).click();
	await tap("Apply filter");
	await expect.element(page.getByText("Red")).toBeVisible();
	// Choosing a size and a colour has not searched yet; the one call is the search for "dress".
	expect(await countSearches()).toBe(1);

	await shop.misbehave({ path: SEARCH, drop: true });
	await tap("Apply filters");
	await vi.waitFor(() => expect(errors).toHaveLength(1));
	// The filters are still open above the results after the failure.
	expect(context.viewstack.size()).toBe(2);
	await nextTap();
	await tap("Apply filters");
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(1));
	// Nothing was selected again after the failure, so a number this small shows that the second
	// try still sent the filters.
	expect(readCount()).toBeLessThan(10);
	// Screen readers are told when the dialog has gone.
	await expect.element(count).toHaveTextContent(`${readCount()} result`);
});

test("results in another order load all their further pages, also when one was under way", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await shop.misbehave({ path: SEARCH, delayMs: 1500 });
	const grid = document.querySelector(".products-list") as HTMLElement;
	grid.scrollTop = grid.scrollHeight;
	// The further page in the old order is now under way, and its answer is held back while the
	// order changes.
	await expect.poll(countSearches).toBe(2);
	await tap("Filters");
	await tap("lowest");
	await expect.poll(countSearches).toBe(3);
	await page.getByRole("button", { name: "Close" }).click();
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(1));
	const { collection } = context.viewstack.getViewActive() as ProductsPage;
	await expect
		.poll(() => {
			// Each try scrolls to the end anew, because the grid grows with every page and the old
			// position would no longer ask for more.
			grid.scrollTop = grid.scrollHeight;
			return collection.length;
		})
		.toBe(34);
});

test("a chosen sort order keeps the focus and its place in the row", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	const lowest = page.getByRole("button", { name: "lowest" });
	// Keeps the element itself and not a locator, which would also accept a new button with the
	// same name. The test fails if the row is drawn again.
	const button = await lowest.findElement();
	await lowest.click();
	await expect.poll(countSearches).toBe(2);
	await allAnswered();
	expect(document.activeElement).toBe(button);
});

test("other sort orders replace those in the open filters when the sales begin", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	const { collection } = context.viewstack.getViewAtIndex(0) as ProductsPage;
	// Changes the sort orders directly, without an answer from the shop. FacetsSortView sees that
	// some were added and removed, and replaces its buttons.
	collection.sorts.set([{ code: "price-asc-sale", name: "Cheapest in sales" }]);
	await tap("Cheapest in sales");
	const lowest = page.getByRole("button", { name: "lowest" });
	await expect.element(lowest).not.toBeInTheDocument();
});

test("a link whose filters find nothing has the way to remove them", async () => {
	context.params = ["", "category=102&filters=colorFilter:none:inSales:true"];
	ProductsController.openSearchProductsPageMiddleware(context, () => {});
	// The header stays visible for an empty result only because the link's filters count as
	// applied. Otherwise it would hide, and the button "Filters" with it.
	await expect.element(count).toHaveTextContent("0 results");
	await tap("Filters");
	await tap("Empty filters");
	await tap("Apply filters");
	// The pattern looks at the first character only, so "10 results" passes and "0 results"
	// doesn't.
	await expect.element(count).not.toHaveTextContent(/^0/);
});

test("the results of a search stay away when a link has opened another page", async () => {
	const state = context.tabs.getActiveState();
	// The delay is long enough that the answer can't arrive before the other page is open.
	await shop.misbehave({ path: SEARCH, delayMs: 60_000 });
	ProductsController.openSearchProductsPage("dress");
	await expect.poll(countSearches).toBe(1);
	context.viewstack.pushView(new PageView({ state }));
	await shop.behave();
	await allAnswered();
	// The one view is the page pushed above. The results would have made it two.
	expect(context.viewstack.size()).toBe(1);
});

test("a sort order keeps the selected size, and a failure of the hosted search is told in the app's words", async () => {
	const credentials = { appId: "SANDBOX001", apiKey: "key" };
	Algolia.middleware(credentials)(context, () => {});
	context.countrySettings.set({ algolia: true });
	ProductsController.openSearchProductsPage("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	const size = page.getByRole("checkbox", { name: "42" });
	await page.getByText("42", { exact: true }).click();
	await tap("lowest");
	// Reads the visible number, which follows the new results even while the filters cover them.
	await expect.poll(readCount).toBeLessThan(34);
	await expect.element(size).toBeChecked();
	// The words for screen readers keep the old number here, because the header doesn't update
	// them behind a dialog.
	await expect.element(count).toHaveTextContent("34");

	// Compares with the errors so far, so that only the one from the failing request counts.
	const { length } = errors;
	await shop.misbehave({ path: "/queries", status: 400, body: {} });
	await tap("highest");
	await vi.waitFor(() => expect(errors).toHaveLength(length + 1));
	expect(errors.at(-1)).not.toHaveProperty("message");
});

test('after a range of prices, "Empty filters" leaves nothing selected', async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	await page.getByRole("slider").first().fill("2");
	await tap("Apply filters");
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(1));
	await expect.element(count).not.toHaveTextContent("34");
	await page.getByRole("button", { name: "Filters", exact: true }).click();
	// This moves the price handles back, which the field reports as a change. The page must not
	// take that for a new choice of the whole range, or the mark for active filters would stay on.
	await tap("Empty filters");
	await tap("Apply filters");
	await expect.element(count).toHaveTextContent("34");
	expect(document.querySelector(".js-filters-on")).not.toBeVisible();
});

test("the last sort order counts, also when an earlier answer comes later, unless it fails", async () => {
	search("dress");
	await expect.element(count).toHaveTextContent("34");
	await tap("Filters");
	await shop.misbehave({ path: SEARCH, delayMs: 1500 });
	await tap("lowest");
	await expect.poll(countSearches).toBe(2);
	await tap("highest");
	await expect.poll(countSearches).toBe(3);
	// Lasts as long as the delay, so that the late answer for "lowest" has had its time to arrive
	// and could have taken the selection back.
	await pass(1500);
	const highest = page.getByRole("button", { name: "highest" });
	await expect.element(highest).toHaveAttribute("aria-pressed", "true");

	await shop.misbehave({ path: SEARCH, drop: true });
	await tap("recommendations");
	await vi.waitFor(() => expect(errors).toHaveLength(1));
	// The order that failed gives the selection back to the last one that worked.
	await expect.element(highest).toHaveAttribute("aria-pressed", "true");
	// The first search and three sort orders make four, so the failed one was not repeated by
	// itself.
	expect(await countSearches()).toBe(4);
});
