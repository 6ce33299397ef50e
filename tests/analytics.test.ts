/*
 * Checks which analytics events reach the sandbox, and under which screen name. The events are
 * read from the shop's record of calls, so the tests see what the app has sent and not its inner
 * state. One test walks through the pages in a single session, and the other starts directly at a
 * link.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/** The events that the analytics have got, each with its screen. */
function readEvents(): string[] {
	// Holds the latest screen name while the calls are read in order. "on null" means that a call
	// has set null; before any such call it would be "on undefined".
	let screen: unknown;
	const events: string[] = [];
	for (const { path, body } of journey.shop.calls) {
		const [name] = (body?.args ?? []) as unknown[];
		if (path === "/plugins/analytics/setCurrentScreen") screen = name;
		if (path === "/plugins/analytics/logEvent")
			events.push(`${name} on ${screen}`);
	}
	return events;
}

test("the analytics get every step through the shop once and in order", async () => {
	const { page } = journey;
	await journey.open("", returning);
	const expected = ["set_environment on null", "homepage on homepage"];
	await expect.poll(readEvents).toEqual(expected);
	const steps: [path: string, ...events: string[]][] = [
		["store-locator", "storelocator_list on store_locator"],
		[
			"categories/101",
			"view_item_list on women_dresses",
			"category_listing on women_dresses",
		],
		[
			"products/6221303000041",
			"view_item on women_dresses_positano",
			"product_page on women_dresses_positano",
		],
		["cart", "view_cart on cart", "cart_view on cart"],
		["wishlist", "wishlist on wishlist", "view_item_list on wishlist"],
		["login", "login on login"],
	];
	for (const [path, ...events] of steps) {
		// A new hash changes the page without reloading the document, so the session goes on.
		await page.evaluate((hash) => {
			location.hash = hash;
		}, path);
		expected.push(...events);
		// Compares the whole list since the start, so a repeated or misplaced event fails here.
		await expect.poll(readEvents).toEqual(expected);
	}
});

test.each([
	[
		"categories/101",
		["view_item_list on women_dresses", "category_listing on women_dresses"],
	],
	[
		"products/6221303000041",
		[
			"view_item on women_dresses_positano",
			"product_page on women_dresses_positano",
		],
	],
])(
	"a page that the link %s opens at the start has its name in the analytics",
	async (path, events) => {
		// The category tree with the names for the analytics comes later than that for the customer.
		for (const delayMs of [0, 1500])
			journey.shop.mishaps.add({ path: "/categories", delayMs });
		await journey.open(path, returning);
		// Other events may come too, and their order is free.
		await expect.poll(readEvents).toEqual(expect.arrayContaining(events));
	},
);
