/*
 * Opens the delivery block in a browser, against a shop that the test support provides, and checks
 * which method and store the order ends with. The hook rebuilds the shared context and the cart
 * before each test, and the helpers work on that one `cart` variable, so whatever replaces it has
 * to set `context.cart` as well. A test fills the cart before it opens the view, because the view
 * doesn't ask for methods while the cart is empty. Results are then read from the shop's own cart,
 * from the models or from the radio button on the screen.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { Emitter } from "modelbase";
import { beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import Geolocation from "../../core/position/Geolocation";
import type Locator from "../../stores/Locator";
import Stores from "../../stores/Stores";
import StoresController from "../../stores/StoresController";
import Cart from "../Cart";
import CartDeliveryView from "./CartDeliveryView";

const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");
const COLLECTION = "Click-and-Collect-GLS-QZ";
const MILAN = "1024";

const shop = useApp({ restart: true, views: true });
let cart: Cart;

beforeEach(async () => {
	// Before the first test there is no cart to leave.
	cart?.leave();
	for (const { code } of await shop.carts()) await shop.expireCart(code);
	enterStore(false);
	enterCountry({ clickAndCollect: true });
	const stores = new Stores();
	Object.assign(context, {
		collections: { stores },
		geolocation: new Geolocation(),
	});
	// The stores have to be there before a test looks up Milan among them. Only a success ends
	// this wait, so a failed request lets the hook time out.
	await new Promise((resolve) => stores.fetch({ success: resolve }));
	cart = new Cart();
	context.cart = cart;
});

function enterStore(isInStore = true): void {
	const locator = new Emitter() as Locator;
	locator.isInStore = () => isInStore;
	context.locator = locator;
}

/** Ends with the callback, also after a failure. */
const wait = (start: (done: () => void) => void) =>
	new Promise<void>((resolve) => start(() => resolve()));

/** Opens the delivery of a cart with a coat, which is to be collected in Milan. */
async function collect(): Promise<void> {
	// Each step waits for the answer to the one before. A step that fails doesn't throw here, and
	// shows only in what the test expects later.
	await wait((done) => cart.addProduct(COAT, 1, done));
	await wait((done) => cart.changeDeliveryMethod(COLLECTION, done));
	const store = context.collections.stores?.findWhere({ code: MILAN });
	if (!store) throw new Error("The shop has no store in Milan");
	await wait((done) => cart.setStoreAddress(store, done));
	show();
}

function show(): void {
	const view = new CartDeliveryView({ model: cart, state: openScreen() });
	context.viewstack.el.append(view.render().el);
}

const reload = () => wait((done) => cart.reload(done));

/**
 * The shop keeps its cart, and only the app's side begins anew. What has changed in the context
 * must be set before this call, so that the new cart and view start with it.
 */
function restart(): void {
	cart.leave();
	cart = new Cart();
	context.cart = cart;
	show();
}

const happenings: Record<string, () => unknown> = {
	"the customer enters a store": () => enterStore(),
	"the app starts again in a store"() {
		enterStore();
		restart();
	},
	"the app starts without the country's settings"() {
		enterCountry();
		restart();
	},
	"the shop's list of methods lacks it": () =>
		shop.misbehave({
			method: "GET",
			path: "/deliverymethods",
			body: { deliveryModes: [{ code: env.BASE_DELIVERY_METHOD }] },
		}),
};

const visitors = { guest: false, customer: true };
/**
 * Four happenings for two visitors make eight rows, such as "guest", "the customer enters a
 * store", its function and false. The first two values fill the title of the test.
 */
const table = Object.entries(happenings).flatMap(([name, happen]) =>
	Object.entries(visitors).map(
		([visitor, isCustomer]) => [visitor, name, happen, isCustomer] as const,
	),
);

