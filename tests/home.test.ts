import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.open("", returning);
});

afterEach(() => journey.end());

const back = () => journey.page.getByRole("button", { name: "Indietro" });

test("she looks at a dress from the home page, and goes on where she was", async () => {
	const { page } = journey;
	const dress = page.getByText("Abito in crêpe a fiori");
	await dress.scrollIntoViewIfNeeded();
	const place = await dress.boundingBox();
	await dress.tap();
	await page.getByRole("button", { name: "Seleziona la taglia" }).waitFor();
	await back().tap();
	await expect.poll(() => dress.boundingBox()).toEqual(place);
	expect(journey.complaints).toEqual([]);
});

test("a film plays, though its player comes behind the first screen", async () => {
	const { page } = journey;
	await page.getByRole("button", { name: "Come nasce un cappotto" }).tap();
	await page.locator("video").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("plus sizes have windows of their own, which begin at the top", async () => {
	const { page } = journey;
	await page.getByRole("button", { name: "Taglie comode, stesso" }).tap();
	await page.getByText("Il cappotto che ti segue").waitFor();
	await page.getByText("Saldi fino al 50%").tap();
	await page.getByText("Taglie comode, prezzi piccoli").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("she finds a store that she knows by its name", async () => {
	const { page } = journey;
	await page.getByLabel("Scegli il negozio").selectOption("Verona");
	await page.getByRole("button", { name: "Vai al negozio" }).tap();
	await page.getByText("Via Mazzini").waitFor();
	expect(journey.complaints).toEqual([]);
});
