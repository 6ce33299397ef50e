/*
 * Drives the cart page as a customer would and compares the screen with the lines that the test
 * shop holds afterwards. Each test starts with an empty shop, a new context and a new cart, adds
 * products through the cart and then opens the page. The page lies in viewstack, while dialogs
 * such as the one for the wishlist lie in context.viewstack. Toasts and errors are collected in
 * received, and the sign-in and the checkout are replaced by mocks, so a test decides how they
 * answer.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { override } from "classbin";
import { ViewStack } from "layerdeck";
import { State } from "paneworks";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Locator, page as screen, userEvent } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { allAnswered } from "../../../../../tests/support/requests";
import { enterCountry, signIn } from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import Dialogs from "../../core/device/Dialogs";
import Geolocation from "../../core/position/Geolocation";
import type { SignInCallback, SignInOptions } from "../../core/signIn/user";
import Stores from "../../stores/Stores";
import WishlistController from "../../wishlist/WishlistController";
import Cart from "../Cart";
import CartController from "../CartController";
import type CartPage from "./CartPage";

const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");

/** Stands in for the sign-in dialog. */
const requestSignIn =
	vi.fn<(options: SignInOptions, done: SignInCallback) => void>();
const openCheckoutModal = vi.fn();

const shop = useApp({ restart: true, views: true, database: true });
let viewstack: ViewStack;
let page: CartPage;
let cart: Cart;
/** The texts of the toasts, and the errors. */
let received: string[];

beforeAll(() => {
	// The app looks these classes up by name, so the replacements have to be registered before a
	// page asks for them.
	override("SignInModal", { requestSignIn });
	override("CheckoutModal", {});
	override("CheckoutController", { openCheckoutModal, trackCheckoutStep() {} });
});

beforeEach(async () => {
	// Carts that an earlier test left at the shop could be found by the new cart, and would
	// falsify linesAtShop.
	for (const { code } of await shop.carts()) await shop.expireCart(code);
	// Also drops the answers that an earlier test gave to the sign-in and the checkout.
	vi.resetAllMocks();
	received = [];
	const settings = { clickAndCollect: true };
	enterCountry(settings);
	Object.assign(context, {
		geolocation: new Geolocation(),
		viewstack: new ViewStack(),
		collections: {},
		dialogs: Dialogs,
	});
	context.pubsub.on("notify", (text) => {
		// Notifications may carry something other than a text; those are ignored.
		if (typeof text === "string") received.push(text);
	});
	// Errors land in the same list as the toasts, so a test that expects an empty list also proves
	// that no error was raised.
	context.pubsub.on("error", (error) => received.push(`error: ${error}`));
	cart = new Cart();
	// The tests and the page have to work on the same cart.
	context.cart = cart;
	viewstack = new ViewStack();
	document.body.append(viewstack.el, context.viewstack.el);
});

afterEach(() => {
	// Ends a search for the cart that is still under way. It could create a cart for the next test.
	cart.leave();
	viewstack.destroy();
	context.viewstack.destroy();
});

const add = (sku: string) =>
	new Promise((resolve) => cart.addProduct(sku, 1, resolve));

/** Opens the cart page, and calls the same methods of it as a tap on its tab. */
function open(): void {
	CartController.openCartPage(new State({ viewstack }));
	page = viewstack.getViewActive() as CartPage;
	page.onNavigate();
	page.onActivate(false);
}

const button = (name: string | RegExp) => screen.getByRole("button", { name });
/** The bar at the lower edge may cover the radio button; a customer would scroll first. */
const choose = (radio: Locator) => (radio.element() as HTMLElement).click();
const text = (content: string) => screen.getByText(content, { exact: true });

async function linesAtShop(): Promise<[string, number][]> {
	// No cart at the shop and a cart without entries both give an empty list.
	const [{ entries = [] } = {}] = await shop.carts();
	return entries.map(({ sku, quantity }) => [sku, quantity]);
}

