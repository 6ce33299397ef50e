/*
 * Opens products by link: one that can be bought goes into the cart in a chosen size, and one that
 * isn't sold any more gives way to the home page with a message.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

const DRESS = "6221303000041";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("a customer puts a product from a link into the cart", async () => {
	const { page } = journey;
	await journey.open(`products/${DRESS}`, returning);
	await page.getByRole("button", { name: "Seleziona la taglia" }).tap();
	// Without the exact name, a button with 44 somewhere in a longer name would match too.
	await page.getByRole("button", { name: "44", exact: true }).tap();
	await page.getByRole("button", { name: "Aggiungi al carrello" }).tap();
	await page.getByText("taglia 44").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("a link to a product that is no longer sold says so, and opens the home page", async () => {
	await journey.open("products/1234567890123", returning);
	const { page } = journey;
	await page.getByText("non è più disponibile").waitFor();
	await page.getByRole("tab", { name: "Home" }).waitFor();
	// Polled, since the product's page may still be in the document when the tab is already
	// visible.
	await expect.poll(() => page.locator(".product-page").count()).toBe(0);
});
