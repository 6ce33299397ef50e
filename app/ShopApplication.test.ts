/*
 * Drives the app-wide reactions of `ShopApplication` directly, with the boot chain left out. One
 * instance serves all tests, and its methods read the shared `context`, which is refilled before
 * each test and loses its tabs and plugins afterwards. A test first puts tabs, mocks or records
 * into that context, then calls a hook or route step, and looks at the view stack, the badges or
 * the mocks.
 */
import context from "ambientbox";
import { create, override } from "classbin";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { Collection, Emitter, View } from "modelbase";
import { ModalView } from "paneworks";
import { Settings } from "prefkeep";
import { Cache } from "stashbox";
import { Cart, TabView, utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { followWishlists } from "./boot/relays";
import { fillConfiguration } from "./configuration";
import ShopApplication from "./ShopApplication";

/** The application without its start. */
class RunningApplication extends ShopApplication {
	/**
	 * The base constructor calls `boot()`, so an empty override leaves a usable object without
	 * running any boot step.
	 */
	override boot(): void {}
}

const saveData = vi.fn();
const trackLogout = vi.fn();
const deleteTag = vi.fn();
const isLoggedIn = vi.fn();
/**
 * Created once for the file: the constructor throws when `context.app` is already set.
 */
const app = new RunningApplication();

beforeEach(() => {
	// Clears the recorded calls but keeps return values, so a value given to `isLoggedIn` lasts
	// into later tests.
	vi.clearAllMocks();
	fillConfiguration();
	localStorage.clear();
	Object.assign(context, {
		auth: { isLoggedIn },
		cache: new Cache(),
		collections: {},
		device: new Device(navigator),
		firebaseAnalytics: { trackLogout },
		nativeUtilities: { saveData },
		pushNotificationController: { deleteTag },
		pubsub: new Emitter(),
		settings: new Settings(),
		viewstack: new ViewStack(),
	});
});

afterEach(() => {
	context.viewstack.destroy();
	Object.assign(context, { tabs: undefined });
	delete window.plugins;
});

/**
 * Resolves once the tabs are rendered, but with no tab in front. A test that needs an open page
 * sets `_activeTab` itself.
 */
async function openTabs(): Promise<TabView> {
	const tabs = new TabView({
		navigation: false,
		tabs: ["wishlist", "cart", "scan"].map((route) => ({ route })),
	});
	context.tabs = tabs;
	context.viewstack.pushView(tabs);
	await vi.waitFor(() => expect(tabs.rendered).toBe(true));
	return tabs;
}

test("a customer can be signed out before there are tabs", () => {
	const cart = new Cart({ code: "1", totalUnitCount: 2 });
	const search = vi.spyOn(cart, "retrieveOrCreateRemoteCart");
	// The stub never calls back, so no remote cart is needed here.
	search.mockReturnValue();
	context.cart = cart;
	app.onLogout();
	expect(cart.attributes).toEqual({});
	expect(search).toHaveBeenCalledOnce();
	expect(saveData).toHaveBeenCalledExactlyOnceWith({ PKConsumer: null });
	expect(trackLogout).toHaveBeenCalledOnce();
	expect(deleteTag).toHaveBeenCalledExactlyOnceWith("PKConsumer");
});

test("a route that fails shows a toast above a tab, and before there is one a dialog that tries again", async () => {
	const showModal = vi.fn();
	override("ServerErrorModal", { showModal });
	const hear = vi.fn();
	context.pubsub.on("error", hear);
	// Without tabs `getActiveState()` can't be asked, so the dialog branch runs and "error" isn't
	// raised.
	app.onFailedRoute();
	expect(showModal).toHaveBeenCalledOnce();
	expect(hear).not.toHaveBeenCalled();

	const tabs = await openTabs();
	tabs._activeTab = "cart";
	app.onFailedRoute();
	expect(hear).toHaveBeenCalledOnce();
	expect(showModal).toHaveBeenCalledOnce();
});

// With the tabs at index 0, `initStack` gets 0 + 1 = 1, so the two views above them are the ones
// that may close. The first pass keeps all three views because no tab is active. The second closes
// from the top down to the tabs.
test("a route closes what is open above the tabs, except a dialog that blocks the app", async () => {
	const tabs = await openTabs();
	const { viewstack } = context;
	const next = vi.fn();
	const begin = () => {
		app.initStackMiddleware(context, next);
		app.closeDialogsMiddleware(context, next);
	};
	viewstack.pushView(new ModalView());
	viewstack.pushView(new View());
	begin();
	expect(viewstack.size()).toBe(3);
	tabs._activeTab = "cart";
	begin();
	expect(viewstack.getViewActive()).toBe(tabs);

	const blocking = create("MessageUpgradeModal");
	blocking.open();
	begin();
	expect(viewstack.getViewActive()).toBe(blocking);
	// Three passes through two steps: each step calls `next` once, whether or not it closes
	// something.
	expect(next).toHaveBeenCalledTimes(6);
});

test("the tabs show the number of wishes and products, once the first-run screens are done", async () => {
	const tabs = await openTabs();
	const badges = async () => {
		// The button is read one frame later, after its update had time to reach the page.
		await new Promise(requestAnimationFrame);
		return ["wishlist", "cart"].map((route) => tabs.$(`#${route}`).text());
	};
	const wishes = new Collection([{}, {}, {}]);
	app.onWishlistUpdate(undefined, wishes);
	app.onCartUpdate(new Cart({ totalUnitCount: 2 }));
	expect(await badges()).toEqual(["", ""]);

	utils.appRunned();
	app.onWishlistUpdate(undefined, wishes);
	app.onCartUpdate(new Cart({ totalUnitCount: 2 }));
	expect(await badges()).toEqual(["3", "2"]);

	// For a signed-in customer the local list is ignored, so 3 stays. The new cart has no count,
	// and `undefined || false` removes its badge.
	isLoggedIn.mockReturnValue(true);
	app.onLocalWishlistUpdate(undefined, new Collection());
	app.onCartUpdate(new Cart());
	expect(await badges()).toEqual(["3", ""]);
	app.onWishlistUpdate(undefined, new Collection());
	expect(await badges()).toEqual(["", ""]);
});

test("the badge of the wishlist forgets the guest's products at the sign-in", async () => {
	const tabs = await openTabs();
	const badge = () => tabs.$("#wishlist").text();
	utils.appRunned();
	// Set explicitly, since a guest is needed for the local list to count and the mock may still
	// return true.
	isLoggedIn.mockReturnValue(false);
	const collections = {
		wishlist: new Collection(),
		wishlistLocal: new Collection([{}]),
	};
	Object.assign(context, { collections });
	followWishlists(app)(context, () => {});
	await vi.waitFor(() => expect(badge()).toBe("1"));
	// Must change before the event, because the local list's handler asks for the sign-in state
	// when it is called.
	isLoggedIn.mockReturnValue(true);
	context.pubsub.trigger("auth:login");
	await vi.waitFor(() => expect(badge()).toBe(""));
});

test.each([
	["scan", 0],
	["cart", 1],
])(
	"when the customer comes back to the tab %s, the camera is stopped %i times",
	async (route, times) => {
		const hide = vi.fn();
		const cameraScanner = {
			hide,
			prepare() {},
			scan() {},
			getStatus() {},
			destroy() {},
		};
		window.plugins = { cameraScanner };
		const tabs = await openTabs();
		tabs._activeTab = route;
		app.onPause(context);
		expect(context.cache.get("pause")).toBe(true);
		app.onResume(context);
		expect(context.cache.get("pause")).toBe(false);
		// Longer than the 10 ms delay before the stop. Checked earlier, the "scan" row would pass
		// even if a stop were pending.
		await new Promise((resolve) => setTimeout(resolve, 50));
		expect(hide).toHaveBeenCalledTimes(times);
	},
);
