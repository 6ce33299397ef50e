/*
 * Checks what signing in and out does with a customer's data: a guest's cart is merged once, and a
 * session that ends or is closed leaves nothing personal behind. The tests start from openCart,
 * which plants a guest's cart and some records, and go on with signIn from the cart's page. They
 * then look at the shop's carts, the pages, the local storage and, for signing out, a snapshot of
 * the browser's heap.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { GIULIA, Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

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
	// By now the app has created a cart itself, and won't replace this one's code.
	await page.getByText("Il tuo carrello è vuoto").waitFor();
	await page.evaluate((guid) => {
		// In the stored records "s|" stands before a plain text and "o|" before an object as JSON.
		// The name and the size are planted so that the tests can see them go.
		localStorage.setItem("cart:code", `s|${guid}`);
		localStorage.setItem("cart:contactAddress", 'o|{"firstName":"Giulia"}');
		localStorage.setItem("size_101", "42");
	}, cart.guid);
	// The app reads the planted records when it starts again.
	await page.reload();
}

async function signIn(): Promise<void> {
	const { page } = journey;
	await page.getByRole("button", { name: /^Registrati o accedi/ }).tap();
	await journey.signIn();
}

/** All texts that the app still has in memory, in one. */
async function readMemory(): Promise<string> {
	const { page } = journey;
	const tools = await page.context().newCDPSession(page);
	const parts: string[] = [];
	// The snapshot comes in pieces while the command runs, so the listener must be there before it
	// is sent.
	tools.on("HeapProfiler.addHeapSnapshotChunk", ({ chunk }) => {
		parts.push(chunk);
	});
	await tools.send("HeapProfiler.takeHeapSnapshot");
	return parts.join("");
}

test("a guest's cart is merged once, also when the app is closed during the sign-in", async () => {
	await openCart();
	// The answer to the merge gets lost, so the app can't tell whether the shop has done it, and
	// must find out after the reload.
	journey.shop.mishaps.add({ method: "PUT", path: "/carts", loseAnswer: true });
	await signIn();
	await journey.page.reload();
	await journey.page.getByRole("tab", { name: "1 Carrello" }).waitFor();
	const carts = journey.shop.carts.all.filter(
		({ owner }) => owner === GIULIA.email,
	);
	// Takes the entries of all her carts together: one entry with one piece. A second merge would
	// show as another entry or a higher quantity.
	expect(carts.flatMap(({ entries }) => entries)).toMatchObject([
		{ quantity: 1 },
	]);
});

test("a customer whose session ends reads why, and none of the customer's data stays on the phone", async () => {
	const { page, shop } = journey;
	await openCart();
	await signIn();
	await page.getByRole("tab", { name: /\d Wishlist/ }).waitFor();
	await journey.fill(
		page.getByPlaceholder("Inserisci il codice"),
		"BENVENUTA10",
	);
	await page.getByRole("button", { name: "Applica", exact: true }).tap();
	const removal = page.getByRole("button", { name: "Rimuovi il codice" });
	await removal.waitFor();

	const account = shop.customers.find(GIULIA.email);
	// Done behind the app's back: it learns that the session is over from its next request, which
	// the tap on the removal button causes.
	if (account) account.isClosed = true;
	shop.gateway.tokens.revoke(GIULIA.email);
	await removal.tap();
	await page.getByText("La sessione è scaduta").waitFor();
	await page.getByText("Il tuo carrello è vuoto").waitFor();
	const kept = await page.evaluate(() => JSON.stringify(localStorage));
	// Ignores case, so it also finds the first name "Giulia" and the key size_101 that openCart
	// has written.
	expect(kept).not.toMatch(/giulia|10482233|Girasole7|size_/i);
});

test("a customer who signs out leaves nothing on the pages, on the phone or in memory", async () => {
	const { page } = journey;
	const tap = (name: string) => page.getByRole("button", { name }).last().tap();
	const goTo = (path: string) =>
		page.evaluate((hash) => {
			location.hash = hash;
		}, path);
	await openCart();
	await signIn();
	const coupon = page.getByPlaceholder("Inserisci il codice");
	await journey.fill(coupon, "BENVENUTA10");
	// These visits load her data into pages and memory, down to the end of her card number, so
	// that there is something to forget.
	await goTo("home");
	await goTo("my-account");
	await tap("Opzioni di pagamento");
	await tap("Carte di credito");
	await page.getByText("4444").waitFor();

	page.on("dialog", (question) => question.accept());
	await goTo("menu");
	await tap("Esci");
	await page.getByText("Log In").waitFor();
	// The field of the cart's page is still there after signing out, but must have lost the code
	// that was typed.
	expect(await coupon.inputValue()).toBe("");
	const kept = await page.evaluate(() => JSON.stringify(localStorage));
	expect(kept).not.toMatch(/giulia|10482233|size_/i);
	const hers = /giulia\.ferri@|Via Santo Stefano|\*4444/;
	// Gives the first text of hers that is still found, so a failure names what was left. Without
	// a match it is undefined.
	const find = async () => hers.exec(await readMemory())?.[0];
	// Memory is freed with some delay, and each try takes a whole snapshot, so there is more time
	// than usual.
	await expect.poll(find, { timeout: 15_000 }).toBeUndefined();
});
