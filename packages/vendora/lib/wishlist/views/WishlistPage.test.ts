/*
 * Runs the wishlist page in a real browser against sandbox products, from saving a product to the
 * rows on the screen. Before each test the shared `context` gets fresh categories, a dialog that
 * agrees to every question and a locator that reads the `isInStore` flag. `open` saves products
 * first and then returns the active page, so tests can call its handlers directly or click as a
 * customer would. Changes arrive through events, timers and requests, which is why most checks
 * wait for a result.
 */
import "paneworks/styles.css";
import context, { type Collections } from "ambientbox";
import { State } from "paneworks";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { products } from "../../../../../sandbox/catalogue/products";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import Categories from "../../categories/Categories";
import FirebaseAuth from "../../core/signIn/FirebaseAuth";
import Stores from "../../stores/Stores";
import { chooseSize } from "../chooseSize";
import WishlistController from "../WishlistController";
import type WishlistPage from "./WishlistPage";

const DRESS = skuOf("Positano", "navy");
/**
 * A product without a chosen size. With "4" appended it is the sku that the list holds after a
 * customer has picked the button that starts with 42.
 */
const DRESS_CODE = "6221303000041";
/**
 * The dialog answers with this number, and the removal of a product depends on it counting as a
 * yes.
 */
const OK = 2;

useApp({ restart: true, views: true, database: true });
let state: State;
/**
 * The locator reads this at each call, so a test can enter or leave a store midway. It must then
 * trigger `in:locator` or `out:locator` itself, since changing the flag tells nobody.
 */
let isInStore = false;

beforeEach(() => {
	isInStore = false;
	state = openScreen();
	const categories = new Categories([
		{ code: "101", name: "Dresses" },
		{ code: "102", name: "Coats" },
	]);
	Object.assign(context, {
		collections: { categories } as unknown as Collections,
		dialogs: {
			confirm: (_q: object, answer: (n: number) => void) => answer(OK),
		},
		locator: Object.assign(new State(), {
			isInStore: () => isInStore,
			getStoreId: () => (isInStore ? "1001" : null),
		}),
	});
	context.settings.set("tooltip:wishlist-out-of-store:counter-view", 5);
	// Stretches the view stack over the window, which gives the list a height to lay out its rows
	// in.
	context.viewstack.el.style.cssText = "position: fixed; inset: 0";
});

/** Opens the wishlist of a guest who has saved these products. */
async function open(...skus: string[]): Promise<WishlistPage> {
	// The page opens after every save has called back. Without skus this resolves at once and the
	// list stays as it was.
	await Promise.all(
		skus.map(
			(sku) =>
				new Promise((done) =>
					WishlistController.addProduct({ sku, notify: false }, done),
				),
		),
	);
	WishlistController.openWishlistPage({ state });
	return context.viewstack.getViewActive() as WishlistPage;
}

/**
 * Rows without a record have opacity 0 and are left out, so the length is the number of records
 * drawn.
 */
const rows = () =>
	[...document.querySelectorAll<HTMLElement>(".wishlist-list-item")]
		.filter(({ style }) => style.opacity === "1")
		.map((row) => row.textContent.replace(/\s+/g, " ").trim());

test("shows ten products one by one, and more of them by category", async () => {
	const codes = products.map(({ code }) => code);
	const [bag = ""] = codes.slice(-1);
	const shown = await open(...codes.slice(0, 10));
	const sizes = page.getByText("Select a size");
	await expect.element(sizes.first()).toBeVisible();
	// The eleventh product makes the page switch from single products to categories.
	WishlistController.addProduct({ sku: bag, notify: false });
	await expect.element(page.getByText("Other")).toBeVisible();
	await expect.element(sizes.first()).not.toBeVisible();

	shown.onListCategoryClick(new Categories([{ code: "unknown" }]).at(0));
	const category = context.viewstack.getViewActive() as WishlistPage;
	expect(category).not.toBe(shown);
	// Works on a copy, because each removal also takes the product out of this category's own list
	// during the loop.
	for (const { id } of [...category.getCorrectCollection().models])
		context.collections.wishlistLocal?.removeProduct(String(id));
	// Removing the last product closes the category's page through `onParentCollectionRemove`,
	// which brings the first page back.
	await vi.waitFor(() => expect(context.viewstack.getViewActive()).toBe(shown));
});

test("shows products one by one until the categories have come, and asks for these again", async () => {
	// Eleven products would be grouped, but without categories there is nothing to group them by.
	context.collections.categories = new Categories();
	const codes = products.map(({ code }) => code);
	const shown = await open(...codes.slice(0, 11));
	const sizes = page.getByText("Select a size");
	await expect.element(sizes.first()).toBeVisible();
	// Fetches the categories. Their `reset` makes the page filter again, and the groups appear.
	shown.onNavigate();
	await expect.element(page.getByText("Dresses")).toBeVisible();
});

test("offers to try again when the list of the account can't be read", async () => {
	await signIn();
	// This login does nothing, so the alert below can go away only because `onRetry` hides it, not
	// because a list has arrived.
	const login = vi.fn();
	const firebaseAuth = { isLoggedIn: () => true, login };
	Object.assign(context, { firebaseAuth });
	await open();
	// The customer isn't signed in to the live database, so it refuses the list.
	WishlistController.fetchWishlist();
	await page.getByRole("button", { name: "Try again" }).click();
	expect(login).toHaveBeenCalledOnce();
	await expect.element(page.getByRole("alert")).not.toBeInTheDocument();
});

