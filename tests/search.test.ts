/*
 * Searches for products as a customer does, from the typed word over filter and order to the
 * product's page and back, and opens lists of products directly by link. The first test compares
 * the price on the card with the one on the product's page, so it goes on with the very card that
 * it has read.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("a customer searches for dresses in a size, the cheapest first, opens one and comes back", async () => {
	await journey.open("", returning);
	const { page } = journey;
	// Pages and sheets lie on top of one another, so the last button of that name is taken.
	const tap = (name: string) => page.getByRole("button", { name }).last().tap();
	const count = page.getByRole("status").filter({ hasText: "risultat" });
	await page.getByRole("searchbox").tap();
	await page.keyboard.type("abito");
	await page.keyboard.press("Enter");
	await count.getByText("34").waitFor();

	await tap("Filtri");
	await page.getByText("42", { exact: true }).tap();
	await page.getByText("Colore").tap();
	await page.getByRole("checkbox", { name: "Rosso" }).tap();
	await tap("Applica filtro");
	await tap("Prezzo (dal più basso)");
	await tap("Applica filtri");
	// Accepts one digit from 1 to 9 followed by a space. The earlier "34 " doesn't match, since a
	// 4 follows the 3, so this waits for the narrowed result.
	await expect.poll(() => count.textContent()).toMatch(/^\s*[1-9] /);

	const card = page.locator(".products-page").getByRole("listitem").first();
	const price = await card.getByText("€").last().textContent();
	// A page that has just come back takes no taps for a moment.
	await card.tap({ trial: true });
	// The raw taps below need coordinates, because they don't wait or look for an element as the
	// card's own tap does.
	const { x = 0, y = 0 } = (await card.boundingBox()) ?? {};
	const tapCard = () => page.touchscreen.tap(x + 50, y + 50);
	// Two taps at the same moment must open the product once: a single "Indietro" has to lead back
	// to the results.
	await Promise.all([tapCard(), tapCard()]);
	await page.getByRole("button", { name: "Seleziona la taglia" }).waitFor();
	await page.locator(".product-page").getByText(String(price)).waitFor();
	await tap("Indietro");
	await count.waitFor();
	expect(journey.complaints).toEqual([]);
});

// In the second path the words are parted by a colon, and the title shows them with a space.
test.each([
	["categories/101?filters=sizeFilter:42", "Abiti"],
	["search/seta:camicia?sort=price-asc", "seta camicia"],
])("the link %s leads to products", async (path, title) => {
	await journey.open(path, returning);
	const { page } = journey;
	const results = page.locator(".products-page");
	await results.getByText(title, { exact: true }).waitFor();
	await results.getByText("€").first().waitFor();
	expect(journey.complaints).toEqual([]);
});