test("the customer changes a quantity, to a number of the panel or a typed one", async () => {
	await add(COAT);
	open();
	await button("Quantity: 1").click();
	await button("3").click();
	await expect.element(button("Quantity: 3")).toBeVisible();
	// The page shows a new quantity before the shop has answered, so the shop is asked until it
	// agrees.
	await vi.waitFor(async () =>
		expect(await linesAtShop()).toEqual([[COAT, 3]]),
	);

	const field = screen.getByPlaceholder("10+");
	await expect.element(field).not.toBeInTheDocument();
	await button("Quantity: 3").click();
	await field.fill("101");
	await button("Add").click();
	// 101 is refused. The panel stays open with the field marked as invalid, so the next number
	// can be typed into the same field.
	await expect.element(field).toHaveAttribute("aria-invalid", "true");
	await field.fill("2");
	await button("Add").click();
	await expect.element(button("Quantity: 2")).toBeVisible();
	await vi.waitFor(async () =>
		expect(await linesAtShop()).toEqual([[COAT, 2]]),
	);
	await expect.element(field).not.toBeInTheDocument();
	await button("Quantity: 2").click();
	// A quantity of 0 removes the line, and here it was the last one.
	await field.fill("0");
	await button("Add").click();
	await expect.element(text("Your shopping cart is empty")).toBeVisible();
	expect(received).toEqual([]);
});

test("wherever the cart is scrolled to, one button leads to the checkout", async () => {
	for (const sku of [COAT, SCARF]) await add(sku);
	open();
	await expect.element(button("Quantity: 1").first()).toBeVisible();
	const list = page.el.querySelector(".cart-entries-list") as HTMLElement;
	const bar = page.el.querySelector(".sticky-cart-button");
	const own = list.getElementsByClassName("js-checkout");
	// True if the list's own button lies completely above the lower edge of the list, with one
	// pixel for rounding. Exactly then the bar has to be hidden.
	const isWhole = () =>
		own[0] !== undefined &&
		own[0].getBoundingClientRect().bottom <=
			list.getBoundingClientRect().bottom + 1;
	// The button adds to the height of the list, so the end can be measured only once it is there.
	await vi.waitFor(() => expect(own).toHaveLength(1));
	const end = list.scrollHeight - list.clientHeight;
	// Goes from the top through the last 60 pixels to the end and then back, to see the bar return
	// as well as disappear.
	for (const top of [0, end - 60, end - 30, end, end - 60]) {
		list.scrollTop = top;
		await vi.waitFor(() =>
			expect(bar?.classList.contains("hide")).toBe(isWhole()),
		);
	}
});

test("a removed product is offered to the wishlist, and without lines the cart is called empty", async () => {
	await add(COAT);
	await add(SCARF);
	open();
	await button("Remove").first().click();
	// Closing the question is neither a yes nor a no, so both lines have to remain.
	await button("Close").click();
	// The next tap has to wait until the dialog has left its stack, or it could still meet the old
	// one.
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(0));
	expect(await linesAtShop()).toHaveLength(2);

	await button("Remove").first().click();
	await button("Move to wishlist").click();
	await vi.waitFor(async () =>
		expect(await linesAtShop()).toEqual([[SCARF, 1]]),
	);
	expect(received).toEqual(["Product added to wishlist"]);
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(0));
	// The scarf isn't in the wishlist, so the same question comes again, this time answered with a
	// removal.
	await button("Remove").first().click();
	await button("Remove product").click();
	await expect.element(text("Your shopping cart is empty")).toBeVisible();
	expect(await linesAtShop()).toEqual([]);
});

test("a double tap on the heart saves the product once", async () => {
	await add(COAT);
	open();
	// The list calls the method on the controller at the time of the tap, so a spy that is set
	// after the page was opened still sees it.
	const addWish = vi.spyOn(WishlistController, "addProduct");
	await doubleTap(button("Save to wishlist"));
	// The list remembers the line while it is being saved and ignores the second tap.
	expect(addWish).toHaveBeenCalledOnce();
	await expect
		.element(button("Save to wishlist"))
		.toHaveAttribute("aria-pressed", "true");
});

test("a line that got another number while the panel was open is the one that changes", async () => {
	await add(COAT);
	await add(SCARF);
	open();
	// The second button belongs to the scarf, which was added last.
	await button("Quantity: 1").nth(1).click();
	const [coat, scarf] = cart.entries.models;
	// The coat goes while the panel for the scarf is open, which moves the scarf to the first
	// place. The list has to look the line up again when the number is chosen, and not rely on
	// what it knew at the tap.
	await new Promise((resolve) => cart.removeEntry(coat?.id as number, resolve));
	expect(cart.entries.models).toEqual([scarf]);
	await button("4").click();
	// The cart is given the difference, 4 - 1 = 3 more, and the shop ends with 4 scarves and no
	// coat.
	await vi.waitFor(async () =>
		expect(await linesAtShop()).toEqual([[SCARF, 4]]),
	);
});

