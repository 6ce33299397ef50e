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

test("an address that opened the app early reaches it once it is there", async () => {
	await journey.page.addInitScript(() => {
		document.addEventListener("DOMContentLoaded", () => {
			window.handleOpenURL?.("calvory://first");
			window.handleOpenURL?.("calvory://last");
		});
		addEventListener("load", () => {
			window.handleOpenURL = (address) => {
				document.title = address;
			};
		});
	});
	await journey.open();
	await expect.poll(() => journey.page.title()).toBe("calvory://last");
});
