import axe, { type AxeResults } from "axe-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

const DRESSES = "categories/101";
const DRESS = "products/6221303000041";
/** Faults of these grades keep some people from using a page. */
const GRAVE = ["serious", "critical"];

let journey: Journey;
let signingIn: Promise<void> | undefined;

beforeAll(async () => {
	journey = await Journey.begin();
	const guest = new Visitor(journey.shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Arona", "camel"), quantity: 2 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	await journey.remember({ ...returning, "cart:code": `s|${cart.guid}` });
});

afterAll(() => journey.end());

/**
 * The path of a screen, a text on it, and the steps that lead there from the path: the name of a
 * button that is tapped, or "field=text" for a field that is filled.
 */
type Screen = [path: string, text: string, ...steps: string[]];

test.each<Screen>([
	["home", "Taglie 34-52"],
	["home", "Annulla", "Cosa stai cercando?"],
	[DRESSES, "risultati"],
	[DRESSES, "Ordina per", "Filtri"],
	[DRESS, "Composizione e cura"],
	[DRESS, "Guida alle taglie", "Seleziona la taglia"],
	[DRESS, "Seno (cm)", "Seleziona la taglia", "Guida alle", "Abbigliamento"],
	["cart", "Opzioni di spedizione"],
	["scan", "Entra in negozio"],
	["scan", "Annulla", "Scansiona il QR Code"],
	["wishlist", "La tua wishlist è vuota", "Ho capito"],
	["pages/lookbook", "Lookbook"],
	["store-locator", "Milano Duomo"],
	["fidelitycard", "Come funziona"],
	["menu", "Trova negozi"],
	["menu", "Riconoscimento in negozio", "Impostazioni"],
	["menu", "Scrivici", "Contattaci"],
	["login", "Hai dimenticato la password?"],
	["register", "Hai già una Fidelity Card"],
	["giftcard/buy", "Sempre della taglia giusta"],
	["cart", "Inserisci i tuoi dati", "Procedi all'acquisto", "Continua senza"],
	["cart", "Inserisci il CAP", "Procedi", "Continua", "Nome=", "Procedi"],
	["cart", "Non conosciamo questo", "Inserisci il codice=NIENTE", "Applica"],
	["cart", "Rimuovi il prodotto", "Rimuovi"],
	["cart", "Quantità", "Quantità: 2"],
	["cart", "in punti che ti danno", "Fidelity Card"],
	["login", "Non hai ancora un account?", "Accedi"],
	["login", "non sono corretti", "Email=anna", "Password=a", "Accedi"],
	["giftcard/check", "Non conosciamo", "Codice della Carta=1", "Verifica"],
	[DRESS, "Colore: Blu navy", "Colore"],
])('the page %s with "%s" has no barriers', expectOpen);

test.each<Screen>([
	["my-account", "Giulia Ferri"],
	["my-account", "Interessi", "Il mio profilo"],
	["my-account", "La password deve contenere", "Cambia password"],
	["my-account", "Carte di credito", "Opzioni di pagamento"],
	["my-account", "Via Santo Stefano", "Indirizzi di spedizione"],
	["my-account", "I miei ordini", "I miei ordini"],
	["my-account", "Iscrivimi alla newsletter", "Newsletter"],
	["my-account", "Hai dubbi?", "Preferenze privacy", "Calvory"],
	["my-account", "non potrai più recuperarlo", "Elimina account"],
	["my-account/orders", "Ordine n."],
	["my-account/orders", "via email", "Cerca un ordine precedente"],
	["orders/10480952", "Dettaglio prezzo"],
	["orders/10480952", "Seleziona il motivo", "Cambia"],
	["cart", "Accetto le", "Procedi all'acquisto"],
	["cart", "Ufficio", "Procedi all'acquisto", "Modifica o aggiungi"],
	["my-account", "Inserisci il tuo cognome", "Il mio", "Cognome=", "Salva"],
	["my-account", "non coincidono", "Cambia", "Conferma la=a", "Conferma"],
	[
		"my-account",
		"Inserisci il CAP",
		"di spedizione",
		"Agg",
		"Città=Roma",
		"Salva",
	],
	["my-account", "CVV", "Opzioni", "Carte di credito", "Aggiungi", "Salva"],
])(
	'for a signed-in customer, the page %s with "%s" has no barriers',
	async (...screen) => {
		signingIn ??= signIn();
		await signingIn;
		await expectOpen(...screen);
	},
);

test.each<Screen>([
	["storepicking/login?storeId=1001", "Benvenuto nel negozio"],
	["scan", "Che bello vederti!"],
	["scan", "Scansiona il codice a barre"],
	["scan", "codice a barre che trovi", "Inserisci il codice"],
	["scan", "Hai 1 prodotto", "OK", "42", "Aggiungi alle richieste"],
	["cart", "Prodotti da richiedere", "Vedi"],
	["home", "Esci dal negozio", "Esci dal negozio"],
])('in a store, the page %s with "%s" has no barriers', expectOpen);

async function expectOpen(...[path, text, ...steps]: Screen): Promise<void> {
	const { page } = journey;
	await page.goto("about:blank");
	await journey.open(path);
	for (const step of steps) {
		const [name, value] = step.split("=");
		const field = page.getByRole("textbox", { name }).last();
		const button = page.getByRole("button", { name });
		if (value !== undefined) await field.fill(value);
		else await button.or(page.getByRole("searchbox", { name })).last().tap();
	}
	await page.getByText(text).last().waitFor();
	await page.waitForFunction(isComplete);
	await page.evaluate(axe.source);
	await expect.poll(findBarriers, { timeout: 5000 }).toEqual([]);
}

async function signIn(): Promise<void> {
	await journey.page.goto("about:blank");
	await journey.open("login");
	const dialog = journey.page.getByRole("dialog");
	await dialog.getByPlaceholder("Email").fill("giulia.ferri@calvory.example");
	await dialog.getByPlaceholder("Password").fill("Girasole7");
	await dialog.getByRole("button", { name: "Accedi" }).tap();
	await dialog.waitFor({ state: "detached" });
}

async function findBarriers(): Promise<string[]> {
	const { page } = journey;
	const { violations } = await page.evaluate<AxeResults>("axe.run()");
	const barriers = violations
		.filter(({ impact }) => GRAVE.includes(`${impact}`))
		.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
	const screen = await page.locator("body").ariaSnapshot();
	const nameless = screen.match(/- dialog:\n.*/g) ?? [];
	return [...barriers, ...nameless.map((dialog) => `No name: ${dialog}`)];
}

/** Runs in the page. Everything has loaded, and nothing moves except signs of waiting. */
function isComplete(): boolean {
	const waiting = document.querySelectorAll(
		".skeleton, .placeholder, .loading-screen.show",
	);
	const isMoving = document
		.getAnimations()
		.filter(({ effect }) => effect?.getTiming().iterations !== Infinity)
		.some(({ playState }) => playState === "running");
	return !isMoving && ![...waiting].some((part) => part.checkVisibility());
}
