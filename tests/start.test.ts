import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("the app leaves its placeholder without a complaint", async () => {
	await journey.open("", returning);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
	expect(journey.complaints).toEqual([]);
});

test.each([
	["a broken parameter", "products/%E0%A4%A?x=%"],
	["a path that nobody knows", "constructor/__proto__"],
])("%s leaves the app standing", async (_case, path) => {
	await journey.open("", returning);
	await journey.page.evaluate((hash) => {
		location.hash = hash;
	}, path);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
	expect(journey.complaints).toEqual([]);
});

test("an address that leads nowhere opens the first page", async () => {
	await journey.open("nowhere", returning);
	await journey.page.getByRole("img", { name: "Calvory" }).waitFor();
});

test("of the addresses that opened the app early the last one is shown once it is there", async () => {
	await journey.page.addInitScript(() => {
		document.addEventListener("DOMContentLoaded", () => {
			window.handleOpenURL?.("calvory://wishlist");
			window.handleOpenURL?.("calvory://cart");
		});
	});
	await journey.open("", returning);
	const cart = { name: "Carrello", selected: true };
	await journey.page.getByRole("tab", cart).waitFor();
});
