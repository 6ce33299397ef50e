/*
 * Opens links from outside in the app, both while it starts and while it runs, and checks which
 * page, dialog or browser window follows. Most tests share one journey, so the address, title and
 * stored values pass from one to the next; they begin with a new page load to get a known state.
 * `startWith` covers the start, `openLink` the running app, and the `expect` functions compare the
 * hash and the visible view.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Journey, phone, returning } from "./support/Journey";

const SITE = "https://www.calvory.example";
const DRESSES = "categories/101";

let journey: Journey;

/** Gives the app the link in the query while the app still loads, as a phone does. */
beforeAll(async () => {
	journey = await Journey.begin();
	await journey.remember(returning);
	// An init script runs again at each page load, so a single registration serves all starts,
	// each with the link of its own query.
	await journey.page.addInitScript(() => {
		const link = new URLSearchParams(location.search).get("link") ?? "";
		document.addEventListener("DOMContentLoaded", () =>
			window.handleOpenURL?.(link),
		);
		// No window opens. The address goes into the title instead, where the tests can read it.
		window.open = (address) => {
			document.title = String(address);
			return null;
		};
	});
});

afterAll(() => journey.end());

async function startWith(address: string): Promise<void> {
	const { page } = journey;
	// Without the encoding, a link's own "&" or "#" would end the parameter early:
	// "search?text=…&filters=color:blue" would lose its filters.
	const link = encodeURIComponent(address);
	await page.goto(`${journey.address}/?link=${link}`);
	await page.locator("#boot-placeholder").waitFor({ state: "detached" });
}

function openLink(address: string): Promise<void> {
	return journey.page.evaluate((link) => window.handleOpenURL?.(link), address);
}

function getPath(): string {
	// "#cart" gives "cart", and an address without a hash gives an empty string.
	return new URL(journey.page.url()).hash.slice(1);
}

async function expectView(view: string): Promise<void> {
	// Several views of a class can be in the document at once, so the last visible one counts.
	await journey.page.locator(`.${view}:visible`).last().waitFor();
}

async function expectPage(path: string, view: string): Promise<void> {
	await expect.poll(getPath).toBe(path);
	await expectView(view);
}

// Each row has the link, the path expected in the hash once the app runs, and the class of the
// view. Together they fix the rules of translation: "/CART?utm_source=news" loses its capitals and
// its tracking parameter and becomes "cart", while parts such as "saldi" behind a category turn
// into filters.
test.each([
	["calvory://cart", "cart", "cart-page"],
	[
		"calvory://products/6221303000041",
		"products/6221303000041",
		"product-page",
	],
	[`${SITE}/`, "home", "home-page"],
	[`${SITE}/CART?utm_source=news`, "cart", "cart-page"],
	[`${SITE}/wishlist`, "wishlist", "wishlist-page"],
	[`${SITE}/store-locator/#map`, "store-locator", "store-locator-page"],
	["http://it.calvory.example/negozi", "store-locator", "store-locator-page"],
	[`${SITE}/store/1001`, "store/1001", "store-locator-page"],
	[`${SITE}/saldi`, "pages/navigation-sales/saldi", "banners-page"],
	[`${SITE}/promozioni`, "pages/promotion", "banners-page"],
	[`${SITE}/info/customer-care/`, "pages/info/customer-care", "banners-page"],
	[`${SITE}/donna/abiti-curvy`, DRESSES, "products-page"],
	[
		`${SITE}/special-price/donna/abiti/saldi`,
		`${DRESSES}?filters=specialPrice:true:inSales:true`,
		"products-page",
	],
	[
		`${SITE}/donna/abiti/cerimonia`,
		`${DRESSES}?filters=occasionFilter:Cerimonia`,
		"products-page",
	],
	[
		`${SITE}/p-6221303000041-abito-blu/`,
		"products/6221303000041",
		"product-page",
	],
	[
		`${SITE}/search?text=abito+%26+blu&filters=color:blue`,
		"search/abito%20%26%20blu?filters=color:blue",
		"products-page",
	],
])("%s opens %s, at the start and later", async (address, path, view) => {
	await startWith(address);
	// When a link starts the app, its page opens above a tab, and the location has the path of the
	// tab.
	await expectView(view);
	// Going home in between changes the path and the view, so the page that is found afterwards
	// comes from the second opening and not from the start.
	await openLink("calvory://home");
	await expectPage("home", "home-page");
	await openLink(address);
	await expectPage(path, view);
	expect(journey.complaints).toEqual([]);
});

