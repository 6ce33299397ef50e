/*
 * Times the flinging of a long cart, which a guest fills by requests to the shop before the app
 * opens. The app gets that cart's code from a record in the phone's storage.
 */
import { products } from "../../../sandbox/catalogue/products";
import type { Sandbox } from "../../../sandbox/sandbox";
import { Visitor } from "../../../tests/support/Visitor";
import { Stage } from "../Stage";

const LINES = 60;

/** Measures quick scrolling through a cart of 60 lines. */
export default async function measureCart(): Promise<void> {
	const stage = await Stage.openApp("cart", fillCart);
	const { page } = stage;
	await page.locator(".product-name").first().waitFor();
	await stage.measure(`cart of ${LINES} lines, flung`, () =>
		stage.fling(".cart-entries-list"),
	);
	await stage.close();
}

async function fillCart(shop: Sandbox): Promise<Record<string, string>> {
	const guest = new Visitor(shop);
	const { body: cart } = await guest.ask("POST /carts", {});
	let count = 0;
	for (const { sizes } of products) {
		if (count === LINES) break;
		const line = { code: sizes[0]?.sku, quantity: 1 };
		const { status } = await guest.ask(
			`POST /carts/${cart.guid}/entries`,
			line,
		);
		// A refused entry doesn't count, so further products are tried until 60 are in or the
		// catalogue ends.
		if (status < 400) count++;
	}
	return { "cart:code": `s|${cart.guid}` };
}
