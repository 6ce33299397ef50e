import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, phone, returning } from "./support/Journey";

/** A position near the store in Bergamo. */
const BERGAMO = { latitude: 45.6954, longitude: 9.6661 };
const MILAN = { latitude: 45.4642, longitude: 9.19 };

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin({ ...phone, permissions: ["geolocation"] });
});

afterEach(() => journey.end());

const records = { ...returning, geolocation: "true" };
/**
 * Reads the class "in-store" on the root element, which the app carries during a visit.
 */
const isInStore = () =>
	journey.page.evaluate(() =>
		document.documentElement.classList.contains("in-store"),
	);

test("the nearest store comes first, and a customer finds it on the map and opens its page", async () => {
	const { page } = journey;
	await page.context().setGeolocation(BERGAMO);
	await journey.open("store-locator", records);
	await page.getByText("Bergamo", { exact: true }).first().waitFor();
	await page.getByRole("button", { name: "Mappa" }).click();
	// Counts from zero, so this waits for a third image, by which time the map has begun to fill.
	await page.locator(".browser-map img").nth(2).waitFor();
	await journey.fill(page.getByRole("searchbox"), "bergamo");
	await page.getByText("Via XX Settembre 58").click();
	await page.getByText("035 0555 107").waitFor();
	expect(journey.complaints).toEqual([]);
});

test("nothing covers the map that a phone draws behind the page", async () => {
	const { page } = journey;
	await page.addInitScript(() => {
		const nothing = () => {};
		const map = {
			// A promise that never settles, so what the app does after adding a marker doesn't
			// happen here.
			addMarker: () => new Promise<never>(nothing),
			setClickable: nothing,
			setGestures: nothing,
			setVisible: nothing,
			moveCamera: async () => {},
			remove: nothing,
		};
		window.plugins = { map: { create: async () => map } };
	});
	await journey.open("store-locator", records);
	await page.getByRole("button", { name: "Mappa" }).tap();
	// Runs in the page and lists the elements at one point, from front to back, that would hide a
	// map behind them.
	const listCovers = () =>
		document
			.elementsFromPoint(195, 500)
			.filter((element) => {
				const { backgroundColor, visibility } = getComputedStyle(element);
				// A transparent background is computed as "rgba(0, 0, 0, 0)" and is left out by
				// its end. White, "rgb(255, 255, 255)", counts as a cover.
				return visibility === "visible" && !/, 0\)$/.test(backgroundColor);
			})
			.map(({ tagName, className }) => `${tagName}.${className}`);
	await expect.poll(() => page.evaluate(listCovers)).toEqual([]);
});

test("a visit begins with the store's code, survives a restart, and another store is recognised by position", async () => {
	const { page } = journey;
	await page.context().setGeolocation(MILAN);
	await journey.open("storepicking/login?storeId=1001", records);
	await expect.poll(isInStore).toBe(true);
	await page.getByText("Scan", { exact: true }).waitFor();
	// The new query makes the browser load the page again, while a change of the hash alone
	// wouldn't restart the app.
	await page.goto(`${journey.address}/?again#home`);
	await expect.poll(isInStore).toBe(true);

	// Forgets the visit to the first store but keeps the other records, so that the position alone
	// can tell where the customer is.
	await page.evaluate(() => {
		for (const key of Object.keys(localStorage))
			if (key.startsWith("locator:")) localStorage.removeItem(key);
	});
	await page.context().setGeolocation(BERGAMO);
	await page.goto(`${journey.address}/?later#home`);
	await expect.poll(isInStore).toBe(true);
	const storeId = await page.evaluate(() =>
		localStorage.getItem("locator:storeId"),
	);
	// The stored value has something in front of the store's number, so its end is compared. It
	// must be the store in Bergamo, not 1001 from the link.
	expect(storeId).toMatch(/1007$/);
});
