import type { Locator } from "playwright";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

/** More controls than any screen has before the one that is looked for. */
const MANY = 60;
const DRESS = /^Abito in crêpe a fiori/;

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.open("", returning);
});

afterEach(() => journey.end());

/** What has the focus, if it is called so. */
function focused(
	role: "button" | "heading" | "tab",
	name: string | RegExp,
): Locator {
	const { page } = journey;
	return page.getByRole(role, { name }).and(page.locator(":focus"));
}

/** Goes there with the Tab key and presses it, as somebody who hears what has the focus. */
async function press(name: string | RegExp): Promise<void> {
	const { keyboard } = journey.page;
	const control = focused("button", name).or(focused("tab", name));
	for (let step = 0; (await control.count()) === 0; step++) {
		if (step === MANY) throw new Error(`Tab doesn't lead to ${name}`);
		await keyboard.press("Tab");
	}
	await keyboard.press("Enter");
}

test("with the keyboard alone she finds a dress, chooses her size, and buys two", async () => {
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
