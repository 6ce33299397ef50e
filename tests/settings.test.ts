/*
 * Changes the country twice and checks that the app restarts in another language while the choice
 * about notifications stays. The journey begins within the test, and the records are written by an
 * init script instead of by open, because that script runs again at each restart.
 */
import { afterEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

afterEach(() => journey.end());

test("another country brings another shop, and the choices for the device stay", async () => {
	journey = await Journey.begin();
	const { page } = journey;
	// Written only once, so that the changes of the test survive the restarts.
	await page.addInitScript((entries) => {
		// Sets a key that is missing and leaves one that the app has changed, so the switched-off
		// notifications aren't overwritten.
		for (const [key, value] of entries) localStorage[key] ??= value;
	}, Object.entries(returning));
	await journey.open("menu");
	// The app mustn't restart on a page that was closed.
	await page.evaluate(() => {
		location.hash = "store-locator";
	});
	await page.getByRole("button", { name: "Indietro" }).tap();
	// The switch is looked up by its translated name, so finding it also shows which language the
	// app has.
	const messages = (name: string) => page.getByRole("switch", { name });
	await page.getByRole("button", { name: "Impostazioni" }).tap();
	await expect.poll(() => messages("Notifiche").isChecked()).toBe(true);
	await messages("Notifiche").tap();

	const country = page.getByRole("combobox", { name: "Paese" });
	await country.selectOption("Spagna");
	// The Spanish name appears after the restart, so the old page can't be tapped by mistake.
	await page.getByRole("button", { name: "Ajustes" }).tap();
	await expect.poll(() => messages("Notificaciones").isChecked()).toBe(false);
	await page.getByRole("combobox", { name: "País" }).selectOption("Austria");
	await page.getByRole("button", { name: "Settings" }).waitFor();
	expect(journey.complaints).toEqual([]);
});
