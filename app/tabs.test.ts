/*
 * Tests the labels of the tabs by region and language, the page a tab opens while its feature is
 * absent, and the names sent to analytics. Each test starts with open(), which sets the language
 * and the region, runs the route step and waits for the tabs to render. They share the global
 * context, so the tabs, the country settings and the locator are cleared after each test.
 */
import context from "ambientbox";
import { override } from "classbin";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openScreen } from "../tests/support/services";
import { useApp } from "../tests/support/useApp";
import { loadPages } from "./boot/pages";
import BrandPage from "./home/BrandPage";
import { load } from "./localizations";
import { tabsMiddleware } from "./tabs";

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	openScreen();
	Object.assign(context, { page: { navigate() {} } });
	await Promise.all(["en", "it", "es"].map(load));
});

// The step adds tabs only when the context has none. Tabs left from an earlier test would be kept,
// with labels in that test's language.
afterEach(() => {
	const gone = { tabs: undefined, countrySettings: undefined };
	Object.assign(context, gone, { locator: undefined });
});

/** Opens the tabs in a country, in its language, and gives their labels. */
async function open(region: string, language: string): Promise<string[]> {
	// This must precede the step, which reads the labels while it creates the tabs.
	utils.setLanguage(language);
	Object.assign(context, { countrySettings: { getRegionCode: () => region } });
	const next = vi.fn();
	tabsMiddleware(context, next);
	// The second call stands for a later route: it must continue, too, but leave the single view
	// on the stack.
	tabsMiddleware(context, next);
	expect(next).toHaveBeenCalledTimes(2);
	expect(context.viewstack.size()).toBe(1);
	await vi.waitFor(() => expect(context.tabs.rendered).toBe(true));
	const buttons = context.tabs.$(".js-button:visible").get();
	return buttons.map((button) => button.textContent);
}

// The "eu" rows have four labels, because the scan tab is hidden there.
test.each([
	["it", "it", ["Home", "Wishlist", "In negozio", "Carrello", "Più"]],
	["eu", "es", ["Inicio", "Favoritos", "Cesta", "Más"]],
	["eu", "en", ["Home", "Wishlist", "Shopping cart", "More"]],
])(
	"in the region %s, in %s, the tabs are %j",
	async (region, language, labels) => {
		expect(await open(region, language)).toEqual(labels);
	},
);

test("a tab shows the brand's logo until its feature is registered", async () => {
	await open("it", "en");
	const { tabs } = context;
	const getPage = () =>
		tabs.getActiveState()?.get("viewstack")?.getViewActive();
	const openCartMiddleware = vi.fn();
	await loadPages(60_000);
	// A controller without the step counts as a missing feature, so the tab falls back to the
	// brand's page.
	override("CartController", {});
	tabs.navigate("cart");
	await vi.waitFor(() => expect(getPage()).toBeInstanceOf(BrandPage));
	// A tab whose stack holds a page only calls done, so the stack is emptied to let the step run.
	tabs.getActiveState()?.get("viewstack")?.clearStack(0);
	override("CartController", { openCartMiddleware });
	override("CartPage", {});
	tabs.navigate("cart", { force: true });
	const options = expect.objectContaining({ force: true });
	expect(openCartMiddleware).toHaveBeenCalledExactlyOnceWith(
		context,
		options,
		expect.any(Function),
	);
	// An undefined entry is found like a name that was never registered.
	override("CartController", undefined);
	override("CartPage", undefined);
});

test("the analytics name the third tab differently in a store", async () => {
	let inStore = false;
	override("StorePickingController", {});
	Object.assign(context, { locator: { isInStore: () => inStore } });
	await open("it", "en");
	const names: string[] = [];
	context.pubsub.on("analytics", (_event, { tabIconName }) =>
		names.push(tabIconName),
	);
	context.tabs.$("#scan").trigger("click");
	// The name is worked out at each tap, so the same tabs report the change without being
	// rebuilt.
	inStore = true;
	context.tabs.$("#scan").trigger("click");
	expect(names).toEqual(["instore_tutorial", "scan_product"]);
});
