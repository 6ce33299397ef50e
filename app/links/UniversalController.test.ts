/*
 * Checks where links lead, and what happens when a newer link overtakes one that is still being
 * looked up. The question whether the editors have a page is replaced by a stub that stores its
 * callback in `answers`, so a test decides when and in which order the lookups end. Results are
 * read from the mocks `navigate`, for pages in the app, and `open`, for the browser.
 */
import context from "ambientbox";
import { Cache } from "stashbox";
import { utils } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../configuration";
import { handleOpenURL } from "./handleOpenURL";
import UniversalController from "./UniversalController";

const navigate = vi.fn();
const open = vi.fn();
/**
 * Keyed by the normalized path, so the link "first" is answered under "/first".
 */
const answers = new Map<string, (isFound: boolean) => void>();
/**
 * Already fetched and without a match, so a lookup goes straight on to the question about the
 * editors' page.
 */
const categories = { fetched: true, getCategoryByUrl: () => null };

beforeAll(() => {
	fillConfiguration();
	window.plugins = { inAppBrowser: { open } };
	vi.spyOn(UniversalController, "openBannersPage").mockImplementation(
		(path, _query, found) => void answers.set(path, found),
	);
});

beforeEach(() => {
	// Forgets the calls but keeps the stub of `openBannersPage`, which is installed only once.
	vi.clearAllMocks();
	answers.clear();
	Object.assign(context, {
		app: { isReady: () => true },
		cache: new Cache(),
		collections: { categories },
		device: { isAndroid: () => true },
		countrySettings: { getUniversalLinksForDomain: () => [] },
		page: {
			navigate,
			// Stands for the routes of the app: exactly "cart", and everything below "universal/".
			hasRoute: (path: string) => /^(?:cart$|universal\/)/.test(path),
		},
		params: ["donna/abiti", "color=red"],
		tabs: { getActiveTabName: () => "home", getTabs: () => [] },
	});
});

test("a page that is found late doesn't replace that of a newer link", () => {
	const done = vi.fn();
	UniversalController.openUniversalLink({ path: "first" }, done);
	UniversalController.openUniversalLink({ path: "second" }, done);
	answers.get("/second")?.(true);
	// By now the second link has finished, so the first is no longer the pending one. It opens
	// nothing, but still calls `done`, hence two calls.
	answers.get("/first")?.(true);
	expect(navigate.mock.calls).toEqual([["pages/second", { trigger: true }]]);
	expect(done).toHaveBeenCalledTimes(2);
});

test("a later link replaces one that is being looked up, and uncovers the app", async () => {
	const loadingScreen = { show: vi.fn(), hide: vi.fn() };
	Object.assign(context, { loadingScreen });
	// Without this mark `handleOpenURL` would store the link for later and not open it.
	context.cache.set("initialized", true);
	UniversalController.openUniversalLink({ path: "first" });
	handleOpenURL("calvory://cart");
	await expect.poll(() => navigate.mock.calls.length).toBe(1);
	// The new link cancels the lookup, which removes its cover. The late answer below must not
	// remove a cover again.
	expect(loadingScreen.hide).toHaveBeenCalledOnce();
	answers.get("/first")?.(true);
	expect(navigate.mock.calls).toEqual([["cart", { trigger: true }]]);
	expect(loadingScreen.hide).toHaveBeenCalledOnce();
});

// The context holds the route query "color=red", which must not appear in any of the addresses.
test("a link in a text has its own query, not that of the page around it", () => {
	for (const [path, address] of [
		["/Press", "https://www.calvory.example/Press"],
		["/Press?a=B", "https://www.calvory.example/Press?a=B"],
		["https://blog.example/A?b=C", "https://blog.example/A?b=C"],
	] as const) {
		UniversalController.openUniversalLink({ path });
		// The lookup uses lower case, while the browser gets the path as it was written. The web
		// address in the last round leaves the app at once, so this call only repeats an old
		// answer, which is ignored.
		answers.get("/press")?.(false);
		expect(open.mock.lastCall?.[0]).toBe(address);
	}
});

test("a page of the site opens only when this version has a route for it", () => {
	expect(UniversalController.openRoute("/cart")).toBe(true);
	expect(UniversalController.openRoute("/my-account")).toBe(false);
});

// The cache is new for each test and has no "initialized" yet, so the first link is stored under
// `WAITING_PATH`. It loses the slash before its query but keeps every parameter, while the
// campaign takes `utm_source` and `itm_b` and leaves out `a`.
test("a link that comes during the start waits, and its campaign is kept for the analytics", async () => {
	const { cache } = context;
	handleOpenURL(
		"https://www.calvory.example/cart/?utm_source=news&a=1&itm_b=2",
	);
	await expect
		.poll(() => cache.get(utils.WAITING_PATH))
		.toBe("universal/cart?utm_source=news&a=1&itm_b=2");
	expect(cache.get("analyticsCustomCampaign")).toEqual({
		utm_source: "news",
		itm_b: "2",
	});
	expect(navigate).not.toHaveBeenCalled();
	cache.set("initialized", true);
	// Three calls give two navigations: the spaces are ignored, and the same link right after it
	// doesn't open again. A web address behind the app's own scheme is treated like the plain web
	// link.
	handleOpenURL(" calvory://cart ");
	handleOpenURL("calvory://cart");
	handleOpenURL("calvory://https://www.calvory.example/cart");
	await expect
		.poll(() => navigate.mock.calls.map(([path]) => path))
		.toEqual(["cart", "universal/cart"]);
});
