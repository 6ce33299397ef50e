/*
 * Drives the controller against a simulated shop and database, and judges it by the view stack,
 * the callback's answers and the "error" events. The two page classes are registered once, while
 * each test starts with a new tab, no collections and an empty list of errors. Pages open either
 * at once or after an answer, so some checks run directly and others wait.
 */
import context from "ambientbox";
import { register } from "classbin";
import { PageView, type PageViewOptions } from "paneworks";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { openTab } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import { load } from "../../localizations";
import CategoriesController from "../categories/CategoriesController";
import { setLanguage } from "../core/country/currentLanguage";
import Algolia from "../search/Algolia";
import Product from "./Product";
import ProductsController from "./ProductsController";

/**
 * A product's code has 13 digits here; one more digit makes the code of a size.
 */
const DRESS = "6221303000041";

interface PageOptions extends PageViewOptions {
	title?: string;
	action?: string;
}

class Page extends PageView<PageOptions> {
	override onDestroy() {
		// A product follows the live database, so a closed page has to release it.
		if (this.model instanceof Product) this.model.releaseFirebase();
		super.onDestroy();
	}
}
class ProductPage extends Page {}
class ProductsPage extends Page {}

const shop = useApp({ database: true, country: { algolia: true } });
let errors: string[];

beforeAll(() => {
	register({ ProductPage, ProductsPage });
	// The listener is added once and reads `errors` at each event, so it fills the new array of
	// the current test.
	context.pubsub.on("error", ({ message }) => errors.push(message));
});

beforeEach(() => {
	errors = [];
	openTab();
	// Categories read by one test would otherwise still be there for the next.
	Object.assign(context, { collections: {} });
	const credentials = { appId: "SANDBOX001", apiKey: "key" };
	Algolia.middleware(credentials)(context, () => {});
});

const top = () => context.viewstack.getViewActive() as Page | undefined;

/**
 * Resolves with the callback's arguments, error first, so a failure doesn't reject either.
 */
const open = (code: string) =>
	new Promise<unknown[]>((resolve) =>
		ProductsController.openProductPage(code, {}, (...answer) =>
			resolve(answer),
		),
	);

test("opens the page before the product is read, by the code of a product or a size", async () => {
	const opened = open(DRESS);
	// Read before the await, to prove that the page doesn't wait for the product.
	const page = top();
	expect(page).toBeInstanceOf(ProductPage);
	expect(await opened).toEqual([null, page?.model]);

	const [, product] = await open(`${DRESS}1`);
	expect(product).toMatchObject({
		attributes: { code: DRESS, sku: `${DRESS}1` },
	});
	expect(context.viewstack.size()).toBe(2);
});

test.each([
	["1234567890123", "Sorry, the product is no longer available."],
	["12345678901234", "The product was not found"],
	["../countrySettings", "The product was not found"],
	["/skuMappings/a", "The product was not found"],
])("shows an error for the unknown code %s", async (code, message) => {
	await open(code);
	expect(errors).toEqual([message]);
	// The page was opened before the failure was known, so it has to go again.
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(0));
});

test("doesn't call an unknown label sold out in Italian, where both errors have the same text", async () => {
	await load("it");
	setLanguage("it");
	await open("12345678901234");
	// Set back before the check, so that a failed expectation doesn't leave Italian to the later
	// tests.
	setLanguage("en");
	expect(errors).toEqual(["Non abbiamo trovato il prodotto"]);
});

test("shows no error when the customer leaves the page while the product is read", async () => {
	const opened = open(DRESS);
	context.viewstack.popView(top());
	expect(await opened).toEqual([expect.any(Error), null]);
	expect(errors).toEqual([]);
});

test("opens the products of a typed text, the only one, or the address that the search names", async () => {
	// The second search follows before the first is answered. Only "Dress" may open a page, which
	// the count of two below confirms: the list and the single product.
	ProductsController.openSearchProductsPage("Shirt");
	ProductsController.openSearchProductsPage("Dress");
	await vi.waitFor(() => expect(top()).toBeInstanceOf(ProductsPage));
	expect(top()?.options.title).toBe("dress");
	expect(top()?.collection).toHaveLength(20);

	ProductsController.openSearchProductsPage(DRESS);
	await vi.waitFor(() => expect(top()).toBeInstanceOf(ProductPage));
	expect(top()?.model?.id).toBe(DRESS);
	expect(context.viewstack.size()).toBe(2);

	// An address goes to this global function instead of the view stack, which keeps its two
	// pages.
	const handleOpenURL = vi.fn();
	Object.assign(window, { handleOpenURL });
	ProductsController.openSearchProductsPage("gift card");
	await vi.waitFor(() => expect(handleOpenURL).toHaveBeenCalledOnce());
	expect(context.viewstack.size()).toBe(2);
});

test("opens a link to a category once the categories have come", async () => {
	const next = vi.fn();
	CategoriesController.fetchCategoriesMiddleware(context, next);
	for (const code of ["101", "999"]) {
		context.params = [code, "filters=inSales:true&pageSize=5"];
		ProductsController.openCategoriesPageMiddleware(context, next);
	}
	// One call comes from the categories' step and two from the links, all before the categories
	// are there. The unknown code 999 opens nothing, so one page is left at the end.
	expect(next).toHaveBeenCalledTimes(3);
	await vi.waitFor(() => expect(top()).toBeInstanceOf(ProductsPage));
	expect(top()?.options.title).toBe("Dresses");
	await vi.waitFor(() => expect(top()?.collection).toHaveLength(5));
	expect(context.viewstack.size()).toBe(1);
});

test("reads the categories again for a link when the first request failed", async () => {
	const path = "/categories";
	await shop.misbehave({ path, status: 500, body: {} });
	CategoriesController.fetchCategoriesMiddleware(context, () => {});
	const { categories } = context.collections;
	// The link must come after the failure, or it would just join the first request.
	await vi.waitFor(() => expect(categories?.fetching).toBe(false));
	context.params = ["101", ""];
	ProductsController.openCategoriesPageMiddleware(context, () => {});
	// After a failure the title would be empty, so "Dresses" proves that a second request
	// succeeded.
	await vi.waitFor(() => expect(top()?.options.title).toBe("Dresses"));
});

test("opens a link with words, or with a category", async () => {
	const search = (...params: [string, string]) => {
		context.params = params;
		ProductsController.openSearchProductsPageMiddleware(context, () => {});
	};
	// The colon becomes a space. With a text the page opens at once, but without one the title has
	// to wait for category 102.
	search("wool:coat", "sort=price-asc");
	expect(top()?.options.title).toBe("wool coat");
	CategoriesController.fetchCategoriesMiddleware(context, () => {});
	search("", "category=102");
	await vi.waitFor(() => expect(top()?.options.title).toBe("Coats"));
});
