/*
 * Drives the product page and the sheet of a scanned label in a browser, and checks what the
 * customer sees, what the model holds and which errors are raised. The helper that opens a product
 * page returns when the stock has been read, so sizes can be chosen right after it. The tests
 * share one context object that they change in place; the hooks empty its collections, take the
 * locator away and start a new list of errors. A test that plays in a store has to enter it before
 * the page opens, because the first drawing already depends on it.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create, register } from "classbin";
import { ProductsController } from "vendora";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page as screen, userEvent } from "vitest/browser";
import { passFrames } from "../../../../../tests/support/passFrames";
import { enterCountry, openTab } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import Cart from "../../cart/Cart";
import Stores from "../../stores/Stores";
import ColorVariant from "../ColorVariant";
import { fetchProduct } from "../fetchProduct";
import HybrisProduct from "../HybrisProduct";
import Product from "../Product";
import type MiniProductModal from "./MiniProductModal";
import type ProductPage from "./ProductPage";

/** In store 1001, size 40 is on display and size 42 in the stockroom. */
const DRESS = "6221303000041";
/** A coat that store 1001 doesn't have in size 42. */
const COAT = "6011104262016";
const IN_STORES_ONLY = "6041225000024";
/**
 * Its size 42 can't be ordered, so the page offers a message instead of the cart.
 */
const SOLD_OUT = "6221318261055";

const shop = useApp({ views: true, database: true });
/**
 * The texts of the errors that the app has raised in the running test. Tests compare the whole
 * list, so an unexpected further error fails them, too.
 */
let errors: unknown[];

beforeAll(() => {
	// The picklist button looks this class up by name when it is tapped. The empty method lets the
	// tap pass without a request.
	register("StorePickingController", { addProduct: () => {} });
});

beforeEach(() => {
	// Some tests store a size under "size_101". If it stayed, the page would choose it in the next
	// test as well.
	localStorage.clear();
	errors = [];
	openTab();
	enterCountry();
	// A new object, so that the stores which one test adds don't reach the next.
	Object.assign(context, { collections: {} });
	context.pubsub.on("error", (error) => errors.push(String(error)));
});

afterEach(() => {
	// Removed by name, because the listener is an anonymous function. If it stayed, the next test
	// would note its errors twice.
	context.pubsub.off("error");
	Object.assign(context, { locator: undefined });
});

async function open(code: string, action?: string): Promise<ProductPage> {
	ProductsController.openProductPage(code, { action });
	const page = context.viewstack.getViewActive() as ProductPage;
	// The page is on the stack before its stock has come. The flag turns true in the page's
	// handler of "stock:fetch", which also updates the stock of the chosen size.
	await vi.waitFor(() => expect(page.stockFetched).toBe(true));
	return page;
}

/**
 * A locator looks its element up at each use, so it still works after the page has drawn its
 * buttons again.
 */
const button = (name: string) => screen.getByRole("button", { name });

const enterStore = () => {
	// This raises no event, so a page that is already open wouldn't notice that the customer has
	// entered a store.
	const locator = { isInStore: () => true, getStoreId: () => "1001" };
	Object.assign(context, { locator });
};

const chooseSize = (page: ProductPage, label: string) =>
	page.setProductSize(page.model.getSizeVariantByLocalSize(label));

test("offers the cart for a size in stock, and a message for one that is sold out", async () => {
	const page = await open(DRESS);
	await button("Select size").click();
	await button("44").click();
	await expect.element(button("Add to shopping cart")).toBeVisible();
	expect(page.selectedSize).toBe("44");

	// The stock changes while the page is open. The page has to swap its buttons on
	// "stock:change", without being opened again.
	await shop.setStock(String(page.selectedSKU), 0);
	await expect.element(button("Notify me when available")).toBeVisible();
	// Unlike expect.element, query doesn't wait. It is asked after the new button has come, when
	// the old one must be gone.
	expect(button("Add to shopping cart").query()).toBeNull();
});

// The last column tells whether the picklist button shows. Of the three rows only the dress in
// size 42 has it, because that size lies in the stockroom; size 40 is on display, and the coat is
// missing.
test.each([
	[DRESS, "40", "The size 40 is already on display in store", false],
	[DRESS, "42", "You will be notified", true],
	[COAT, "42", "Size 42 is not available in store", false],
])(
	"in a store, %s in size %s says: %s",
	async (code, size, text, isOnRequest) => {
		enterStore();
		const page = await open(code);
		await expect
			.element(screen.getByText("Select a size to see"))
			.toBeVisible();
		chooseSize(page, size);
		await expect.element(screen.getByText(text)).toBeVisible();
		expect(button("Add to picklist").query() !== null).toBe(isOnRequest);
	},
);

