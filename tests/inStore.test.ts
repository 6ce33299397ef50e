/*
 * Plays one whole visit to a store, from the QR code to the exit. The steps build on each other:
 * the request needs a scanned product, and the arrival needs a request. The staff's part is done
 * through the sandbox of the shop, outside the app.
 */
import { afterEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

afterEach(() => journey.end());

test("a customer enters a store, asks the staff for a size by its label, gets it and leaves", async () => {
	journey = await Journey.begin();
	const { page, shop } = journey;
	await journey.open("", returning);
	// Exact names matter for short labels such as "OK" and "42", which could also be part of
	// longer ones.
	const tap = (name: string) =>
		page.getByRole("button", { name, exact: true }).tap();
	await page.getByRole("tab", { name: "In negozio" }).tap();
	await tap("Scansiona il QR Code");
	await tap("OK");
	await page.getByText("Sei il numero").filter({ visible: true }).waitFor();
	// Closes the greeting.
	await page.locator("dialog").getByRole("button").tap();

	await tap("OK");
	await tap("42");
	await tap("Aggiungi alle richieste");
	await tap("Vedi");
	await tap("Richiedi 1 prodotto");
	await page.getByText("1 non ancora arrivato").waitFor();

	// Reports the requested size as ready. The test sends this itself, so the app has to learn of
	// it from the shop.
	await fetch(`${shop.address}/_sandbox/requests/ready`, { method: "POST" });
	await page.locator("dialog").getByRole("button", { name: "Vedi" }).tap();
	await page.getByText("1 arrivato").waitFor();
	// Closes the list, and then the product below it.
	for (const dialog of ["Punto richiesta taglie", "Scan"])
		await page
			.getByRole("dialog", { name: dialog })
			.getByRole("button", { name: "Chiudi" })
			.tap();
	await page.getByRole("tab", { name: "Home" }).tap();
	await tap("Esci dal negozio");
	await page.locator(".js-exit").tap();
	await page.getByRole("tab", { name: "In negozio" }).waitFor();
	expect(journey.complaints).toEqual([]);
});
