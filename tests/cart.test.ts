/*
 * Brings back a guest whose cart was filled through the shop's interface instead of by taps.
 * `comeBack` creates the cart as a `Visitor` and hands its guid to the app as a remembered value,
 * so the app has to fetch the contents by itself. The tests then compare the number on the cart's
 * tab with what the shop holds or the customer changes.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/** Opens the app for a guest with two coats in the cart. */
async function comeBack(path = ""): Promise<void> {
	const guest = new Visitor(journey.shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Arona", "camel"), quantity: 2 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	await journey.open(path, { ...returning, "cart:code": `s|${cart.guid}` });
}

const badge = () => journey.page.locator("#cart").textContent();

test("a guest who comes back sees the number of products in the cart", async () => {
	await comeBack();
	await expect.poll(badge).toContain("2");
	expect(journey.complaints).toEqual([]);
});

test("a changed quantity in the cart stays when the customer changes tabs", async () => {
	await comeBack("cart");
	const { page } = journey;
	await page.getByRole("button", { name: "Quantità: 2" }).tap();
	// Some phones make the page smaller for the keyboard.
	await page.setViewportSize({ width: 390, height: 500 });
	await page.getByRole("button", { name: "4", exact: true }).tap();
	await expect.poll(badge).toContain("4");
	await page.setViewportSize({ width: 390, height: 844 });
	// Leaving the tab and coming back shows whether the new quantity outlives the change of page.
	await page.locator("#home").tap();
	await page.locator("#cart").tap();
	await page.getByRole("button", { name: "Quantità: 4" }).waitFor();
	// Four coats at € 399 make € 1.596,00, so the total must follow the new quantity too.
	await page.getByText("€ 1.596,00").first().waitFor();
	expect(journey.complaints).toEqual([]);
});
