/*
 * Crawls the editors' pages as the app would and checks what they point to. Starting from the
 * entrances, the main test follows links from page to page in each language, collects broken ones,
 * component types and files, and compares the results only at the end, so a failure lists the
 * problems together. The smaller tests cover the form of a path, the editors' preview and the
 * lookbook. They share one sandbox, since none of them changes its content.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { categories } from "../catalogue/categories";
import { languages } from "../catalogue/languages";
import { findProduct } from "../catalogue/products";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
});

afterAll(() => sandbox.stop());

interface Component {
	type: string;
	text?: string;
	imageUrl?: string;
}

/**
 * Asks for a page as an anonymous visitor. The extra headers come last, so a test can add to the
 * standard ones or replace them.
 */
async function ask(path: string, lang = "en", headers = {}) {
	const { gateway, address, settings } = sandbox;
	const { access_token } = gateway.tokens.issue("anonymous");
	const query = new URLSearchParams({ lang, path, access_token });
	const answer = await fetch(
		`${address}${gateway.path}/brands/QZ/countries/IT/pages?${query}`,
		{
			headers: {
				client_id: settings.clientId,
				client_secret: settings.clientSecret,
				...headers,
			},
		},
	);
	return { status: answer.status, body: await answer.json() };
}

/** The pages that the app opens by itself. These link to all others. */
const entrances = [
	"home home-instore home-curvy home-sales home-instore-curvy",
	"home-instore-sales home-curvy-sales home-instore-curvy-sales",
	"fidelity giftcard-buy orders-return-help outofstore-scan promotion",
	"fidelity-card/faq-fidelity-card fidelity-card/regolamento",
	"info/site-info/informativa-fidelity legal/informativa-fidelity/",
	"legal/privacy legal/terms-conditions info/customer-care",
	"info/faq-giftcard info/order-info/returns-refunds",
	"info/site-info/about-us info/site-info/company info/site-info/privacy",
	"info/site-info/sobre-nosotros info/site-info/empresa",
	"info/site-info/privacidad info/site-info/terms-conditions",
	"navigation-sales/saldi navigation-curvy-sales/saldi",
].flatMap((paths) => paths.split(" "));

/**
 * The complete set of component types that the pages should use. A type that no page uses fails
 * the test, and so does a used one that is missing here.
 */
const types = [
	"banner banner-welcome banner-text banner-store video banner-giftcard",
	"banner-fidelity banner-curvy navigation-item banner-categories",
	"banner-accordion banner-newsletter lookbook banner-promo",
	"banner-promo-index banner-promo-description",
	"banner-product-vertical-list banner-product-horizontal-list",
	"fidelity-info-box fidelity-cta fidelity-image-view fidelity-text",
	"fidelity-thresholds fidelity-card fidelity-points-recap",
].flatMap((names) => names.split(" "));

/**
 * Targets inside the app. The first four stand alone, while the others need something after the
 * slash: "pages/promotion" matches and "pages/" doesn't.
 */
const ROUTES =
	/^(home|scan|fidelitycard|store-locator|(?:categories|products|pages)\/.+)$/;
const WEB_PATHS =
	/^\/(my-account(\/orders|\/profile)?|carta-regalo\/verifica-saldo)$/;

test.each(languages)(
	"in %s, all links and files of the pages work, and every type of component is used",
	async (language) => {
		const seen = new Set<string>();
		const lost: string[] = [];
		const found = new Set<string>();
		const files = new Set<string>();
		const open = [...entrances];

		// Takes paths from the end of the list until it is empty, while the loop itself adds the
		// links it finds.
		for (let path = open.pop(); path !== undefined; path = open.pop()) {
			// Pages link to one another, so without this check the crawl would never end.
			if (seen.has(path)) continue;
			seen.add(path);
			const { status, body } = await ask(path, language);
			if (status !== 200 || !body.title) {
				lost.push(path);
				continue;
			}
			for (const { type } of body.components as Component[]) found.add(type);
			// Quotes inside a text arrive escaped after stringify. Turning them into apostrophes
			// lets the patterns below stop at the real end of a value, and makes href="x" readable
			// as href='x'.
			const text = JSON.stringify(body).replaceAll('\\"', "'");
			// Matches keys that end in "Url", such as imageUrl, at any depth of the answer.
			for (const [, url = ""] of text.matchAll(/Url":"([^"]*)"/g)) {
				// Web addresses are files to fetch later, and the rest are targets in the app. A
				// page loses its prefix before it joins the list: "pages/promotion" becomes
				// "promotion".
				if (url.startsWith("http")) files.add(url);
				else if (!isThere(url)) lost.push(url);
				else if (url.startsWith("pages/")) open.push(url.slice(6));
			}
			for (const [, film] of text.matchAll(/"videoId":"([^"]*)"/g))
				files.add(`${sandbox.address}/films/${film}.webm`);
			for (const [, link = ""] of text.matchAll(/href='([^']*)'/g)) {
				// Skips four segments and keeps the rest, so path:{/a/b/c/d/legal/privacy} gives
				// "legal/privacy". Other links have to be one of the known web paths.
				const page = /^path:{(?:\/[^/]+){4}\/(.+)}$/.exec(link)?.[1];
				if (page) open.push(page);
				else if (!WEB_PATHS.test(link)) lost.push(link);
			}
		}
		expect(lost).toEqual([]);
		expect([...found].sort()).toEqual(types.sort());

		const missing = await Promise.all(
			[...files].map(async (url) => {
				const { headers } = await fetch(url);
				// A missing header becomes the text "null" and fails like a wrong type does.
				const isThere = /^(image|video)/.test(`${headers.get("content-type")}`);
				return isThere ? [] : url;
			}),
		);
		// Files that were found gave an empty array, which flat() removes, so only the missing
		// addresses remain.
		expect(missing.flat()).toEqual([]);
	},
);

/**
 * Products and categories are looked up by their code, so a well-formed link to an unknown one
 * counts as lost. For pages only the form is checked here, and the crawl then proves that they
 * exist.
 */
function isThere(url: string): boolean {
	const [kind, code = ""] = url.split("/");
	if (kind === "products") return findProduct(code) !== undefined;
	if (kind === "categories")
		return categories.some((category) => category.code === code);
	return ROUTES.test(url);
}

test("a path can begin with a slash, and an unknown one gives an error", async () => {
	const { body } = await ask("legal/privacy");
	expect(await ask("/legal/privacy")).toEqual({ status: 200, body });
	const unknown = await ask("/donna/cappelli", "it");
	expect(unknown.status).toBe(404);
	expect(unknown.body.errors).toMatchObject([
		{ message: "Non troviamo questa pagina" },
	]);
});

test("editors see the next version of the home page", async () => {
	const { body: now } = await ask("home");
	const { body: next } = await ask("home", "en", { staged: "true" });
	expect(next.components[0].text).toBe("The evenings to come");
	// Only the first component differs between the two versions.
	expect(next.components.slice(1)).toEqual(now.components);
});

test("the lookbook's products are in the shop", async () => {
	const answer = await fetch(`${sandbox.address}/looks/es`);
	const looks = (await answer.json()) as { products: { url: string }[] }[];
	const codes = looks.flatMap(({ products }) =>
		products.map(({ url }) => url.replace("calvory://products/", "")),
	);
	// Without this line, an empty lookbook would pass the next check.
	expect(codes.length).toBeGreaterThan(0);
	expect(codes.filter((code) => !findProduct(code))).toEqual([]);
});
