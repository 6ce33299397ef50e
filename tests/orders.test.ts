import { afterEach, beforeEach, expect, test } from "vitest";
import { moveOn } from "../sandbox/orders/moveOn";
import { Journey, returning } from "./support/Journey";

/** Placed some days ago, and not sent yet. */
const ORDER = "10482877";
/** Placed without an account. */
const GUESTS = "10459031";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/** A link from an email leads a guest through the sign-in. */
async function follow(path: string): Promise<void> {
	const { page } = journey;
	await journey.open(path, returning);
	const dialog = page.getByRole("dialog");
	await dialog.getByPlaceholder("Email").fill("giulia.ferri@calvory.example");
	await dialog.getByPlaceholder("Password").fill("Girasole7");
	await dialog.getByRole("button", { name: "Accedi" }).tap();
	await dialog.waitFor({ state: "detached" });
}

test("she follows an order from the day it is placed until a part of it is back", async () => {
	const { page, shop } = journey;
	const order = shop.orders.find(ORDER);
	if (!order) throw new Error("There is no such order");
	await follow(`my-account/orders/${ORDER}`);
	const sheet = page.locator(".order-detail-page");
	const see = (text: string) =>
		sheet.getByText(text).filter({ visible: true }).first().waitFor();
	const comeBack = async () => {
		await page.getByRole("button", { name: "Indietro" }).last().tap();
		await sheet.waitFor({ state: "detached" });
		await page.getByText(`Ordine n. ${ORDER}`).tap();
	};
	await see("In preparazione");
	moveOn(order);
	await comeBack();
	await see("Affidato al corriere");
	await sheet.getByRole("button", { name: "Traccia" }).waitFor();
	moveOn(order);
	await comeBack();
	await see("Consegnato");

	page.on("dialog", (dialog) => dialog.accept());
	await sheet.getByRole("button", { name: "Restituisci" }).last().tap();
	await page.getByText("Ho cambiato idea").tap();
	await page.getByRole("button", { name: "Conferma", exact: true }).tap();
	await page
		.getByRole("button", { name: "Conferma il cambio o reso (1)" })
		.tap();
	await page.getByText("Riepilogo delle richieste").waitFor();
	await page.getByRole("button", { name: "Conferma", exact: true }).tap();
	await page.getByRole("button", { name: "Torna ai tuoi ordini" }).tap();
	moveOn(order);
	await page.getByText(`Ordine n. ${ORDER}`).tap();
	await see("Completato");
	await see("Reso richiesto");
	expect(order.returns).toHaveLength(1);
	expect(journey.complaints).toEqual([]);
});

test("a pull at her orders brings what has happened since", async () => {
	const { page, shop } = journey;
	await follow("my-account/orders");
	const row = page.getByRole("button", { name: `Ordine n. ${ORDER}` });
	await row.getByText("In preparazione").waitFor();
	// A page that has just come takes no touches.
	await page.locator(".orders-page:not(.just-shown)").waitFor();
	const order = shop.orders.find(ORDER);
	if (order) moveOn(order);
	const finger = await page.context().newCDPSession(page);
	const move = (type: "touchStart" | "touchMove" | "touchEnd", y?: number) =>
		finger.send("Input.dispatchTouchEvent", {
			type,
			touchPoints: y === undefined ? [] : [{ x: 200, y }],
		});
	await move("touchStart", 200);
	for (const y of [230, 300, 380]) await move("touchMove", y);
	await move("touchEnd");
	await row.getByText("Spedito").waitFor();
});

test("she finds what she ordered as a guest", async () => {
	const { page } = journey;
	await follow("my-account/orders");
	await page.getByRole("button", { name: "Cerca un ordine precedente" }).tap();
	await page.getByLabel("Numero d'ordine").fill(GUESTS);
	await page.getByRole("button", { name: "Recupera l'ordine" }).tap();
	await page.getByText("L'ordine è stato collegato").waitFor();
	await page.evaluate((code) => {
		location.hash = `orders/${code}`;
	}, GUESTS);
	await page
		.locator(".order-detail-page")
		.getByText("Consegnato")
		.first()
		.waitFor();
	expect(journey.complaints).toEqual([]);
});
