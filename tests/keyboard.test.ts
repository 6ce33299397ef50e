import type { Locator } from "playwright";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

/** More steps with the Tab key than any control on these screens needs. */
const MANY = 60;
/** For so long a finger rests on a key. The app needs some frames for what the focus opens and closes. */
const KEY_PRESS_MS = 50;
const DRESS = /^Abito in crêpe a fiori/;

let journey: Journey;

beforeEach(async () => {
	// A computer without a touchscreen.
	journey = await Journey.begin({ viewport: { width: 1180, height: 820 } });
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

/** Goes to a control with the Tab key. */
async function reach(control: Locator): Promise<void> {
	for (let step = 0; (await control.count()) === 0; step++) {
		if (step === MANY) throw new Error(`Tab doesn't lead to ${control}`);
		await journey.page.keyboard.press("Tab", { delay: KEY_PRESS_MS });
	}
}

async function press(name: string | RegExp): Promise<void> {
	const { page } = journey;
	const control = page
		.getByRole("button", { name })
		.or(page.getByRole("tab", { name }));
	await control.first().waitFor({ state: "attached" });
	await reach(focused("button", name).or(focused("tab", name)));
	await journey.page.keyboard.press("Enter");
}

/** Fills fields by the beginning of their labels, and ticks a box where the text is a blank. */
async function write(answers: Record<string, string>): Promise<void> {
	const { page } = journey;
	for (const [label, text] of Object.entries(answers)) {
		const field = page.getByLabel(new RegExp(`^${label}`));
		await reach(field.and(page.locator(":focus")));
		await page.keyboard.type(text);
		// A complete card number moves the focus on by itself.
		await page.evaluate(() => new Promise(requestAnimationFrame));
	}
}

test("a guest finds a dress, chooses a size and buys two by keyboard alone", async () => {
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

	await press("Procedi all'acquisto");
	await press("Continua senza registrarti");
	const checkout = page.getByRole("dialog", { name: "Acquisto" });
	await checkout.waitFor();
	// The provinces can come after the form.
	const milan = checkout.getByRole("option", { name: "Milano" });
	await milan.waitFor({ state: "attached" });
	await write({
		"Nome*": "Anna",
		"Cognome*": "Neri",
		Email: "anna@mail.example",
		"Indirizzo*": "Via Roma 1",
		"Città*": "Milano",
		"Provincia*": "Mil",
		"CAP*": "20121",
		"Numero di telefono*": "347 5550199",
		"Ho letto la vostra": " ",
		"Accetto le": " ",
	});
	await press("Procedi all'acquisto");
	await focused("heading", "Pagamento").waitFor();
	await press("Procedi all'acquisto");
	await write({
		"Numero della carta": "4111111111111111",
		Nome: "Anna",
		Cognome: "Neri",
		"Data di scadenza": "12-2030",
		CVV: "123",
	});
	await press("Paga € 298,00");
	await focused("heading", "Ordine confermato").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("a customer enters a store and asks for a size by keyboard alone", async () => {
	const { page } = journey;
	await press("In negozio");
	await press("Scansiona il QR Code");
	await press("OK");
	await page.getByRole("dialog", { name: "Che bello vederti!" }).waitFor();
	await press("Chiudi");
	await focused("heading", "Scansiona il codice a barre").waitFor();
	await press("OK");
	await page.getByRole("dialog", { name: "Scan" }).waitFor();
	await press("42");
	await press("Aggiungi alle richieste");
	await page.getByText("Hai 1 prodotto da richiedere").waitFor();
	// The strip with this button stands above the dialog.
	await press("Vedi");
	await press("Richiedi 1 prodotto");
	await press("1 non ancora arrivato");
	await focused("heading", "Prodotti in attesa").waitFor();
	expect(journey.complaints).toEqual([]);
});