test("shows an empty category without grey placeholders", async () => {
	await signIn();
	const { wishlist } = WishlistController.initializeWishlist();
	const collection = wishlist?.getNewWishlistFromCategory("101");
	WishlistController.openProductsPage({ state, collection });
	await expect.element(page.getByText("Wishlist is empty")).toBeVisible();
	// A category's list counts as known even when empty, as it is taken from the whole list. The
	// page therefore shows the empty text instead of the cover.
	expect(document.querySelector(".js-cover")).toHaveProperty("hidden", true);
});

test("in a store it can show only the products in stock there", async () => {
	await open(DRESS_CODE);
	await expect.element(page.getByText("Select a size")).toBeVisible();
	isInStore = true;
	context.pubsub.trigger("in:locator");
	WishlistController.addProduct({ sku: DRESS, notify: false });
	await expect.element(page.getByText("Not available in store.")).toBeVisible();
	await page.getByRole("switch").click();
	// Of the two products only the one with a size has stock here, so the switch leaves a single
	// row.
	await vi.waitFor(() => expect(rows()).toHaveLength(1));
	context.collections.wishlistLocal?.removeProduct(DRESS);
	await vi.waitFor(() => expect(rows()).toHaveLength(0));
	// The product without a size is still saved. The empty text depends on the whole list, not on
	// the rows left by the switch.
	await expect.element(page.getByText("Wishlist is")).not.toBeVisible();
	await page.getByRole("switch").click();
	await vi.waitFor(() => expect(rows()).toHaveLength(1));
	await page.getByRole("switch").click();
	WishlistController.addProduct({ sku: DRESS, notify: false });
	isInStore = false;
	context.pubsub.trigger("out:locator");
	// The switch is still on, but it narrows the list only inside a store, so both products
	// return.
	await vi.waitFor(() => expect(rows()).toHaveLength(2));
});

test("tells the customer to ask the staff in a store that takes no requests", async () => {
	isInStore = true;
	// The id matches the locator's store. The record says nothing of requests, so the row shows
	// the advice to ask the staff instead of a button.
	context.collections.stores = new Stores([{ storeId: "1001" }]);
	await open(`${DRESS_CODE}4`);
	// Until the stock has been fetched, a product with a size has no message.
	await page.getByRole("button", { name: "Refresh availability" }).click();
	const staff = page.getByText(/^Ask the sales staff how to purchase/);
	await expect.element(staff).toBeVisible();
});

test("follows prices only while their rows are shown", async () => {
	await open(DRESS, DRESS_CODE);
	const wishes = context.collections.wishlistLocal?.models ?? [];
	const followed = () => wishes.map(({ price }) => price?.isFollowed());
	// Takes at least the 300 ms that a row waits before it fetches its price.
	await vi.waitFor(() => expect(followed()).toEqual([true, true]));
	context.viewstack.destroy();
	expect(followed()).toEqual([false, false]);
});

test("replaces a product by the chosen size only after the size was saved", async () => {
	await open(DRESS_CODE);
	const list = () => context.collections.wishlistLocal?.pluck("_code");
	// Taken before the spy replaces it, so that other keys are still written and the mock doesn't
	// call itself.
	const { setItem } = Storage.prototype;
	const keep = vi.spyOn(Storage.prototype, "setItem");
	// A `function` and not an arrow, because the real `setItem` needs the storage as its `this`.
	keep.mockImplementation(function (this: Storage, key, value) {
		if (key.startsWith("LocalWishlist")) throw new Error("full");
		setItem.call(this, key, value);
	});
	const choose = async () => {
		await page.getByText("Select a size").click();
		await page.getByRole("button", { name: /^42/ }).click();
	};
	const hear = vi.fn();
	context.pubsub.on("error", hear);
	await choose();
	await vi.waitFor(() => expect(hear).toHaveBeenCalledOnce());
	// The failed save must leave the product without a size in place, or the customer would lose
	// it.
	expect(list()).toEqual([DRESS_CODE]);
	keep.mockRestore();
	await choose();
	await vi.waitFor(() => expect(list()).toEqual([`${DRESS_CODE}4`]));

	await page.getByRole("button", { name: "Remove product" }).click();
	await expect.element(page.getByText("Wishlist is empty")).toBeVisible();
});

test("keeps the page of a category open when its only product gets a size", async () => {
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	context.firebaseAuth = new FirebaseAuth({ autoLogin: false });
	await new Promise((done) => context.firebaseAuth.login(done));
	await new Promise((done) => WishlistController.fetchWishlist(done));
	const shown = await open(DRESS_CODE);
	const { wishlist } = context.collections;
	// Signed in, the product belongs in the account's list, and the category's page can be opened
	// only once it is there.
	await vi.waitFor(() => expect(wishlist?.get(DRESS_CODE)).toBeDefined());
	shown.onListCategoryClick(new Categories([{ code: "101" }]).at(0));
	const category = context.viewstack.getViewActive() as WishlistPage;
	const [wish] = category.getCorrectCollection().models;
	if (!wishlist || !wish) throw new Error("The product isn't saved");
	// Set up after the first product has arrived, so the delay hits the product with the new size.
	const add = vi.spyOn(wishlist, "add");
	// The live database is slower than the shop.
	add.mockImplementationOnce((...items) => {
		// The mock applies once, so this later call reaches the real `add`.
		setTimeout(() => wishlist.add(...items), 300);
		return undefined as never;
	});
	chooseSize(wish);
	await page.getByRole("button", { name: /^42/ }).click();
	await vi.waitFor(() =>
		expect(category.getCorrectCollection().pluck("_code")).toEqual([
			`${DRESS_CODE}4`,
		]),
	);
	// If the old product were removed during the 300 ms before the new one arrives, the category
	// would be empty and its page would close.
	expect(context.viewstack.getViewActive()).toBe(category);
	// Waits for the logout, so the session doesn't reach into the next test.
	await new Promise((done) => context.firebaseAuth.logout(done));
});
