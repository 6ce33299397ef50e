/*
 * Follows orders through the app as a customer sees them: their progress, a return, another
 * customer's link, the refreshed list and an order placed as a guest. The tests share the
 * sandbox's shop with the app, so they move an order on with advanceOrder and then make the app
 * load it again. Most start with a link and a sign-in through follow, and returnPiece needs the
 * page of a delivered order to be open.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { advanceOrder } from "../sandbox/orders/advanceOrder";
import { GIULIA, Journey, returning } from "./support/Journey";

/**
 * A second customer, to whom the order in the test of the foreign link doesn't belong.
 */
const MARTA = {
	email: "marta.rinaldi@calvory.example",
	password: "Benvenuta1",
};

/** This order was placed some days ago, and isn't sent yet. */
const ORDER = "10482877";
const DELIVERED = "10480952";
/** This order was placed without an account. */
const GUESTS = "10459031";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/** Opens a link from an email, and signs in. */
async function follow(path: string, customer = GIULIA): Promise<void> {
	await journey.open(path, returning);
	await journey.signIn(customer);
}

/** Returns the last piece of the open order, and waits until the app confirms it. */
async function returnPiece(): Promise<void> {
	const { page } = journey;
	// Accepts the browser's own dialogs, which Playwright would dismiss without a listener. The
	// dialog about the return below is part of the page, and is answered by its button.
	page.on("dialog", (dialog) => dialog.accept());
	const sheet = page.locator(".order-detail-page");
	await sheet.getByRole("button", { name: "Restituisci" }).last().tap();
	await page
		.getByRole("dialog", { name: "Vuoi restituire il prodotto" })
		.getByRole("button", { name: "Prosegui con il reso" })
		.tap();
	await page.getByText("Ho cambiato idea").tap();
	// The exact name matters, because "Conferma" is also the beginning of "Conferma il cambio o
	// reso (1)", the button that is tapped next.
	await page.getByRole("button", { name: "Conferma", exact: true }).tap();
	await page
		.getByRole("button", { name: "Conferma il cambio o reso (1)" })
		.tap();
	await page.getByText("Riepilogo delle richieste").waitFor();
	await page.getByRole("button", { name: "Conferma", exact: true }).tap();
	await page.getByText("Torna ai tuoi ordini").waitFor();
}

test("a customer follows an order until it is delivered, and returns a piece", async () => {
	const { page, shop } = journey;
	const order = shop.orders.find(ORDER);
	// Ends the test with a clear message, and lets the compiler know that the order exists below.
	if (!order) throw new Error("There is no such order");
	await follow(`my-account/orders/${ORDER}`);
	const sheet = page.locator(".order-detail-page");
	// A text can occur several times on the sheet, also hidden, so the first visible one counts.
	const see = (text: string) =>
		sheet.getByText(text).filter({ visible: true }).first().waitFor();
	// The order changes in the shop and not on the page, so the sheet is closed and opened again
	// to show it. The sheet must be gone before the tap, because the order's number could be found
	// on it too.
	const comeBack = async () => {
		await page.getByRole("button", { name: "Indietro" }).last().tap();
		await sheet.waitFor({ state: "detached" });
		await page.getByText(`Ordine n. ${ORDER}`).tap();
	};
	await see("In preparazione");
	// Moves the order on by one state: the first step hands it to the courier, the second delivers
	// it, and the one after the return shows it as completed.
	advanceOrder(order);
	await comeBack();
	await see("Affidato al corriere");
	await sheet.getByRole("button", { name: "Traccia" }).waitFor();
	advanceOrder(order);
	await comeBack();
	await see("Consegnato");

	await returnPiece();
	await page.getByRole("button", { name: "Torna ai tuoi ordini" }).tap();
	advanceOrder(order);
	await page.getByRole("button", { name: `Ordine n. ${ORDER}` }).tap();
	await see("Completato");
	await see("Reso richiesto");
	// This is the shop's own order, not a text on the page, so it proves that the return has
	// arrived there once.
	expect(order.returns).toHaveLength(1);
	expect(journey.complaints).toEqual([]);
});

test("after a return from a link, the first tab shows the order and no more thanks", async () => {
	const { page } = journey;
	await follow(`orders/${DELIVERED}`);
	await returnPiece();
	await page.getByRole("button", { name: "Torna ai tuoi ordini" }).tap();
	await page.getByRole("heading", { name: "Ordini" }).waitFor();
	await page.getByRole("tab", { name: "Home" }).tap();
	await page.getByRole("heading", { name: `Ordine n. ${DELIVERED}` }).waitFor();
	// Counted after the heading of the order is there, since a count doesn't wait for the page to
	// change.
	expect(await page.getByText("Torna ai tuoi ordini").count()).toBe(0);
});

test("a link to another customer's order says that there is no such order", async () => {
	// The order is the one that Giulia returns a piece of in the test above, but here Marta signs
	// in.
	await follow(`orders/${DELIVERED}`, MARTA);
	const sheet = journey.page.locator(".order-detail-page");
	await sheet.getByText("Non troviamo un tuo ordine").waitFor();
});

test("pulling the list of orders updates it", async () => {
	const { page, shop } = journey;
	await follow("my-account/orders");
	const row = page.getByRole("button", { name: `Ordine n. ${ORDER}` });
	await row.getByText("In preparazione").waitFor();
	// A page that has just come takes no touches.
	await page.locator(".orders-page:not(.just-shown)").waitFor();
	// Taps wait until the app is uncovered after the sign-in, but touches don't.
	await page.locator(".loading-screen").waitFor({ state: "hidden" });
	const order = shop.orders.find(ORDER);
	if (order) advanceOrder(order);
	// Playwright's touchscreen can tap but not drag, so the touches go to the browser through the
	// DevTools protocol.
	const finger = await page.context().newCDPSession(page);
	// A touch that ends has no points left, so leaving out y sends an empty list.
	const move = (type: "touchStart" | "touchMove" | "touchEnd", y?: number) =>
		finger.send("Input.dispatchTouchEvent", {
			type,
			touchPoints: y === undefined ? [] : [{ x: 200, y }],
		});
	await move("touchStart", 200);
	// The finger goes from 200 down to 380 in three moves, 180 pixels in all, before it lets go.
	for (const y of [230, 300, 380]) await move("touchMove", y);
	await move("touchEnd");
	// One step shows here as "Spedito", while the order's own page says "Affidato al corriere".
	// The row must change without being opened.
	await row.getByText("Spedito").waitFor();
});

test("a customer finds an order that was placed without an account", async () => {
	const { page } = journey;
	await follow("my-account/orders");
	await page.getByRole("button", { name: "Cerca un ordine precedente" }).tap();
	await journey.fill(page.getByLabel("Numero d'ordine"), GUESTS);
	await page.getByRole("button", { name: "Recupera l'ordine" }).tap();
	await page.getByText("L'ordine è stato collegato").waitFor();
	await page.evaluate((code) => {
		// Opens the order by its path, which shows that it now belongs to the signed-in customer.
		location.hash = `orders/${code}`;
	}, GUESTS);
	await page
		.locator(".order-detail-page")
		.getByText("Consegnato")
		.first()
		.waitFor();
	expect(journey.complaints).toEqual([]);
});
