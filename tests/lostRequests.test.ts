import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

/** The paths that the customer opens in turn, each with a text that the shop must have sent. */
const pages = {
	home: "Saldi fino al 50%",
	wishlist: "Cappotti",
	"store-locator": "Milano Duomo",
	cart: "Buono Sconto applicabile",
	fidelitycard: "Punti accumulati",
	"my-account/orders": "Ordine n. 10480952",
	menu: "Giulia",
};
/** Counts how often the customer has closed the tip about the wishlist. It would cover "Riprova". */
const WISHLIST_TIP = "tooltip:wishlist-out-of-store:counter-view";
/** After this time the customer tries again. */
const TIMEOUT_MS = 1500;
const TRIES = 6;

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.open("login", { ...returning, [WISHLIST_TIP]: "n|5" });
	await journey.signIn();
	await journey.page.goto("about:blank");
});

afterEach(() => journey.end());

test("a customer gets to see every page when each request is lost twice", async () => {
	loseTwice();
	await journey.open();
	for (const [path, text] of Object.entries(pages))
		expect(await findText(path, text), path).toBe(true);
});

/** Loses what is asked for the first two times: the app sends some requests again at once. */
function loseTwice(): void {
	const { shop } = journey;
	const ask = shop.ask.bind(shop);
	const lost = new Set<string>();
	shop.ask = (service, call) => {
		const { path } = call;
		if (!lost.has(path)) shop.mishaps.add({ path, times: 2, drop: true });
		lost.add(path);
		return ask(service, call);
	};
}

/** Opens a page. If the text doesn't come by itself, the customer taps "Riprova" or comes back. */
async function findText(path: string, text: string): Promise<boolean> {
	const { page } = journey;
	const visit = (hash: string) =>
		page.evaluate((to) => {
			location.hash = to;
		}, hash);
	const found = page.getByText(text).filter({ visible: true }).first();
	const retry = page.getByRole("button", { name: "Riprova" }).last();
	await visit(path);
	for (let tries = 0; tries < TRIES; tries++) {
		await found.waitFor({ timeout: TIMEOUT_MS }).catch(() => {});
		if (await found.isVisible()) return true;
		if (await retry.isVisible())
			await retry.tap({ timeout: TIMEOUT_MS }).catch(() => {});
		else {
			await visit("scan");
			await visit(path);
		}
	}
	return false;
}
