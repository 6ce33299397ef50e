/*
 * Tests `FirebaseAnalytics` against a plugin that only records its calls in `heard`. Events wait
 * until the app is idle, so `track` sends one, leaves the app to push it out, and reads the last
 * call. Each test gets a new plugin, cache, stack of views and instance, but `context` is one
 * shared object.
 */
import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Emitter, Model, View } from "modelbase";
import { NavigationModalView } from "paneworks";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import FirebaseAnalytics from "./FirebaseAnalytics";
import type { Trackable } from "./items";

/**
 * Emptied by its length and never replaced, because the recording functions and the tests share
 * this array.
 */
const heard: unknown[][] = [];
let analytics: FirebaseAnalytics;

const dress: Trackable = {
	toAnalytics: () => ({
		code: "6221303000041",
		name: "MODESTO",
		category: "Dresses/Long dresses",
		price: 89,
		index: 3,
	}),
};
/**
 * A product as a cart holds it, with its own quantity. For `dress` the quantity comes with the
 * event.
 */
const line: Trackable = {
	toAnalytics: () => ({ ...dress.toAnalytics(), quantity: 1 }),
};
const products = [dress];

beforeEach(() => {
	// Puts the short name of the operation before the arguments: `setEnabled(true)` is recorded as
	// ["on", true].
	const hear =
		(operation: string) =>
		(...args: unknown[]) => {
			heard.push([operation, ...args]);
		};
	window.plugins = {
		analytics: {
			setUserId: hear("user"),
			setUserProperty: hear("property"),
			setCurrentScreen: hear("screen"),
			logEvent: hear("event"),
			setEnabled: hear("on"),
		},
	};
	Object.assign(window, { env: { ITALIAN_LANGUAGE: "it" } });
	const viewstack = new ViewStack();
	viewstack.pushView(new View());
	// Writes over the keys named here and leaves others, such as `user`, so a test that sets one
	// of those must remove it itself.
	Object.assign(context, {
		cache: new Cache(),
		collections: {},
		device: { isIos: () => false },
		pubsub: new Emitter(),
		settings: { get: () => undefined },
		viewstack,
	});
	// Comes last, when the plugin and the context are in place.
	analytics = new FirebaseAnalytics();
});

afterEach(async () => {
	// The constructor switches the service on a moment later. Without this wait, that would happen during
	// the next test.
	await new Promise((resolve) => setTimeout(resolve));
	// Events that still wait are sent now, while the plugin exists. Only then can the record be
	// emptied and the plugin removed.
	leaveApp();
	heard.length = 0;
	delete window.plugins;
});

/** Leaving the app sends the events that wait until it is idle. */
function leaveApp(): void {
	document.dispatchEvent(new Event("pause"));
}

/** The name and the parameters that the service gets for an event. */
function track(...event: Parameters<FirebaseAnalytics["track"]>) {
	analytics.track(...event);
	leaveApp();
	// Skips the operation and takes the other two parts. If nothing was recorded, both are
	// undefined and the comparison in the test fails.
	const [, name, parameters] = heard.at(-1) ?? [];
	return [name, parameters];
}

test("events get their name and parameters from the table", () => {
	const coupon = { name: "BENVENUTA10", value: 10, percentage: 0.1 };
	const promo = { name: null, value: null, percentage: null };
	const giftcards = { values: "50€" };
	const basket = { products, giftcards, coupon, promo, value: 99 };
	// `toMatchObject` ignores parameters that aren't listed, but lists must have the same length.
	// "constructor" is a name that every plain object inherits, so a careless lookup in a table
	// would find a function. It must be treated like any other unknown event.
	expect([
		track("onboarding_action", {
			notificationType: "geolocation",
			actionLabel: "active",
		}),
		track("search_facets", "search"),
		track("settings_switch_change", {
			paramName: "pushNotification",
			paramValue: true,
		}),
		track("settings_switch_change", { paramName: "country", paramValue: "es" }),
		track("view_item_list", "x", { listType: "Dresses/Long", products }),
		track("product_add_to_cart", { products, quantity: 2 }),
		track("cart_remove", { products: [line] }),
		track("cart_step3_ecommerce", { ...basket, step: 3 }),
		track("checkout_progress", { ...basket, step: 3 }),
		track("myaccount_profile", "my_profile"),
		track("deleteAccount"),
		track("constructor"),
	]).toMatchObject([
		["tutorial_geolocation_active", { section: "tutorial", lingua: "it" }],
		["search_filter", { event_label: "filter_open" }],
		[
			"setting_switch_change",
			{ cambio_impostazioni: "pushnotification:true", event_label: true },
		],
		["setting_switch_change", { event_action: "country", event_label: "es" }],
		[
			"view_item_list",
			{
				item_list_id: "dresses:long",
				items: [{ item_category: "dresses:long", index: 3 }],
			},
		],
		[
			"add_to_cart",
			{
				section: "add",
				event_action: "cart_add",
				event_label: "MODESTO",
				items: { quantity: 2, index: 3, item_category: "dresses:long dresses" },
			},
		],
		["remove_from_cart", { item_list: "cart", items: { quantity: 1 } }],
		[
			"checkout_progress",
			{ order_coupon_name: "BENVENUTA10", items: [{ index: 3 }] },
		],
		["checkout_progress", { carta_regalo_valore: "50€", checkout_step: 3 }],
		["myaccount_my_profile", {}],
		["deleteaccount", { section: "deleteaccount" }],
		["constructor", { section: "constructor" }],
	]);
});

