/*
 * Runs the real home page in a browser and checks which content it asks for and when it covers the
 * app. Before each test a page is opened, so each test starts with one request for "home". The
 * tests then set `isSales` or `isInStore`, trigger the event that makes the page look again, and
 * compare the recorded request paths.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { State } from "paneworks";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { openScreen } from "../../tests/support/services";
import { useApp } from "../../tests/support/useApp";
import { fetchHomeContent } from "./homeContent";
import PagesController from "./PagesController";

const shop = useApp({ views: true });
/**
 * The context reads both flags through closures. Changing one has no effect on an open page until
 * an event makes it compute its path again.
 */
let isSales: boolean;
let isInStore: boolean;
const loadingScreen = { show: vi.fn(), hide: vi.fn() };

beforeEach(async () => {
	vi.clearAllMocks();
	await shop.forgetCalls();
	isSales = false;
	isInStore = false;
	// The size range is kept in `utils`, outside the context, and the first test switches it on.
	// It must be reset here or later paths would contain "curvy".
	utils.setCurvy(false);
	Object.assign(context, {
		collections: {},
		countrySettings: {
			isSalesPeriod: () => isSales,
			isSalesPricePeriod: () => isSales,
			getCurrency: () => "EUR",
		},
		locator: { isInStore: () => isInStore, getStoreId: () => "1001" },
		loadingScreen,
	});
	// Comes last, because the page computes its content path from the context while it is
	// constructed.
	PagesController.openHome(openScreen());
});

afterEach(async () => {
	context.viewstack.destroy();
	// The page listens to events until the next frame.
	await new Promise(requestAnimationFrame);
	Object.assign(context, { locator: undefined });
});

/** The content that the app has asked for. */
async function getPaths(): Promise<(string | undefined)[]> {
	const calls = await shop.calls();
	const pages = calls.filter(({ path }) => path.endsWith("/pages"));
	return pages.map(({ query }) => query.path);
}

test("the content changes with the size range, the store and the sales", async () => {
	// The list grows with each step and is compared as a whole, so a surplus or repeated request
	// fails too.
	const paths = ["home"];
	await expect.poll(getPaths).toEqual(paths);
	await screen.getByRole("button", { name: "Plus sizes", exact: true }).click();
	paths.push("home-curvy");
	await expect.poll(getPaths).toEqual(paths);
	isSales = true;
	context.pubsub.trigger("change:sales", "sales");
	paths.push("home-curvy-sales");
	await expect.poll(getPaths).toEqual(paths);
	isInStore = true;
	context.pubsub.trigger("in:locator", "1001");
	// The parts have a fixed order, whatever came first: "instore" stands before "curvy" although
	// the store was entered last.
	paths.push("home-instore-curvy-sales");
	await expect.poll(getPaths).toEqual(paths);
	await expect
		.element(screen.getByText("Scan a label, try it on"))
		.toBeVisible();
});

test("other content covers the app only while the customer looks at the home page", async () => {
	await expect.poll(getPaths).toHaveLength(1);
	// This happens whenever the phone is unlocked in a store.
	context.pubsub.trigger("in:locator", "1001");
	await expect.poll(getPaths).toHaveLength(2);
	// `isInStore` is still false, so the path stays "home" and the second request is a quiet one.
	expect(loadingScreen.show).not.toHaveBeenCalled();
	context.pubsub.trigger("change:sales", "sales");
	// The path is "home" again, but a sales change is never quiet. The cover appears before the
	// request is sent, so no waiting is needed here.
	expect(loadingScreen.show).toHaveBeenCalledOnce();
	await vi.waitFor(() => expect(loadingScreen.hide).toHaveBeenCalledOnce());
	context.viewstack.getViewActive()?.onDeactivate?.();
	await shop.misbehave({ path: "/pages", status: 500, body: {} });
	context.pubsub.trigger("auth:logout");
	// The four requests come from the opening, the locator, the sales and the sign-out.
	await expect.poll(getPaths).toHaveLength(4);
	expect(loadingScreen.show).toHaveBeenCalledOnce();
});

test.each([
	["and reads nothing again", false, ["home"]],
	[
		"and reads it again if the sales have begun since",
		true,
		["home", "home-sales"],
	],
])(
	"the home page shows the content that was read at the start, %s",
	async (_how, begun, paths) => {
		// Waits for the request of the page from `beforeEach`. If it came after `forgetCalls`, it
		// would be counted below.
		await expect.poll(getPaths).toHaveLength(1);
		await shop.forgetCalls();
		utils.appRunned();
		window.clearBootPlaceholder = vi.fn();
		fetchHomeContent(context, () => {});
		// Set between the early read and the opening. With true, the early content has the path
		// "home" while the page wants "home-sales", so it is dropped and a second request follows.
		isSales = begun;
		PagesController.openHome(new State({ viewstack: context.viewstack }));
		await vi.waitFor(() =>
			expect(window.clearBootPlaceholder).toHaveBeenCalled(),
		);
		await expect.poll(getPaths).toEqual(paths);
	},
);