/**
 * The title and the price differ from those of the real dress, so the tests can tell whether the
 * page shows the card or the product.
 */
const createCard = (url: string) =>
	new HybrisProduct(
		{
			summary: "Tapped dress",
			basePrice: { value: 123.45, currencyIso: "EUR" },
			images: [{ format: "product", url }],
		},
		{ parse: true },
	);

test("slides in with what the tapped card knows, until the product has come", async () => {
	const card = createCard(`${shop.address}/pictures/${DRESS}.webp`);
	const model = new Product({ code: DRESS });
	const page = create("ProductPage", { model, card });
	context.viewstack.pushView(page, { animated: true });
	// After one frame the page still stands beside the screen, yet the title, the price and the
	// picture of the card must be drawn already.
	await passFrames(1);
	expect(page.el.style.transform).toContain("100%");
	expect(page.$(".texts").text()).toMatch(/Tapped dress.*€ 123,45/s);
	expect(page.$(".photos > figure")).toHaveLength(1);
	// Up to here the model has only its code, so the page keeps showing the card. The first
	// drawing with a known product ends the loading state.
	ProductsController.fetchProduct(model);
	await vi.waitFor(() => expect(page.loading).toBe(false));
	expect(page.$(".texts").text()).not.toMatch(/Tapped dress|€ 123,45/);
});

test("doesn't show the price of the tapped card when the product has none", async () => {
	const model = new Product({ code: DRESS });
	const page = create("ProductPage", { model, card: createCard("") });
	context.viewstack.pushView(page);
	await expect.element(screen.getByText("€ 123,45")).toBeVisible();
	// The name is enough for the product to count as known. The page then draws the model's own
	// price, which is empty, over that of the card.
	model.set({ name: "Dress" });
	await expect.element(screen.getByText("€ 123,45")).not.toBeInTheDocument();
});

test("reads similar products when the page has moved in", async () => {
	ProductsController.openProductPage(DRESS);
	const page = context.viewstack.getViewActive() as ProductPage;
	const asked: boolean[] = [];
	// Notes at each call whether the page has arrived: a request during the slide would put false
	// into the list. Setting "fetching" keeps later drawings from asking again, so the list stays
	// at one entry.
	page.similarProducts.fetch = () => {
		asked.push(page.isActive);
		page.similarProducts.fetching = true;
		return {} as JQueryXHR;
	};
	await vi.waitFor(() => expect(asked).toEqual([true]));
});

test("tells the customer to ask the staff in a store that takes no requests", async () => {
	enterStore();
	// The store is known by its id alone, and nothing in the record says that it takes requests.
	// With no stores in the collections, as in the test of the three sizes, the button shows.
	const stores = new Stores([{ storeId: "1001" }]);
	Object.assign(context.collections, { stores });
	const page = await open(DRESS);
	chooseSize(page, "42");
	const note = screen.getByText("Ask the sales staff how to purchase");
	await expect.element(note).toBeVisible();
	expect(button("Add to picklist").query()).toBeNull();
});

test("opens with a malformed address of the tapped picture", async () => {
	// The bracket begins an IPv6 address that never ends, so this can't be parsed as a URL. The
	// page then sets no "--picture" and must open all the same.
	const card = createCard("https://[");
	ProductsController.openProductPage(DRESS, { card });
	await expect.element(button("Select size")).toBeVisible();
});

test("shares a picture of the screen with the price, also when the price comes late", async () => {
	const page = await open(DRESS);
	// The page offers nothing to share before it is active, so a price set earlier would go
	// unnoticed.
	await vi.waitFor(() => expect(page.isActive).toBe(true));
	const offer = vi.fn();
	context.pubsub.on("screenshot-resume", offer);
	page.model.price?.set({ basePrice: 12 });
	context.pubsub.off("screenshot-resume", offer);
	// The defaults let a missing call end in a failed comparison with an empty message, not in an
	// error while unpacking.
	const [{ message = "" } = {}] = offer.mock.lastCall ?? [];
	expect(message).toContain("€ 12,00");
});

test("says that a product is sold in stores only", async () => {
	enterStore();
	await open(IN_STORES_ONLY);
	await expect
		.element(button("This product is not available for online purchase"))
		.toBeDisabled();
});

test("sends the request for a message by the Enter key", async () => {
	const page = await open(SOLD_OUT);
	chooseSize(page, "42");
	await button("Notify me when available").click();
	await screen.getByRole("textbox").fill("anna@example.it");
	// Earlier requests are forgotten, so the first call in the list is the one that the Enter key
	// sends.
	await shop.forgetCalls();
	await userEvent.keyboard("{Enter}");
	await vi.waitFor(async () => {
		const [call] = await shop.calls();
		const { selectedSKU: sku } = page;
		expect(call?.body).toEqual({ email: "anna@example.it", sku });
	});
});

