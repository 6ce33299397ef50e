/*
 * Opens the app with 500 wishlist records already stored, goes from the list of categories into
 * the first one, and measures a fling through its products. The records are built from the
 * sandbox's catalogue, in the form of keys and texts.
 */
import { products } from "../../../sandbox/catalogue/products";
import { itemRecordOf } from "../../../sandbox/wishlists/itemRecord";
import { Stage } from "../Stage";

const COUNT = 500;
const DRESSES = "101";

/** Measures quick scrolling through a wishlist of 500 dresses. */
export default async function measureWishlist(): Promise<void> {
	const stage = await Stage.openApp("wishlist", async () => saveDresses());
	const { page } = stage;
	await page.locator(".tooltip-button-close").tap();
	await page.locator(".js-category-mode").first().tap();
	await page.locator(".js-product-mode").first().waitFor();
	const list = ".wishlist-page:not(.deactivate) .wishlist-list";
	await stage.measure(`wishlist of ${COUNT}, flung`, () => stage.fling(list));
	await stage.close();
}

/** Gives the records as the device stores them. */
function saveDresses(): Record<string, string> {
	// Each size counts as an entry of its own, so a product with three sizes gives three.
	const skus = products.flatMap(({ sizes }) => sizes.map(({ sku }) => sku));
	const saved = skus.slice(0, COUNT).map((sku) => {
		const record = itemRecordOf({ sku }, "it", new Date());
		// All records share one category, so that a single list holds them all.
		return { ...record, categories: [DRESSES] };
	});
	const records = saved.map((record) => [
		`LocalWishlist-${record._code}`,
		JSON.stringify(record),
	]);
	// Codes A and B give the index "A,B", and their records are under LocalWishlist-A and
	// LocalWishlist-B.
	const ids = saved.map(({ _code }) => _code).join();
	return { LocalWishlist: ids, ...Object.fromEntries(records) };
}
