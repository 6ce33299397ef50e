/*
 * Sends push messages to the app through an address of the sandbox, and checks which page they
 * lead to. The tests with an open app first wait until the shop has recorded the calls that switch
 * the services on, then send a message, press its buttons and read the path from the page's hash.
 * The last cases turn this order round: the message comes first, and the app starts afterwards.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
});

afterEach(() => journey.end());

/**
 * Resolves to the number that the sandbox gives as reached: the tests expect 1 while the app is
 * open, and 0 before it has started.
 */
async function send(name: string, changes: object = {}): Promise<number> {
	const answer = await fetch(
		`${journey.shop.address}/_sandbox/messages/${name}`,
		{ method: "POST", body: JSON.stringify(changes) },
	);
	return (await answer.json()).reached;
}

function readPath(): string {
	// Takes off the number sign, so "#categories/102" gives "categories/102". Without a hash the
	// result is empty.
	return new URL(journey.page.url()).hash.slice(1);
}

/** Opens the app, and waits until it has switched the services on. */
async function openShop(): Promise<void> {
	await journey.open("", returning);
	const isOn = (path: string) =>
		journey.shop.calls.some((call) => call.path === `/plugins/${path}`);
	await expect.poll(() => isOn("oneSignal/disablePush")).toBe(true);
	await expect.poll(() => isOn("marketingCloud/enablePush")).toBe(true);
}

test("the buttons of a message open its pages or close it", async () => {
	await openShop();
	const { page } = journey;
	const press = (name: string) =>
		page.locator("dialog").getByRole("button", { name }).click();
	expect(await send("buttons")).toBe(1);
	await press("Apri la wishlist");
	await expect.poll(readPath).toBe("wishlist");
	await send("route");
	await press("Chiudi");
	// Read at once, without polling, since closing the message must leave the path of the step
	// before.
	expect(readPath()).toBe("wishlist");
	await send("marketing");
	await press("Apri");
	await expect.poll(readPath).toBe("pages/promotion");
	// No button is pressed here: the message itself must lead to the address in its changes.
	await send("direct", { data: { url: "categories/102" } });
	await expect.poll(readPath).toBe("categories/102");
});

test("a message that leads to a tab shows its first page, not what was left open there", async () => {
	await openShop();
	const { page } = journey;
	const product = page.locator(".product-page");
	await page.getByRole("tab", { name: "Carrello" }).tap();
	// The product opens while the cart's tab is selected, so it is what was left open there.
	await page.evaluate(() => {
		location.hash = "products/6221303000041";
	});
	await product.waitFor();
	await page.getByRole("tab", { name: "Home" }).tap();
	await send("buttons");
	await page.getByRole("button", { name: "Vai al carrello" }).click();
	await page.getByText("Il tuo carrello è vuoto").waitFor();
	// Counting doesn't wait, so it comes after the text of the empty cart has appeared.
	expect(await product.count()).toBe(0);
});

test("a page that a message opens closes the dialog in front", async () => {
	await openShop();
	const { page } = journey;
	await page.evaluate(() => {
		location.hash = "login";
	});
	// Must have appeared before the message is sent, or the wait for its removal at the end could
	// succeed without a dialog.
	const dialog = page.locator(".sign-in-modal, .ui-navigation-modal");
	await dialog.first().waitFor();
	await send("buttons");
	await page.getByRole("button", { name: "Vai al carrello" }).click();
	await expect.poll(readPath).toBe("cart");
	await dialog.first().waitFor({ state: "detached" });
});

test.each([
	["route", {}, "categories/102"],
	["buttons", { button: "cart" }, "cart"],
])(
	'the message "%s", opened outside the app, decides its first page',
	async (name, how, path) => {
		// Sent before the app is opened, so the path must still be known when it starts.
		expect(await send(name, { isOpened: true, ...how })).toBe(0);
		await journey.open("", returning);
		await expect.poll(readPath).toBe(path);
	},
);