test("closes the size guide with the Escape key, and leaves the sizes open", async () => {
	const page = await open(DRESS);
	page.onSizeSelectorClick();
	await button("Size guide").click();
	const guide = screen.getByRole("dialog", { name: "Size guide" });
	await expect.element(guide).toBeVisible();
	await userEvent.keyboard("{Escape}");
	await expect.element(guide).not.toBeInTheDocument();
	// Size 44 is a button in the choice of sizes below the guide, so seeing it shows that Escape
	// closed the upper dialog alone.
	await expect.element(button("44")).toBeVisible();
});

test("keeps the size in another colour, or says that the colour doesn't have it", async () => {
	const page = await open(DRESS);
	chooseSize(page, "44");
	const other = page.model.colorVariants.models.find(({ id }) => id !== DRESS);
	// The callback comes when the stock has been read and the size carried over. If the switch
	// failed, it wouldn't come, and the test would run out of time.
	await new Promise<void>((done) => page.setProductColor(other, done));
	expect(page.model.get("code")).toBe(other?.id);
	expect(page.selectedSKU).toBe(
		`${page.model.getSizeVariantByLocalSize("44")?.id}`,
	);
	expect(errors).toEqual([]);

	// Size 60 is made both the chosen and the remembered size, though the dress has no such size.
	// The page must raise the error and go back to having no size.
	page.selectedSize = "60";
	localStorage.setItem("size_101", "60");
	page.updateSize();
	expect(errors).toEqual(["The size 60 is unavailable for the colour chosen"]);
	await expect.element(button("Select size")).toBeVisible();
});

test("shows the last colour again when another one can't be read", async () => {
	const page = await open(DRESS);
	chooseSize(page, "44");
	const { colorVariants, price, images } = page.model;
	// The colours can come after the stock. Without this wait, the number noted below could be too
	// small to compare with.
	await vi.waitFor(() => expect(colorVariants.length).toBeGreaterThan(1));
	// Reads the same price, picture and colour objects before and after, so the earlier colour has
	// to be put back into them and not into new ones.
	const describe = () => [
		price?.getSellingPrice(),
		images.length,
		colorVariants.length,
		page.selectedSKU,
	];
	const before = describe();
	page.setProductColor(new ColorVariant({ code: "6221303000999" }));
	// switchColor restores the earlier colour before it raises the error, so the checks below need
	// no wait of their own.
	await vi.waitFor(() => expect(errors).toEqual(["Error: Product not found"]));
	expect(page.model.get("code")).toBe(DRESS);
	expect(describe()).toEqual(before);
	await expect.element(button("Add to shopping cart")).toBeEnabled();
});

test("shows the full prices of similar products when the sales end", async () => {
	context.countrySettings.set({ sales: "sales" });
	const { similarProducts } = await open(DRESS);
	const sum = () =>
		similarProducts.reduce(
			(total, { price }) => total + Number(price.getSellingPrice()),
			0,
		);
	await vi.waitFor(() => expect(sum()).toBeGreaterThan(0));
	const reduced = sum();
	// The setting changes before the event, because the page reads the similar products again as
	// soon as it hears "change:sales".
	context.countrySettings.set({ sales: false });
	context.pubsub.trigger("change:sales", false);
	await vi.waitFor(() => expect(sum()).toBeGreaterThan(reduced));
});

test("shows similar products that came before the page was drawn", async () => {
	const { model, similarProducts } = await open(DRESS);
	await vi.waitFor(() => expect(similarProducts.length).toBeGreaterThan(0));
	const page = create("ProductPage", { model });
	// This page isn't on the stack yet. The new records ask for a drawing in the next frame, which
	// has to be skipped because there is nothing to draw into.
	page.similarProducts.set(similarProducts.models);
	// An error in an animation frame would fail the test.
	await passFrames(2);
	context.viewstack.pushView(page);
	await vi.waitFor(() =>
		expect(page.getSubView("similarProductsView")).toBeDefined(),
	);
});

