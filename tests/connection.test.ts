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
	"a shop that %s can be tried again, and opens the page that was asked for",
	async (_case, mishap) => {
		const { page, shop } = journey;
		shop.mishaps.add({ path: "/anonymous_token", times: 99, ...mishap });
		await journey.open("cart", returning);
		await page.getByText("problema di connessione").waitFor();
		shop.mishaps.clear();
		await page.getByRole("button", { name: "Riprova" }).tap();
		await page.getByRole("tab", { name: "Carrello", selected: true }).waitFor();
	},
);

test("an app that is too old can only be renewed", async () => {
	const { page, shop } = journey;
	shop.mishaps.add({ path: "/anonymous_token", times: 99, status: 426 });
	await journey.open("", returning);
	await page.getByRole("button", { name: "Aggiorna ora" }).waitFor();
	await page.keyboard.press("Escape");
	await page.getByRole("button", { name: "Aggiorna ora" }).waitFor();
});

test("who waits for the shop sees that the app is at work, and then the page asked for last", async () => {
	const { page, shop } = journey;
	shop.mishaps.add({ path: "/anonymous_token", delayMs: 3000 });
	await journey.open("menu", returning);
	const wait = page.getByRole("progressbar");
	await wait.waitFor();
	await page.evaluate(() => {
		location.hash = "cart";
	});
	await wait.waitFor({ state: "hidden" });
	const tab = page.getByRole("tab", { selected: true });
	expect(await tab.textContent()).toBe("Carrello");
});

test("a language that the shop no longer speaks gives way before anybody sees it", async () => {
	const { page } = journey;
	let starts = 0;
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

test("pictures that didn't come are there when the line is back, and colours have names until then", async () => {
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

	await page.unroute(pictures);
	await page.context().setOffline(true);
	await page.context().setOffline(false);
	await page.locator(".photos .loaded").first().waitFor();
	await expect.poll(readName).toBe("none");
});