test("values that may identify the customer are masked, and codes of products aren't", () => {
	// Only the values are masked: the comma, the colon and the name "token" stay, so that the
	// message can still be understood.
	const message =
		"Giulia.Ferri@calvory.example, 2049381762013: token=ab12 is over";
	expect(track("error", { message })[1]).toMatchObject({
		tipo_errore: "xxxx, xxxx: token=xxxx is over",
	});
	// The first is the code of `dress` and stays. It has 13 digits, like the number masked above,
	// so the length alone can't decide.
	const received = ["6221303000041", "4111 1111 1111 1111", "eyJh.eyJi.c2ln"];
	expect(
		received.map((text) => track("search", { text })[1]).map(readTerm),
	).toEqual(["6221303000041", "xxxx", "xxxx"]);
});

test("an error that repeats the customer's data reaches the analysts without them", () => {
	const field = document.createElement("input");
	// The brackets and the dot have a meaning in regular expressions, so this value is found only
	// if it is taken literally. The message also writes it with small letters.
	field.value = "D'Amico (jr.)";
	document.body.append(field);
	// A very short name must be masked as a word of its own: "listed" begins with the same letters
	// and has to stay.
	Object.assign(context, { user: new Model({ firstName: "Li" }) });
	const message =
		"DMCLIA85M41F205X isn't listed for Li d'amico (jr.), 338 555 0164";
	const [, received] = track("error", { message });
	// Cleans up before the check, so that a failure doesn't leave the field and the customer to
	// the next tests.
	field.remove();
	delete context.user;
	expect(received).toMatchObject({
		tipo_errore: "xxxx isn't listed for xxxx xxxx, xxxx",
	});
});

test("identifiers of campaigns and orders stay, however long they are", () => {
	// The 28 characters here and the 15 digits of the order below must pass the masking unchanged.
	const campaign = { utm_id: "a1b2c3d4e5f6a7b8c9d0e1f2a3b4" };
	context.cache.set("analyticsCustomCampaign", campaign);
	expect(track("catalog_page")[1]).toMatchObject(campaign);
	const transactionId = "104829011048290";
	const sums = { tax: null, shipping: null, value: 99, currency: "EUR" };
	const names = { affiliation: "", paymentMethod: "", shippingMethod: "" };
	const none = { name: null, value: null, percentage: null };
	const purchase = {
		...sums,
		...names,
		products,
		transactionId,
		coupon: none,
		promo: none,
		fidelity: none,
		giftcards: { values: "", quantity: 0, total: 0 },
	};
	expect(track("purchase", purchase)[1]).toMatchObject({
		transaction_id: transactionId,
	});
});

function readTerm(parameters: unknown): unknown {
	return (parameters as { search_term: unknown }).search_term;
}

test("only the first page that asks gets the campaign", () => {
	context.cache.set("analyticsCustomCampaign", { utm_source: "mail" });
	// The homepage neither gets the campaign nor uses it up. The next page still finds it, and the
	// one after that doesn't.
	expect(track("homepage")[1]).not.toHaveProperty("utm_source");
	expect(track("catalog_page")[1]).toHaveProperty("utm_source", "mail");
	expect(track("catalog_page")[1]).not.toHaveProperty("utm_source");
});

test("the screen is the page in front, and the contact form gets the last one", () => {
	const { cache, viewstack } = context;
	const page = (name: string) =>
		Object.assign(new View(), { getName: () => name });
	const modal = new NavigationModalView();
	// The modal has a stack of its own, and the screen is named after the page inside it.
	modal.getState()?.get("viewstack")?.pushView(page("sign-in"));
	viewstack.pushView(modal);
	track("login_page");
	viewstack.pushView(page("contact-us"));
	track("contactus");
	viewstack.pushView(new View());
	track("homepage");
	// Leaves out the events, which are recorded in the same list.
	const screens = heard.filter(([operation]) => operation === "screen");
	expect(screens.map(([, name]) => name)).toEqual([
		"sign_in",
		"contact_us",
		null,
	]);
	// Still the page before the contact form, although another page has opened since.
	expect(cache.get("contact-us-last-page-visited")).toBe("sign_in");
});

test("on iOS a single item is a list", () => {
	context.device.isIos = () => true;
	expect(track("product_view", { products })[1]).toMatchObject({
		items: [{ item_name: "MODESTO" }],
	});
	// An empty list must stay a list and not become a missing item.
	expect(track("product_view", { products: [] })[1]).toMatchObject({
		items: [],
	});
});

test("the customer is sent as a digest, and removed at the sign-out", () => {
	const toAnalytics = () => ({ age: 41, environment: "production" });
	analytics.trackLogin({ id: "Zoë", toAnalytics });
	analytics.trackLogin({ id: "Zoë", toAnalytics });
	leaveApp();
	// The "ë" is outside ASCII, so the digest also depends on how the text is turned into bytes.
	expect(heard[0]).toEqual(["user", "fb44af73417cf03c023d098e7f07c114"]);
	expect(heard[3]).toMatchObject(["event", "user_data", { age: 41 }]);
	// The calls of the sign-out are then compared alone and in full.
	heard.length = 0;
	analytics.trackLogout();
	leaveApp();
	expect(heard).toEqual([
		["user", null],
		["property", "age", null],
	]);
});

// Tries again until the call arrives, since it comes a moment after the constructor. Comparing the
// whole list also shows that nothing else is sent at the start.
test("the constructor switches the service on", () =>
	vi.waitFor(() => expect(heard).toEqual([["on", true]])));