test.each(["/login", "/register", "/passwordreset", "/my-account/orders"])(
	"%s opens the sign-in, at the start and later",
	async (path) => {
		const dialog = journey.page.locator(".sign-in");
		await startWith(SITE + path);
		await dialog.waitFor();
		// The new start removes the first dialog. Otherwise the second wait could be met by the
		// one that was still open.
		await startWith(SITE);
		await openLink(SITE + path);
		await dialog.waitFor();
	},
);

// Similar addresses part ways here: "/login" belongs to the app but "/login/pw/change" doesn't,
// and "/cart" on the jobs host isn't the cart of the shop.
test.each([
	`${SITE}/login/pw/change?token=aB1`,
	`${SITE}/lavora-con-noi`,
	`${SITE}/Press/2027?utm_source=news`,
	"https://es.calvory.example/login/pw/change?token=aB1",
	"https://es.calvory.example/Press",
	"https://jobs.calvory.example/cart",
	"https://blog.example/A?b=C",
])("%s opens in a browser, with a tab behind it", async (address) => {
	const getOpened = () => journey.page.title();
	await startWith(address);
	await expect.poll(getOpened).toBe(address);
	await expectPage("home", "home-page");
	await openLink("calvory://cart");
	await expectPage("cart", "cart-page");
	// The title still holds the same address from the start, so without this the next poll would
	// pass before the link is handled.
	await journey.page.evaluate(() => {
		document.title = "";
	});
	await openLink(address);
	await expect.poll(getOpened).toBe(address);
	// The tab in use stays: a link for the browser mustn't send the customer back to the home
	// page.
	await expectPage("cart", "cart-page");
});

test("a link to a page that this version doesn't know opens the app as usual", async () => {
	// The delayed answer makes sure that the unknown link arrives while the app is still starting.
	journey.shop.mishaps.add({ path: "/anonymous_token", delayMs: 1000 });
	await startWith("calvory://nowhere/at/all");
	await expectPage("home", "home-page");
});

test("a link that comes during the first-run screens opens behind them", async () => {
	// The shared journey already has a country, so it would skip these screens. This one is ended
	// in `finally`, because `afterAll` knows just the shared one.
	const first = await Journey.begin({ ...phone, locale: "it-IT" });
	try {
		const { page } = first;
		await first.open();
		await page.getByRole("heading", { name: "Benvenuta!" }).waitFor();
		await page.evaluate(() => window.handleOpenURL?.("calvory://wishlist"));
		await page.locator("form button").tap();
		const onwards = page.locator(
			".slide:not([inert]) .button-ok, .js-pagination:enabled",
		);
		await onwards.tap();
		for (const title of ["Geoloc", "Catalogo", "Fidelity", "Notifiche"]) {
			await page.locator(".slide:focus", { hasText: title }).waitFor();
			await onwards.tap();
		}
		// The wishlist's tip mustn't cover the sign-in.
		await page.locator(".wishlist-page").waitFor();
		await page.getByRole("button", { name: "Continua senza" }).tap();
		await page.getByRole("tab", { name: "Wishlist", selected: true }).waitFor();
	} finally {
		await first.end();
	}
});

test("a link of the page in the lookbook can't take the place of the app", async () => {
	const { page } = journey;
	// A link with the target "_top" asks the browser to replace the whole window, not just the
	// frame. If that succeeded, the cart tab tapped below would be gone.
	const body = '<a target="_top" href="/empty.gif">To the web site</a>';
	await page.route("**/lookbook/**", (route) =>
		route.fulfill({ contentType: "text/html", body }),
	);
	await journey.open("pages/lookbook", returning);
	const link = page.frameLocator("iframe").getByText("To the web site");
	await link.tap();
	await page.getByRole("tab", { name: "Carrello" }).tap();
	await page.getByText("Il tuo carrello è vuoto").waitFor();
});
