/*
 * Damages one part of the app's loading at a time and checks what the customer can still do.
 * Playwright routes and init scripts do the damage, so they are installed before the page is
 * opened. Where a test taps "Riprova", it removes the route first, so that the second attempt can
 * succeed. A fresh journey for each test keeps the routes of one out of the next.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

test.each(["texts-it.js", "app.js"])(
	"without %s the customer reads that the start failed, and can try again",
	async (file) => {
		const { page } = journey;
		await journey.remember(returning);
		await page.route(`**/${file}`, (route) => route.abort());
		await page.goto(journey.address);
		const retry = page.getByRole("button", { name: "Riprova" });
		await retry.waitFor();
		// The complaints are joined because `toContain` on an array looks for an equal element,
		// while the file name is just a part of a message.
		expect(journey.complaints.join()).toContain(file);
		await page.unroute(`**/${file}`);
		await retry.tap();
		await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
	},
);

test("a customer whose start hangs can try again, and the developers get a report", async () => {
	const { page } = journey;
	await journey.remember(returning);
	await page.addInitScript(() => {
		window.plugins = {
			crashReporter: {
				logNonFatal: (report) => {
					// The stub runs in the page and can't reach the test's variables, so it leaves
					// the report in the title, which the test polls.
					document.title = report;
				},
			},
		};
	});
	// A handler that neither aborts, fulfils nor continues leaves the request pending, so the
	// start hangs instead of failing.
	await page.route("**/texts-it.js", () => {});
	await page.goto(journey.address);
	await page.getByRole("button", { name: "Riprova" }).waitFor();
	await expect.poll(() => page.title()).toContain("INSTALL LIBRARIES");
});

test("plugins that fail or never answer don't stop the start", async () => {
	const { page } = journey;
	await page.addInitScript(() => {
		const fail = () => {
			throw new Error("Not today");
		};
		// Covers two kinds of broken plugin: `fail` throws at once, while the empty functions
		// return without ever calling a callback.
		window.plugins = {
			KPLNNativeUtilities: { initialize() {}, saveData: fail } as never,
			appInformation: { get() {} },
			accessibility: { usePreferredTextZoom: fail },
			secureStore: { get() {}, set() {}, remove() {} },
		};
	});
	await journey.open("", returning);
	await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
});

test("the shop opens although the client of the live database can't be loaded", async () => {
	const { page } = journey;
	const errors: Error[] = [];
	page.on("pageerror", (error) => errors.push(error));
	// Listening starts before the app opens, since the request could otherwise fail unnoticed.
	// Awaiting it later makes sure that the cart is tried after the failure.
	const failure = page.waitForEvent("requestfailed");
	await page.route("**/FirebaseClient.js", (route) => route.abort());
	await journey.open("", returning);
	await failure;
	await page.getByRole("tab", { name: "Carrello" }).tap();
	await page.getByText("Il tuo carrello è vuoto").waitFor();
	expect(errors).toEqual([]);
});

test("a customer can try again when the pages can't be loaded", async () => {
	const { page } = journey;
	await page.route("**/views.js", (route) => route.abort());
	await journey.open("", returning);
	await page.getByRole("tab", { name: "Carrello" }).tap();
	const retry = page.getByRole("button", { name: "Riprova" });
	await retry.waitFor();
	await page.unroute("**/views.js");
	await retry.tap();
	await retry.waitFor({ state: "detached" });
});

test("a link to a page that can't be loaded opens it at the next try", async () => {
	const { page } = journey;
	await page.route("**/views.js", (route) => route.abort());
	await journey.open("store-locator", returning);
	const retry = page.getByRole("button", { name: "Riprova" });
	await retry.waitFor();
	await page.unroute("**/views.js");
	await retry.tap();
	await page.locator(".store-locator-page").waitFor();
});