test.each(table)(
	"the order of a %s stays one to collect when %s",
	async (_visitor, _name, happen, isCustomer) => {
		if (isCustomer) await signIn();
		await collect();
		// The locator looks for the radio button anew at each check, so it also serves after a
		// restart has opened another view.
		const radio = screen.getByRole("radio", { name: "Collection in store" });
		await expect.element(radio).toBeChecked();
		await happen();
		await reload();
		await wait((done) => cart.addProduct(SCARF, 1, done));
		// Without this, a request for the methods from an earlier step could pass for the one that
		// the next reload causes.
		await shop.forgetCalls();
		await reload();
		// The view looks for a substitute when the methods arrive, so the test must not read the
		// cart earlier. The path shows that the request was sent, and `fetching` that it has
		// ended. While no call is listed, the path is undefined, and the check is tried again.
		await vi.waitFor(async () => {
			const paths = (await shop.calls()).map(({ path }) => path);
			expect(paths.at(-1)).toMatch(/deliverymethods$/);
			expect(cart.deliveryMethods.fetching).toBe(false);
		});
		await reload();
		// If the shop has no cart, the method is undefined and the next line fails with a clear
		// difference, not with an error from the destructuring.
		const [{ deliveryMethod } = {}] = await shop.carts();
		expect(deliveryMethod).toBe(COLLECTION);
		await expect.element(radio).toBeChecked();
		expect(cart.shippingAddress.getStoreModel().get("code")).toBe(MILAN);
	},
);

test("the order of a guest who signs in stays one to collect, though a new cart has no method", async () => {
	await collect();
	await signIn();
	// The methods on offer come while the cart is being sent to the store.
	await shop.misbehave({ method: "GET", path: "/addresses", delayMs: 200 });
	// Takes the method away when the next request for methods begins, so their answer meets a cart
	// without one. The listener has to be in place before the cart migrates.
	cart.deliveryMethods.once("request", () => cart.deliveryMethod.clear());
	await cart.migrateCartFromAnonymousToLoggedUser();
	await reload();
	const [{ deliveryMethod } = {}] = await shop.carts();
	expect(deliveryMethod).toBe(COLLECTION);
	expect(cart.shippingAddress.getStoreModel().get("code")).toBe(MILAN);
});

test("a method that the shop has given up is replaced by the first one on offer", async () => {
	await wait((done) => cart.addProduct(COAT, 1, done));
	// The code is set in the model only, and before the view opens: opening it requests the
	// methods, and their answer starts the search for a substitute.
	cart.deliveryMethod.set("code", "by-balloon");
	show();
	await vi.waitFor(() =>
		expect(cart.deliveryMethod.id).toBe(env.BASE_DELIVERY_METHOD),
	);
});

test("methods that don't come at first come later", async () => {
	await wait((done) => cart.addProduct(COAT, 1, done));
	// The view hears of the failed request and begins its CatchUp, which asks for the methods
	// again.
	await shop.misbehave({ path: "/deliverymethods", status: 500 });
	show();
	const radios = screen.getByRole("radio");
	await expect.element(radios.first()).toBeInTheDocument();
});

test("a customer's usual store is offered only while it hands out orders", async () => {
	const customer = await signIn();
	await wait((done) => cart.addProduct(COAT, 1, done));
	const { stores } = context.collections;
	const store = stores?.findWhere({ code: MILAN });
	vi.spyOn(
		customer.addresses,
		"getDefaultShippingStoreAddress",
	).mockReturnValue(
		customer.addresses.add({ id: "1", storeCode: MILAN }) as never,
	);
	// The replaced function never calls back with a page, so no store can be picked. In the second
	// round "change:delivery" therefore stays silent.
	const openLocator = vi
		.spyOn(StoresController, "openStoreLocatorPageForClickAndCollectEnabled")
		.mockReturnValue();
	// Nothing here carries out the change that the view asks for, so the cart keeps its method and
	// the second click is a new choice again. This matters because a click on the method already
	// selected opens the list of stores in any case.
	const choose = async () => {
		const view = new CartDeliveryView({ model: cart, state: openScreen() });
		const chosen = vi.fn();
		view.on("change:delivery", chosen);
		context.viewstack.el.append(view.render().el);
		const radio = screen.getByRole("radio", { name: "Collection in store" });
		await expect.element(radio).toBeInTheDocument();
		(radio.element() as HTMLElement).click();
		return chosen;
	};
	expect(await choose()).toHaveBeenCalledExactlyOnceWith(
		cart.deliveryMethods.get(COLLECTION),
		store,
	);
	expect(openLocator).not.toHaveBeenCalled();
	// The view finds this same store by the code in the address, but now passes over it and opens
	// the list.
	store?.set("clickAndCollect", false);
	expect(await choose()).not.toHaveBeenCalled();
	expect(openLocator).toHaveBeenCalledOnce();
});
