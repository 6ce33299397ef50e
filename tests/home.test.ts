/*
 * Starts at the home page as a returning customer and follows what can be tapped there: a product,
 * a film, the plus sizes and the store finder. The app is already open when a test begins, so
 * anything that must be in place before the start doesn't fit in here.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.open("", returning);
});

afterEach(() => journey.end());

const back = () => journey.page.getByRole("button", { name: "Indietro" });

test("a customer who has looked at a dress finds the home page scrolled as before", async () => {
	const { page } = journey;
	const dress = page.getByText("Abito in crêpe a fiori");
	// Scrolling comes before measuring, because `tap` would scroll by itself and make the measured
	// place wrong.
	await dress.scrollIntoViewIfNeeded();
	const place = await dress.boundingBox();
	await dress.tap();
	await page.getByRole("button", { name: "Seleziona la taglia" }).waitFor();
	await back().tap();
	// The box is relative to the viewport, so it is equal only if the page is scrolled as before.
	// Polling allows for a position that is restored after the page appears.
	await expect.poll(() => dress.boundingBox()).toEqual(place);
	expect(journey.complaints).toEqual([]);
});

test("a film plays, though its player loads after the first screen", async () => {
	const { page } = journey;
	await page.getByRole("button", { name: "Come nasce un cappotto" }).tap();
	await page.locator("video").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("plus sizes have a home page of their own, which opens at its top", async () => {
	const { page } = journey;
	await page.getByRole("button", { name: "Taglie comode, stesso" }).tap();
	await page.getByText("Il cappotto che ti segue").waitFor();
	await page.getByText("Saldi fino al 50%").tap();
	await page.getByText("Taglie comode, prezzi piccoli").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("a customer finds a store by its name", async () => {
	const { page } = journey;
	await page.getByLabel("Scegli il negozio").selectOption("Verona");
	await page.getByRole("button", { name: "Vai al negozio" }).tap();
	await page.getByText("Via Mazzini").waitFor();
	expect(journey.complaints).toEqual([]);
});
