/*
 * Leads customers without remembered settings through the country choice and the introduction.
 * There is no `beforeEach`, because the tests begin their own journeys with the locale of the
 * phone they need. The last group damages local storage before the app's scripts run, and expects
 * the same way into the shop.
 */
import { afterEach, expect, test } from "vitest";
import { Journey, phone } from "./support/Journey";

let journey: Journey;

afterEach(() => journey.end());

test.each([
	{
		locale: "it-IT",
		welcome: "Benvenuta!",
		slides: ["Geolocalizzazione", "Catalogo App", "Fidelity Card", "Notifiche"],
		guest: "Continua senza registrarti",
		cart: "Carrello",
	},
	{
		locale: "es-ES",
		welcome: "¡Bienvenida!",
		slides: ["Geolocalización", "Catálogo de la App", "Notificaciones"],
		guest: "Continuar sin registrarte",
		cart: "Cesta",
	},
	{
		locale: "de-DE",
		welcome: "Welcome!",
		slides: ["Geolocation", "App Catalogue", "Notifications"],
		guest: "Continue without registering",
		cart: "Shopping cart",
	},
])(
	"a new customer with a phone in $locale goes through the first screens once, and then into the shop",
	async ({ locale, welcome, slides, guest, cart }) => {
		journey = await Journey.begin({ ...phone, locale });
		const { page } = journey;
		await journey.open();
		await page.getByRole("heading", { name: welcome }).waitFor();
		await page.locator("form button").tap();

		// The locator is evaluated anew at each tap, so it follows the slides: it matches the
		// button of a slide that isn't inert, or the enabled pagination.
		const onwards = page.locator(
			".slide:not([inert]) .button-ok, .js-pagination:enabled",
		);
		// This tap leaves the welcome slide, which isn't in `slides`. Four titles therefore take
		// five taps in all.
		await onwards.tap();
		for (const title of slides) {
			// Waiting for the focus on the expected slide keeps the next tap from landing on the
			// one before.
			await page.locator(".slide:focus", { hasText: title }).waitFor();
			await onwards.tap();
		}
		await page.getByRole("tab", { name: cart, selected: false }).waitFor();
		await page.getByRole("button", { name: guest }).tap();
		await page.getByRole("tab", { name: cart }).tap();

		await page.reload();
		// `count()` doesn't wait, so the tab must be there first. Otherwise a zero could just mean
		// that nothing has been drawn yet.
		await page.getByRole("tab", { name: cart }).waitFor();
		expect(await page.locator(".onboarding-page").count()).toBe(0);
		expect(journey.complaints).toEqual([]);
	},
);

test("each country brings its language, also after several changes", async () => {
	journey = await Journey.begin({ ...phone, locale: "it-IT" });
	const { page } = journey;
	await journey.open();
	const countries = page.locator("#countryIso");
	// France shows the English greeting, and the last step returns to the country of the phone.
	for (const [country, welcome] of [
		["es", "¡Bienvenida!"],
		["fr", "Welcome!"],
		["it", "Benvenuta!"],
	] as const) {
		await countries.selectOption(country);
		await page.getByRole("heading", { name: welcome }).waitFor();
		// The greeting alone isn't enough: the select element must also keep the choice after the
		// language has changed.
		await expect.poll(() => countries.inputValue()).toBe(country);
	}
});

/** Each function runs in the page before the app starts. */
const broken = {
	"full of rubbish": () => {
		localStorage.setItem("countryCode", "o|{broken");
		// Fills the storage to the last character: whenever a chunk no longer fits, a bit less
		// than half of it is tried, so 1,000,000 becomes 499,999.
		let chunk = "x".repeat(1_000_000);
		while (chunk) {
			try {
				localStorage.setItem(`rubbish${Math.random()}`, chunk);
			} catch {
				// The added 1 ends the loop. At length 1, `slice(1.5)` cuts at 1 and leaves an
				// empty string, whereas `slice(0.5)` would cut at 0 and return the same chunk
				// forever.
				chunk = chunk.slice(chunk.length / 2 + 1);
			}
		}
	},
	forbidden: () => {
		Object.defineProperty(window, "localStorage", {
			configurable: true,
			// Merely reading `window.localStorage` throws here, before any of its methods can be
			// called.
			get: () => {
				throw new DOMException("Denied", "SecurityError");
			},
		});
	},
};

test.each(["full of rubbish", "forbidden"] as const)(
	"a customer whose local storage is %s chooses a country and comes to the shop",
	async (state) => {
		journey = await Journey.begin({ ...phone, locale: "it-IT" });
		const { page } = journey;
		await page.addInitScript(broken[state]);
		await journey.open();
		await page.locator("#countryIso").selectOption("es");
		await page.getByRole("heading", { name: "¡Bienvenida!" }).waitFor();
		await page.locator("form button").tap();
		await page.locator(".slide:focus, .slide-welcome").waitFor();
		await page.locator(".js-pagination:enabled").tap();
		// Another site in the same window could read the name.
		expect(await page.evaluate(() => window.name)).toBe("");
		expect(journey.complaints).toEqual([]);
	},
);
