/*
 * Starts the app in ordinary and odd ways: with an empty path, with broken or unknown ones, and
 * with links that arrive while it is loading. The logo of the home page, or the selected tab,
 * tells that the start has come to its end.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("the app starts without errors", async () => {
	await journey.open("", returning);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
	expect(journey.complaints).toEqual([]);
});

// The first path has an incomplete percent sequence, on which decodeURIComponent throws. The
// second is made of names that plain objects inherit, so a careless lookup would find something
// there.
test.each([
	["a broken parameter", "products/%E0%A4%A?x=%"],
	["an unknown path", "constructor/__proto__"],
])("%s does the app no harm", async (_case, path) => {
	await journey.open("", returning);
	// Set when the app is already running, unlike the path in the test below, which is there from
	// the start.
	await journey.page.evaluate((hash) => {
		location.hash = hash;
	}, path);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
	expect(journey.complaints).toEqual([]);
});

test("a start at an unknown path opens the home page", async () => {
	await journey.open("nowhere", returning);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
});

test("of two links that come while the app loads, the last one opens", async () => {
	// Added before the page opens, so that both links come as soon as the document is parsed.
	await journey.page.addInitScript(() => {
		document.addEventListener("DOMContentLoaded", () => {
			window.handleOpenURL?.("calvory://wishlist");
			window.handleOpenURL?.("calvory://cart");
		});
	});
	await journey.open("", returning);
	// The tab exists in any case, so it has to be the selected one.
	const cart = { name: "Carrello", selected: true };
	await journey.page.getByRole("tab", cart).waitFor();
});
