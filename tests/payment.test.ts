/*
 * Pays for a scarf by card and by wallet, and checks that the shop has charged once and that the
 * card's data stays out of everything but the payment request. A guest's cart is made directly in
 * the shop and handed to the app through its stored records; then the checkout is started by its
 * controller instead of by taps. The console is recorded from before the app opens, so that its
 * lines can be searched at the end.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";
import { skuOf } from "./support/skuOf";
import { Visitor } from "./support/Visitor";

const CARD = "5555555555554444";
const CODE = "739";

let journey: Journey;

/** All lines of the console, not only errors. */
let said: string[];

beforeEach(async () => {
	journey = await Journey.begin();
	// Emptied before the listener is added, so that no line of an earlier test is searched.
	said = [];
	journey.page.on("console", (message) => said.push(message.text()));
});

afterEach(() => journey.end());

/** Begins to pay for a scarf. */
async function payBy(paymentMethod: string): Promise<void> {
	const guest = new Visitor(journey.shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	const line = { code: skuOf("Carnia", "brick"), quantity: 1 };
	await guest.ask(`POST /carts/${cart.guid}/entries`, line);
	// The app finds the guest's cart by this record when it starts. In front of the code stands
	// "s|".
	await journey.open("", { ...returning, "cart:code": `s|${cart.guid}` });
	const { page } = journey;
	// The cart must have loaded, with its one piece, before the payment begins.
	await expect.poll(() => page.locator("#cart").textContent()).toContain("1");
	await page.waitForFunction(() => globalThis.__factory__?.CheckoutController);
	// The function runs in the page and can't see the variables of the test, so the method is
	// passed as an argument.
	await page.evaluate((paymentMethod) => {
		const controller = globalThis.__factory__?.CheckoutController as {
			payCart(request: object): void;
		};
		controller.payCart({ paymentMethod });
	}, paymentMethod);
}

/** The customer was charged once, and can go on. */
async function expectPurchase(method: string): Promise<void> {
	const { page, shop } = journey;
	// The list must have exactly one charge, so a second one would fail here too.
	await expect.poll(() => shop.charges).toMatchObject([{ method }]);
	await page.locator(".frame-window").waitFor({ state: "detached" });
	await expect
		.poll(() => page.locator("#cart").textContent())
		.not.toContain("1");
	await page.locator(".loading-screen.show").waitFor({ state: "detached" });
}

test("a card's number and code go to the card gateway alone", async () => {
	await payBy("creditcard");
	const { page, shop } = journey;
	for (const [field, value] of Object.entries({
		card_number: CARD,
		bill_to_forename: "Anna",
		bill_to_surname: "D'Amico",
		card_expiry_date: `10-${new Date().getFullYear() + 2}`,
		card_cvn: CODE,
	}))
		await journey.fill(page.locator(`[data-field=${field}]`), value);
	await page.getByRole("button", { name: "Paga € 59,00" }).tap();
	const bank = page.frameLocator(".frame-window iframe");
	await bank.getByRole("button", { name: "Conferma" }).tap();
	await expectPurchase("creditcard");

	const [sent, ...others] = shop.calls
		.toSorted((call) => (call.path === "/silent/pay" ? -1 : 1))
		.map((call) => JSON.stringify(call));
	// Shows that the number can be found in a recorded call at all; otherwise the search below
	// would prove little.
	expect(sent).toContain(CARD);
	const kept = await page.evaluate(() =>
		JSON.stringify([{ ...localStorage }, { ...sessionStorage }]),
	);
	const markup = await page.content();
	for (const text of [...others, ...said, kept, markup, page.url()])
		expect(text).not.toMatch(new RegExp(`${CARD}|\\b${CODE}\\b`));
});

test("a wallet pays after the customer has approved", async () => {
	await payBy("braintree");
	const wallet = journey.page.frameLocator(".frame-window iframe");
	await wallet.getByRole("button", { name: "PayPal" }).tap();
	await wallet.getByRole("button", { name: "Pay now" }).tap();
	// The charge bears a more exact name than the method with which the payment began.
	await expectPurchase("braintree_paypal");
});
