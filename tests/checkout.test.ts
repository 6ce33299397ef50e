/*
 * Buys a coat in two ways and checks the charges that the shop has recorded. `begin` fills a cart
 * through the shop's interface and stops at the sign-in, where the tests part: one signs in, the
 * other goes on as a guest. Both give the consents, pay and end in `expectOrder`. Amounts in the
 * charges are in cents, those on the screen in euros.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

/** A gift card with € 180.50 left. */
const GIFT_CARD = "6034512098760250";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

const button = (name: string) =>
	journey.page.getByRole("button", { name, exact: true }).last();
const field = (name: string) =>
	journey.page.getByLabel(name, { exact: true }).first();
const proceed = () => button("Procedi all'acquisto").tap();

/** Goes to the checkout with a coat for € 399, up to the sign-in. */
async function begin(): Promise<void> {
	const guest = new Visitor(journey.shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Arona", "camel"), quantity: 1 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	await journey.open("cart", { ...returning, "cart:code": `s|${cart.guid}` });
	await proceed();
}

async function giveConsents(): Promise<void> {
	await journey.page
		.getByRole("checkbox", { name: "Ho letto la vostra" })
		.tap();
	await journey.page.getByRole("checkbox", { name: "Accetto le" }).tap();
}

/** The customer has one order, which was paid in these ways, and can go on shopping. */
async function expectOrder(payments: object[]): Promise<void> {
	const { page, shop } = journey;
	await page.getByText("Ordine n.").waitFor();
	// For arrays `toMatchObject` also compares the length, so a second charge for the same order
	// fails here, although the fields of a charge may be more than those listed.
	expect(shop.charges).toMatchObject(payments);
	// The default keeps the destructuring valid for an empty list.
	const [{ order } = {}] = shop.charges;
	await page.getByText(String(order), { exact: true }).waitFor();
	await button("Continua lo shopping").tap();
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await page.getByRole("tab", { name: "Carrello", exact: true }).waitFor();
}

test("a customer with a saved card pays on one page, and once after a double tap", async () => {
	await begin();
	await journey.signIn();
	await proceed();
	await giveConsents();
	const pay = button("Procedi all'acquisto");
	// Both clicks come without a pause. The expected list has a single charge of 39900, so a
	// second payment would show.
	await pay.dblclick();
	await expectOrder([{ method: "creditcard", amount: 39900 }]);
	expect(journey.complaints).toEqual([]);
});

test("a guest pays a part with a gift card and the rest with a wallet", async () => {
	const { page } = journey;
	await begin();
	await button("Continua senza registrarti").tap();
	for (const [name, answer] of Object.entries({
		"Nome*": "Marta",
		"Cognome*": "Rinaldi",
		Email: "marta.rinaldi@calvory.example",
		"Indirizzo*": "Via della Spiga 18",
		"Città*": "Milano",
		"CAP*": "20121",
		"Numero di telefono*": "02 555 0187",
	}))
		await journey.fill(field(name), answer);
	// The province is a select element, which can't be filled like the text fields above.
	await field("Provincia*").selectOption("Milano");
	await giveConsents();
	await proceed();

	await page.getByText("Carta Regalo", { exact: true }).tap();
	await proceed();
	await journey.fill(field("Codice della Carta Regalo"), GIFT_CARD);
	await page.getByRole("button", { name: "Usa Carta Regalo" }).tap();
	// The rest after the gift card: € 399,00 − € 180,50 = € 218,50. Waiting for it ensures that
	// the card has been deducted before the wallet is chosen.
	await page.getByText("€ 218,50").last().waitFor();

	await page.getByText("PayPal", { exact: true }).tap();
	await proceed();
	// A frame locator is looked up again at each use, so it can be made before the frame exists.
	const wallet = page.frameLocator(".frame-window iframe");
	// A link that opens meanwhile closes the checkout, but not the payment.
	await page.evaluate(() => {
		location.hash = "menu";
	});
	await page.locator(".checkout-modal").waitFor({ state: "detached" });
	await wallet.getByRole("button", { name: "PayPal" }).tap();
	await wallet.getByRole("button", { name: "Pay now" }).tap();
	// The two parts add up to the price of the coat: 18050 + 21850 = 39900.
	await expectOrder([
		{ method: "giftcard", amount: 18050 },
		{ method: "braintree_paypal", amount: 21850 },
	]);
});
