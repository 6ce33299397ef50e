/*
 * Follows one customer in the browser from registration through signing in to a change of name.
 * Each test gets a new Journey, which holds both the page and the sandbox's shop, so results are
 * checked on the screen and in the shop's own data. The steps build on each other: the sign-in
 * works only with the account made before it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

const EMAIL = "elena.sartori@calvory.example";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test("a new customer registers with a loyalty card from a store, and changes the name", async () => {
	const { page, shop } = journey;
	await journey.open("login", returning);
	const dialog = page.getByRole("dialog");
	// The match is exact because Playwright otherwise looks for a part of the label and ignores
	// case: "Nome" would also find "Cognome", and "Password" would find "Ripeti la password".
	const type = (label: string, text: string) =>
		journey.fill(dialog.getByLabel(label, { exact: true }), text);
	const press = (name: string) => dialog.getByRole("button", { name }).tap();

	await press("Registrati");
	await type("Nome", "Elena");
	await type("Cognome", "Sartori");
	await dialog.getByText("Sì", { exact: true }).first().tap();
	await type("Numero Fidelity Card", "2049381762013");
	await press("Prosegui");
	await type("Email", EMAIL);
	await type("Numero di cellulare", "338 555 0164");
	await type("Password", "Benvenuta1");
	await type("Ripeti la password", "Benvenuta1");

	await dialog.getByText("informativa sulla privacy").tap();
	const policy = dialog.locator(".banners-page");
	await policy.getByText("In breve").waitFor();
	// count() doesn't wait, so the text must have appeared first: on a page still loading, 0 would
	// prove nothing.
	expect(await policy.getByRole("button", { name: "Menu" }).count()).toBe(0);
	await policy.getByRole("button", { name: "Indietro" }).tap();
	await policy.waitFor({ state: "detached" });
	await dialog.getByRole("checkbox", { name: "Ho letto" }).tap();
	// The patterns pick each question by the start of its label, whatever its wording.
	for (const question of [/^a\)/, /^b\)/]) {
		const answers = dialog.getByRole("radiogroup", { name: question });
		await answers.getByText("No", { exact: true }).tap();
	}
	await press("Crea il tuo account");
	await page.getByText("Grazie per esserti registrata").waitFor();
	await dialog.waitFor({ state: "detached" });
	expect(shop.customers.find(EMAIL)?.loyaltyCard?.usablePoints).toBe(310);

	await journey.open("login");
	await journey.signIn({ email: EMAIL, password: "Benvenuta1" });
	await journey.open("my-account");
	await page.getByRole("button", { name: "Il mio profilo" }).tap();
	await journey.fill(page.getByLabel("Cognome"), "Sartori Neri");
	await page.getByRole("button", { name: "Salva" }).tap();
	await page.getByRole("heading", { name: "Elena Sartori Neri" }).waitFor();
	// Comes last so that it covers the whole journey.
	expect(journey.complaints).toEqual([]);
});
