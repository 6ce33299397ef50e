import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

const GIULIA = "giulia.ferri@calvory.example";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/** Opens the cart of a guest with a coat in it, who wants to collect it in a store. */
async function openCart(): Promise<void> {
	const { page, shop } = journey;
	const guest = new Visitor(shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Arona", "camel"), quantity: 1 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	await journey.open("cart", returning);
	await page.evaluate((guid) => {
		localStorage.setItem("cart:code", `s|${guid}`);
		localStorage.setItem("cart:contactAddress", 'o|{"firstName":"Giulia"}');
		localStorage.setItem("size_101", "42");
	}, cart.guid);
	await page.reload();
}

async function signIn(email: string, password: string): Promise<void> {
	const { page } = journey;
	const dialog = page.getByRole("dialog");
	await page.getByRole("button", { name: /^Registrati o accedi/ }).tap();
	await dialog.getByPlaceholder("Email").fill(email);
	await dialog.getByPlaceholder("Password").fill(password);
	await dialog.getByRole("button", { name: "Accedi" }).tap();
	await dialog.waitFor({ state: "detached" });
}

test("a guest's cart is merged once, also when the app is closed during the sign-in", async () => {
	await openCart();
	journey.shop.mishaps.add({ method: "PUT", path: "/carts", loseAnswer: true });
	await signIn(GIULIA, "Girasole7");
	await journey.page.reload();
	await journey.page.getByRole("tab", { name: "1 Carrello" }).waitFor();
	const carts = journey.shop.carts.all.filter(({ owner }) => owner === GIULIA);
	expect(carts.flatMap(({ entries }) => entries)).toMatchObject([
		{ quantity: 1 },
	]);
});

test("a customer whose session ends reads why, and none of the customer's data stays on the phone", async () => {
	const { page, shop } = journey;
	await openCart();
	await signIn(GIULIA, "Girasole7");
	await page.getByRole("tab", { name: /\d Wishlist/ }).waitFor();
	await page.getByPlaceholder("Inserisci il codice").fill("BENVENUTA10");
	await page.getByRole("button", { name: "Applica", exact: true }).tap();
	const removal = page.getByRole("button", { name: "Rimuovi il codice" });
	await removal.waitFor();

	const account = shop.customers.find(GIULIA);
	if (account) account.isClosed = true;
	shop.gateway.tokens.revoke(GIULIA);
	await removal.tap();
	await page.getByText("La sessione è scaduta").waitFor();
	await page.getByText("Il tuo carrello è vuoto").waitFor();
	const kept = await page.evaluate(() => JSON.stringify(localStorage));
	expect(kept).not.toMatch(/giulia|10482233|Girasole7|size_/i);
});
