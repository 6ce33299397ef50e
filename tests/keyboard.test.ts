import type { Locator } from "playwright";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

/** More steps with the Tab key than any control on these screens needs. */
const MANY = 60;
const DRESS = /^Abito in crêpe a fiori/;

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.open("", returning);
});

afterEach(() => journey.end());

/** The element in focus, if it has this name. */
function focused(
	role: "button" | "heading" | "tab",
	name: string | RegExp,
): Locator {
	const { page } = journey;
	return page.getByRole(role, { name }).and(page.locator(":focus"));
}

/** Goes to a control with the Tab key, and presses it. */
async function press(name: string | RegExp): Promise<void> {
	const { keyboard } = journey.page;
	const control = focused("button", name).or(focused("tab", name));
	for (let step = 0; (await control.count()) === 0; step++) {
		if (step === MANY) throw new Error(`Tab doesn't lead to ${name}`);
		await keyboard.press("Tab");
	}
	await keyboard.press("Enter");
}

test("a customer finds a dress, chooses a size and puts two into the cart by keyboard alone", async () => {
	const { page } = journey;
	await press(DRESS);
	await focused("heading", DRESS).waitFor();
	await press("Seleziona la taglia");
	const sizes = page.getByRole("dialog", { name: "Taglia" });
	await sizes.waitFor();
	await press("44");
	await sizes.waitFor({ state: "detached" });
	await press("Aggiungi al carrello");
	await page.getByText("taglia 44").waitFor();

	await press("1 Carrello");
	await press("Quantità: 1");
	await press("2");
	await page.getByText("€ 298,00").first().waitFor();
	await press(DRESS);
	await focused("heading", DRESS).waitFor();
	await press("Indietro");
	await focused("button", DRESS).waitFor();
	expect(journey.complaints).toEqual([]);
});
