import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("a guest who comes back sees at once how much is in her cart", async () => {
	const guest = new Visitor(journey.shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Arona", "camel"), quantity: 2 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	await journey.open("", { ...returning, "cart:code": `s|${cart.guid}` });
	const badge = journey.page.locator("#cart");
	await expect.poll(() => badge.textContent()).toContain("2");
	expect(journey.complaints).toEqual([]);
});
