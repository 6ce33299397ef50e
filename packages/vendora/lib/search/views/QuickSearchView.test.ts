/*
 * Drives the search field with real clicks and keys in a browser, and checks what reaches the
 * products controller, the error channel and the view's own listeners. The search page itself
 * never opens, because the controller's method is replaced by an empty one. Before each test a new
 * view is rendered and opened, and afterwards it is destroyed.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { useApp } from "../../../../../tests/support/useApp";
import ProductsController from "../../products/ProductsController";
import QuickSearchView from "./QuickSearchView";

const search = vi.spyOn(ProductsController, "openSearchProductsPage");
const complain = vi.fn();
const tell = vi.fn();
let view: QuickSearchView;

useApp({ shop: "none" });

beforeAll(() => {
	context.pubsub.on("error", complain);
});

beforeEach(async () => {
	// The spies are shared by the whole suite, so their calls are forgotten here, or one test
	// would count those of another.
	for (const spy of [search, complain, tell]) spy.mockClear();
	search.mockImplementation(() => {});
	view = new QuickSearchView({ viewport: { width: 390, height: 60 } });
	view.on("all", tell);
	document.body.append(view.render().el);
	await page.getByRole("searchbox").click();
	// The class that marks the open field is only set in an animation frame, so typing waits for
	// it.
	await vi.waitFor(() => expect(view.isActive()).toBe(true));
});

afterEach(() => view.destroy());

test.each([
	["perché señora", true],
	["abito 42 ", true],
	["t-shirt", false],
	["l'abito", false],
	["   ", undefined],
])("%o is searched for: %s", async (text, isAllowed) => {
	await userEvent.keyboard(`${text}{Enter}`);
	const words = search.mock.calls.map(([typed]) => typed);
	expect(words).toEqual(isAllowed ? [text] : []);
	// Blank text, marked undefined in the table, is dropped silently: neither a search nor an
	// error.
	expect(complain).toHaveBeenCalledTimes(isAllowed === false ? 1 : 0);
	expect(view.isActive()).toBe(true);
});

test("a tap beside the field empties and closes it", async () => {
	await userEvent.keyboard("coat");
	await vi.waitFor(() =>
		expect(view.$(".quick-search-overlay").height()).toBeGreaterThan(0),
	);
	view.$(".quick-search-overlay").trigger("click");
	await vi.waitFor(() => expect(view.isActive()).toBe(false));
	await expect.element(page.getByRole("searchbox")).toHaveValue("");
	expect(tell.mock.lastCall).toEqual(["action:end-close"]);
	// Closing takes 300 ms, so the empty text that the filter sends after 100 ms has come by now,
	// and it mustn't start a search.
	expect(search).not.toHaveBeenCalled();
});

test("a sign-out empties it for the next customer", async () => {
	await userEvent.keyboard("coat");
	context.pubsub.trigger("auth:logout");
	await expect.element(page.getByRole("searchbox")).toHaveValue("");
});

test("Escape empties and closes it, too", async () => {
	await userEvent.keyboard("coat{Escape}");
	await vi.waitFor(() => expect(view.isActive()).toBe(false));
	await expect.element(page.getByRole("searchbox")).toHaveValue("");
});