test("a coupon is applied once, and the form returns when it is removed", async () => {
	await add(COAT);
	open();
	const field = screen.getByPlaceholder("Enter your code");
	// Without a code nothing is sent; the focus goes to the field instead.
	await button("Apply").click();
	await expect.element(field).toHaveFocus();
	await userEvent.keyboard("NOTHING{Enter}");
	await vi.waitFor(() => expect(received).toHaveLength(1));
	await expect.element(button("Apply")).toHaveFocus();
	// Goes back to the field, types the wrong code again and submits it with the button this time.
	// Afterwards the focus is expected in the field, whereas a submit from the field leaves it on
	// the button.
	await userEvent.keyboard("{Shift>}{Tab}{/Shift}NOTHING{Tab}{Enter}");
	await vi.waitFor(() => expect(received).toHaveLength(2));
	await expect.element(field).toHaveFocus();
	// The spaces around the code must not count: the toast below names it without them.
	await field.fill(" BENVENUTA10 ");
	await doubleTap(button("Apply"));
	await button("Remove code").click();
	await expect.element(field).toBeVisible();
	// The first two texts belong to the refused codes. A double tap that applied the coupon twice
	// would add another one here.
	await vi.waitFor(() =>
		expect(received.slice(2)).toEqual([
			"Promocode BENVENUTA10 applied",
			"Promocode removed",
		]),
	);
	// A code that was removed can be applied again.
	await field.fill("BENVENUTA10");
	await button("Apply").click();
	await expect.element(text("BENVENUTA10")).toBeVisible();
});

test("the order goes to the chosen store, and a delivery that wasn't changed stays selected", async () => {
	const stores = new Stores();
	context.collections.stores = stores;
	// The page offers the stores from this collection, so they are read before it opens.
	await new Promise((resolve) => stores.fetch({ success: resolve }));
	await add(COAT);
	open();
	const home = screen.getByRole("radio", { name: "Home delivery" });
	await expect.element(home).toBeChecked();
	const store = screen.getByRole("radio", { name: "Collection in store" });
	choose(store);
	await vi.waitFor(() => expect(viewstack.size()).toBe(2));
	// Going back without choosing a store changes nothing, so the radio button has to return to
	// home delivery.
	viewstack.popView();
	await expect.element(home).toBeChecked();

	const search = page.el.querySelector<HTMLElement>(".js-find-store");
	// Records whether the button to find a store appears even for a moment. Checking only the end
	// state would miss a flicker.
	let isOffered = false;
	const changes = new MutationObserver(() => {
		isOffered ||= search?.hidden === false;
	});
	if (search) changes.observe(search, { attributes: true });
	choose(store);
	await vi.waitFor(() => expect(viewstack.size()).toBe(2));
	const read = { method: "GET", path: `/carts/${cart.getCode()}` };
	// The slow answer stretches the time between the choice of the store and the arrival of the
	// changed cart, in which the button could appear.
	await shop.misbehave({ ...read, delayMs: 200 });
	await text("Milano Duomo").click();
	await expect.element(button("Change")).toBeVisible();
	expect([search?.hidden, isOffered]).toEqual([true, false]);
	await expect.element(store).toBeChecked();
	expect(cart.deliveryMethod.isClickAndCollectMethod()).toBe(true);

	// The shop refuses the change back to home delivery, so one error is expected and the store
	// has to stay selected.
	await shop.misbehave({
		method: "PUT",
		path: "/deliverymethods",
		status: 400,
		body: { errors: [{ type: "DeliveryError" }] },
	});
	choose(home);
	await vi.waitFor(() => expect(received).toHaveLength(1));
	await expect.element(store).toBeChecked();
});

// The columns are the case, the arguments that the sign-in passes to its callback, and whether the
// checkout opens. The third argument is the one for a guest: with false, false, true the customer
// goes on without signing in.
test.each<[string, Parameters<SignInCallback>, boolean]>([
	["closing the dialog stays in the cart", [false], false],
	["going on as a guest opens the checkout", [false, false, true], true],
	[
		"a customer who is already signed in comes to the checkout, too",
		[true, true],
		true,
	],
])(
	"on the way to the checkout a guest is asked to sign in: %s",
	async (_case, answer, goesOn) => {
		await add(COAT);
		open();
		requestSignIn.mockImplementation((_options, done) => done(...answer));
		// The page has this button twice: below the lines and at the lower edge. Only one is visible.
		const findWay = () =>
			button("Proceed to purchase")
				.elements()
				.find((element) => element.checkVisibility());
		// The buttons appear after the cart was read, so the visible one is polled for.
		await expect.poll(findWay).toBeTruthy();
		(findWay() as HTMLElement).click();
		await vi.waitFor(() => expect(requestSignIn).toHaveBeenCalledOnce());
		const [options] = requestSignIn.mock.lastCall ?? [];
		expect(options).toMatchObject({ guestSignIn: true });
		// The mock answers within the call, so the outcome is already settled here.
		expect(openCheckoutModal).toHaveBeenCalledTimes(goesOn ? 1 : 0);
	},
);