test("adds the customer's size to the cart for a link, and once for a double tap", async () => {
	// With a remembered size, the link can press the cart button right away; without one, the page
	// would open the choice of sizes instead.
	localStorage.setItem("size_101", "44");
	// It doesn't call back by itself, so the first tap counts as still running until the test
	// calls done.
	const addProduct = vi.fn();
	context.cart = Object.assign(new Cart(), { addProduct });
	const page = await open(DRESS, "add-cart");
	await vi.waitFor(() => expect(addProduct).toHaveBeenCalledOnce());
	const [sku, , event, model, done] = addProduct.mock.lastCall ?? [];
	expect([sku, event]).toEqual([page.selectedSKU, "product_add_to_cart"]);
	const name = String(page.model);
	// The page's model turns into another product while the cart is still busy. What the cart was
	// given must stay the dress.
	page.model.set({ code: COAT, color: { en: "Another" } });
	expect([String(model), model.get("code")]).toEqual([name, DRESS]);
	page.onCartClick();
	expect(addProduct).toHaveBeenCalledOnce();
	done();
	expect(page.cartButtonClicked).toBe(false);
});

test("follows no records after it was closed", async () => {
	const page = await open(DRESS);
	const { model } = page;
	// The page closes while the new colour is still being read, so the reply meets a page that is
	// gone.
	page.setProductColor(
		model.colorVariants.models.find(({ id }) => id !== DRESS),
	);
	context.viewstack.popView(page);
	await vi.waitFor(() => expect(page.el.isConnected).toBe(false));
	// The price and the child models follow records of their own, so it isn't enough that the
	// product itself has stopped.
	const followed = [model, model.price, ...Object.values(model.childModels)];
	for (const record of followed)
		expect(record).toMatchObject({ listening: { isOver: true } });
	expect(errors).toEqual([]);
});

test("the sheet of a label offers to request sizes from the stockroom, and follows the chosen colour", async () => {
	enterStore();
	// The dialog takes its state from the context when the caller gives none.
	context.state = openTab();
	ProductsController.openMiniProductPage(`${DRESS}3`);
	await expect
		.element(screen.getByText("You can find this size"))
		.toBeVisible();
	await button("42").click();
	// A tap on a size draws the size buttons again, and the focus must not get lost with that.
	await expect.element(button("42")).toHaveFocus();
	const sheet = context.viewstack.getViewActive() as MiniProductModal;
	expect(String(sheet.model)).toMatch(/size 42$/);
	await button("Add to picklist").click();
	// Size 42 is carried over to the new colour, which the store doesn't have in that size.
	await button("Pine green").click();
	const missing = screen.getByText("The size selected is not available");
	await expect.element(missing).toBeVisible();
	// The locator goes first, so that the sheet finds no store when the event makes it look again.
	Object.assign(context, { locator: undefined });
	context.pubsub.trigger("out:locator");
	await expect.element(missing).not.toBeVisible();
	await button("See all product details").click();
	await vi.waitFor(() =>
		expect(context.viewstack.getViewActive()).toMatchObject({
			selectedSize: "42",
		}),
	);
});

test("the sheet of a label opens the chosen colour, also before its stock is known", async () => {
	enterStore();
	context.state = openTab();
	ProductsController.openMiniProductPage(`${DRESS}3`);
	await button("42").click();
	// The colour comes at once but its stock two seconds later, so the sheet is left while
	// switchColor still waits to call back.
	await shop.misbehave({ path: "/stocks/detailed", delayMs: 2000 });
	await button("Pine green").click();
	await expect.element(screen.getByText("Colour: Pine green")).toBeVisible();
	await button("See all product details").click();
	await vi.waitFor(() => {
		const page = context.viewstack.getViewActive() as ProductPage;
		expect(page.model?.translate("color")).toBe("Pine green");
	});
});

test("the sheet of a label can save the product whose stock came before the sheet", async () => {
	const model = new Product({ code: DRESS, sku: `${DRESS}3` });
	await new Promise<void>((done) => fetchProduct(model, () => done()));
	await vi.waitFor(() => expect(model.isStockRead).toBe(true));
	// The sheet is made after "stock:fetch" has been raised, so it must take isStockRead from the
	// model, or the wishlist button would stay off.
	const sheet = create("MiniProductPage", { model, state: openTab() });
	document.body.append(sheet.render().el);
	await expect.element(button("Save to wishlist")).toBeEnabled();
	sheet.destroy();
});

test("the sheet of a label reads the stock of the store again when the request got lost", async () => {
	enterStore();
	context.state = openTab();
	// The first request for the store's stock gets no answer, so the text below can only come from
	// a further one.
	await shop.misbehave({ path: "/stocks/detailed", drop: true });
	ProductsController.openMiniProductPage(`${DRESS}4`);
	const text = screen.getByText("You can find this size");
	await expect.element(text).toBeVisible();
});

test("the sheet of a label doesn't call an unknown code sold out", async () => {
	context.state = openTab();
	ProductsController.openMiniProductPage("1234567890123");
	await vi.waitFor(() => expect(errors).toEqual(["Error: Product not found"]));
});
