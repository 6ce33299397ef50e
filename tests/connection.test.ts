/*
 * Disturbs the answers of the shop, the stored settings or the pictures, and checks how the app
 * recovers. Mishaps for "/anonymous_token" are added before the app opens, so they hit its start;
 * `clear` then plays the shop that works again. The picture test blocks requests in the browser
 * instead, and changes the state of the network there.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Mishap } from "../sandbox/http/mishaps";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test.each<[string, Mishap]>([
	["answers with an error", { status: 500 }],
	["breaks off", { drop: true }],
])(
	"after a shop that %s, the customer tries again and comes to the page of the link",
	async (_case, mishap) => {
		const { page, shop } = journey;
		// The high count keeps the shop failing, even if the app repeats the request, until the
		// test clears the mishap.
		shop.mishaps.add({ path: "/anonymous_token", times: 99, ...mishap });
		await journey.open("cart", returning);
		await page.getByText("problema di connessione").waitFor();
		shop.mishaps.clear();
		await page.getByRole("button", { name: "Riprova" }).tap();
		await page.getByRole("tab", { name: "Carrello", selected: true }).waitFor();
	},
);

test("a version that is too old can only be updated", async () => {
	const { page, shop } = journey;
	shop.mishaps.add({ path: "/anonymous_token", times: 99, status: 426 });
	await journey.open("", returning);
	await page.getByRole("button", { name: "Aggiorna ora" }).waitFor();
	// Escape usually closes a dialog. The button must still be there afterwards, so the customer
	// can't get past it.
	await page.keyboard.press("Escape");
	await page.getByRole("button", { name: "Aggiorna ora" }).waitFor();
});

test("a customer who waits for the shop sees the loading screen, and then the last page of two links", async () => {
	const { page, shop } = journey;
	// The long delay holds back the shop's answer while the second link arrives. The hash goes
	// from "menu" to "cart" during the wait, and the later one must win.
	shop.mishaps.add({ path: "/anonymous_token", delayMs: 60_000 });
	await journey.open("menu", returning);
	const wait = page.getByRole("progressbar");
	await wait.waitFor();
	await page.evaluate(() => {
		location.hash = "cart";
	});
	shop.mishaps.clear();
	await wait.waitFor({ state: "hidden" });
	const tab = page.getByRole("tab", { selected: true });
	expect(await tab.textContent()).toBe("Carrello");
});

test("a stored language that the country doesn't have is replaced without a restart", async () => {
	const { page } = journey;
	let starts = 0;
	// The event comes once for each document that loads, so a reload to change the language would
	// bring the count to 2.
	page.on("domcontentloaded", () => {
		starts += 1;
	});
	await journey.open("", {
		...returning,
		countryCode: "s|es",
		language: "s|fr",
	});
	await page.getByRole("tab", { name: "Cesta" }).waitFor();
	expect(starts).toBe(1);
});

test("pictures that failed load when the phone is online again, and colours show their names until then", async () => {
	const { page } = journey;
	const pictures = /\/pictures\//;
	await page.route(pictures, (route) => route.abort());
	await journey.open("products/6221303000041", returning);
	await page.getByRole("button", { name: "Colore" }).tap();
	const color = page.getByRole("button", { name: "Blu navy" }).last();
	const readName = () =>
		color.evaluate((cell) => getComputedStyle(cell, "::after").content);
	await expect.poll(readName).toBe('"Blu navy"');
	await page.locator(".photos .failed").first().waitFor();

	// The route goes first: pictures requested again on the return of the network would otherwise
	// be aborted as before. Switching offline and back makes the browser announce that it is
	// online.
	await page.unroute(pictures);
	await page.context().setOffline(true);
	await page.context().setOffline(false);
	await page.locator(".photos .loaded").first().waitFor();
	await expect.poll(readName).toBe("none");
});
