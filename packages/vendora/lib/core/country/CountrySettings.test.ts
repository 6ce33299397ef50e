/*
 * Checks the settings of a country against a test shop whose live database can be closed and
 * reopened. `create` makes the settings and puts them in the shared context, where
 * `getCurrencyIso` and the cleanup after each test find them. Tests that need the database go
 * through `fetch`; the others set attributes directly and read them back through the getters. A
 * test that closes the shop must reopen it, because all tests share it.
 */
import "vendora";
import context from "ambientbox";
import { Settings } from "prefkeep";
import { FirebaseModel, openClient } from "tidewire";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useShop } from "../../../../../tests/support/Shop";
import type { CountryAttributes } from "./CountryAttributes";
import CountrySettings from "./CountrySettings";
import CountrySettingsController from "./CountrySettingsController";
import { setCountryCode } from "./countries";
import { getCurrencyIso } from "./countryRecord";

const shop = useShop();

// Replacing the first `http` turns the shop's address into a WebSocket address, and `https` would
// become `wss`.
beforeAll(async () => {
	await openClient({
		databaseURL: `${shop.address.replace("http", "ws")}?ns=shop`,
	});
});

// The record is released before the context forgets it, as nothing else here holds a reference to
// it. Clearing `locator` keeps the customer of one test from still being in a store in the next.
afterEach(() => {
	context.countrySettings?.releaseFirebase();
	Object.assign(context, { countrySettings: undefined, locator: undefined });
});

function create(attributes?: CountryAttributes, countryCode = "it") {
	const settings = new CountrySettings(attributes, { params: { countryCode } });
	context.countrySettings = settings;
	return settings;
}

/**
 * Turns the two callbacks into a promise. They come after the spread, so `options` can add a
 * timeout but not replace them.
 */
function fetch(settings: CountrySettings, options = {}) {
	return new Promise((success, error) =>
		settings.fetch({ ...options, success, error }),
	);
}

test.each([
	["it", "/countrySettings/it"],
	["at", "/countrySettings/eu/at"],
])("the settings of %s are at %s", (countryCode, address) => {
	expect(create({}, countryCode).url()).toBe(address);
});

test("the country's new record replaces the settings of the last run", async () => {
	const settings = create({ currency: "EUR", sales: false }, "se");
	await fetch(settings);
	expect(settings.getCurrency()).toBe("SEK");
	expect(settings.get("languages")).toEqual([{ id: "en" }]);
	expect(settings.isSalesPeriod()).toBe(true);
	expect(settings.getFidelityThresholds()).toEqual([100, 250, 500]);
});

// `sales` falls back to the default `false`. `fastCheckout` has no entry in the defaults, so this
// also checks that a stored value without a default disappears.
test("a setting that the shop has deleted since the last run gets its default again", () => {
	const settings = create({ sales: "sales", fastCheckout: true });
	settings.set(settings.parse({ currency: "EUR" }));
	expect(settings.isSalesPeriod()).toBe(false);
	expect(settings.isFastCheckoutEnabled()).toBe(false);
	expect(settings.getCurrency()).toBe("EUR");
});

test("without an answer, a country works with the settings of the last run", async () => {
	await shop.close();
	const settings = create({ sales: "pre-sales" });
	await expect(fetch(settings, { timeout: 50 })).rejects.toBeDefined();
	await shop.reopen();
	// The stored settings hold no currency, so the default empty text makes `getCurrencyIso` fall
	// back to the configured one. The gift card limit of 1000 comes from the defaults too.
	expect(getCurrencyIso()).toBe("EUR");
	expect(settings.isSalesPricePeriod()).toBe(true);
	expect(settings.isSalesPeriod()).toBe(false);
	expect(settings.getGiftcardMaxFreeAmount()).toBe(1000);
});

// With no stored copy, the boot step takes the path that waits for a fetch. Sweden's code keeps
// the result apart from the defaults, which name no currency.
test("settings that come too late for this start are kept for the next one", async () => {
	await shop.close();
	context.settings = new Settings();
	setCountryCode("se");
	localStorage.removeItem("countrySettings");
	// Replaces the fetch once with one that gives up after 50 ms. The last argument is the
	// controller's callback, so the failure lets the start go on without waiting for the 7000 ms
	// limit.
	vi.spyOn(
		CountrySettingsController,
		"fetchCountrySettingsAndWait",
	).mockImplementationOnce((settings, ...args) => {
		const error = args.at(-1);
		(settings as CountrySettings).fetch({ timeout: 50, error } as object);
	});
	await new Promise<void>((next) =>
		CountrySettingsController.initializeMiddleware(context, () => next()),
	);
	expect(localStorage.getItem("countrySettings")).toBeNull();
	await shop.reopen();
	// The record arrives after the start has gone on, and the controller's `sync` listener then
	// writes the copy.
	await vi.waitFor(() =>
		expect(localStorage.getItem("countrySettings")).toContain("SEK"),
	);
});

test("settings that the record lacks are off or empty", () => {
	const settings = create();
	// `clear` also removes the defaults, so the getters meet missing groups such as `fidelity` and
	// have to supply their own empty values.
	settings.clear().set({ address: { state: "" } });
	expect(settings.hasStates()).toBe(false);
	expect(settings.hasProvinces()).toBe(false);
	expect(settings.isActivePromo()).toBe(false);
	expect(settings.isFidelityHistoryShown()).toBe(true);
	expect(settings.getPromoBoxName()).toBe("");
	expect(settings.getFidelityCardPointsToNextStep()).toEqual([]);
	expect(settings.getGiftcardMinFreeAmount()).toBeNull();
	expect(settings.getUniversalLinksForDomain("route")).toEqual([]);
});

test("a link that the shop deletes while the app runs leaves the others in their list", async () => {
	const settings = create({}, "fi");
	await fetch(settings);
	const cart = { path: "/carrello", route: "cart" };
	// A second model writes to the list's own path in the database. The keys 3 and 9 leave gaps,
	// yet the settings must give a plain list of two links.
	const links = new FirebaseModel({ route: { 3: cart, 9: cart } });
	links.url = () => `${settings.url()}/universalLinks`;
	links.save();
	await vi.waitFor(() =>
		expect(settings.getUniversalLinksForDomain("route")).toEqual([cart, cart]),
	);
});

test("numbers and truth values can also be stored as texts", () => {
	const settings = create({
		fidelity: {
			showHistory: "false",
			fidelityThresholds: ["10", "20.5"],
			fidelityCardPointsToNextStep: [{ discount: "5" }],
		},
	});
	expect(settings.isFidelityHistoryShown()).toBe(false);
	expect(settings.getFidelityThresholds()).toEqual([10, 20.5]);
	expect(settings.getFidelityCardPointsToNextStep()).toEqual([{ discount: 5 }]);
});

test("a customer who is in a store can't order something to collect", () => {
	const settings = create({ clickAndCollect: true });
	expect(settings.isClickAndCollectEnabled()).toBe(true);
	Object.assign(context, { locator: { isInStore: () => true } });
	expect(settings.isClickAndCollectEnabled()).toBe(false);
});