test("after an error the button to the checkout works at once, and a cart that is gone leaves the screen", async () => {
	await add(COAT);
	open();
	await expect.element(button("Quantity: 1")).toBeVisible();
	requestSignIn.mockImplementation((_options, done) =>
		done(false, false, true),
	);
	// The checkout is replaced by the check of the cart alone, whose result goes back to the page
	// just as a failed checkout would.
	openCheckoutModal.mockImplementation((_options, done) =>
		cart.checkAuthorization(done),
	);
	// Clicks the element directly, without waiting until it can be used. A button that was still
	// blocked after the first error would swallow the second click.
	const proceed = () =>
		page.el.querySelector<HTMLElement>(".cart-summary .js-checkout")?.click();
	// The first try fails because the coat is out of stock. The second has stock again but no cart
	// at the shop, so a second message comes and the page must show an empty cart.
	await shop.setStock(COAT, 0);
	proceed();
	await vi.waitFor(() => expect(received).toHaveLength(1));
	await shop.setStock(COAT, 9);
	await shop.expireCart(cart.getCode() ?? "");
	proceed();
	await vi.waitFor(() => expect(received).toHaveLength(2));
	await expect.element(text("Your shopping cart is empty")).toBeVisible();
});

test("after a sign-in on the way to the checkout, the merged cart shows first", async () => {
	// Prepares two carts: the customer's with the scarf, which stays at the shop after the
	// sign-out, and a guest's with the coat.
	await signIn();
	await add(SCARF);
	context.auth.logout();
	cart.clear();
	await add(COAT);
	open();
	// The carts are merged before the dialog reports success, so the page gets its answer when the
	// cart has already changed.
	requestSignIn.mockImplementationOnce(async (_options, done) => {
		await signIn();
		await cart.migrateCartFromAnonymousToLoggedUser();
		done(true);
	});
	await button(/^Register or log in/).click();
	await vi.waitFor(() =>
		expect(received).toEqual([expect.stringMatching("both")]),
	);
	// A second line proves that the scarf has joined the coat. The checkout must not open yet,
	// because the customer hasn't seen the merged cart.
	await expect.element(button("Quantity: 1").nth(1)).toBeVisible();
	expect(openCheckoutModal).not.toHaveBeenCalled();
});

test("after a sign-in the cart isn't called empty before the customer's was read", async () => {
	await signIn();
	await add(SCARF);
	context.auth.logout();
	cart.clear();
	open();
	const empty = text("Your shopping cart is empty");
	await expect.element(empty).toBeVisible();
	// A search that the sign-in overtakes would go on with the customer's cart.
	await allAnswered();
	await signIn();
	// The first two requests for the carts fail, so the page doesn't know the customer's cart and
	// has to offer another try instead of calling it empty.
	await shop.misbehave({ path: "/carts", status: 500, times: 2 });
	// The event is raised by hand, after the failures are in place, so that the page's reaction
	// meets them.
	context.pubsub.trigger("auth:login");
	await button("Try again").click();
	await expect.element(empty).not.toBeVisible();
	await expect.element(button("Quantity: 1")).toBeVisible();
});

test("a cart that can't be read offers another try", async () => {
	await add(COAT);
	// The app forgets the cart while the shop keeps it, so the page has to read it again.
	cart.clear();
	await shop.misbehave({ method: "GET", status: 500, times: 2 });
	open();
	await button("Try again").click();
	await expect.element(button("Quantity: 1")).toBeVisible();
});

test("after a sign-out without a connection, another try gives a guest's cart", async () => {
	await signIn();
	await add(COAT);
	open();
	await expect.element(button("Quantity: 1")).toBeVisible();
	await shop.close();
	context.auth.logout();
	// The search for a guest's cart starts without a connection and fails, as in an app that goes
	// offline before the sign-out.
	cart.clear().retrieveOrCreateRemoteCart();
	context.pubsub.trigger("auth:logout");
	await expect.element(button("Try again")).toBeVisible();
	// A request that is still under way would bring the cart without another try.
	await allAnswered();
	await shop.reopen();
	await button("Try again").click();
	// An empty cart is the proof here: the coat belongs to the customer who signed out and must
	// not come back.
	await expect.element(text("Your shopping cart is empty")).toBeVisible();
});
