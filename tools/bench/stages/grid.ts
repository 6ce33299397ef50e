/*
 * Prepares a page on which either of two grids can show 300 products and be scrolled from outside.
 * Loading it adds an empty stage and puts two functions on the window. showGrid sets up the
 * configuration, services and context, searches for products and hands them to the chosen grid.
 * glide scrolls the stage's first child, so it has an effect only once a grid is there.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { fillConfiguration } from "../../../app/configuration";
import CountrySettings from "../../../packages/vendora/lib/core/country/CountrySettings";
import { setCurvy } from "../../../packages/vendora/lib/core/device/curvy";
import SearchProduct from "../../../packages/vendora/lib/search/SearchProduct";
import SearchProducts from "../../../packages/vendora/lib/search/SearchProducts";
import WishlistController from "../../../packages/vendora/lib/wishlist/WishlistController";
import { startServices } from "../../../tests/support/services";
import { showOurs } from "../grid/ours";
import { showTheirs } from "../grid/theirs";

const COUNT = 300;
const FIRST_CODE = 6_000_000_000_000;
/** The app's own blank picture. */
const EMPTY =
	"data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7";
const shows = { ours: showOurs, theirs: showTheirs };

const stage = document.createElement("div");
stage.className = "stage";
stage.style.cssText = "position: absolute; inset: 0";
document.body.append(stage);

/**
 * Shows the shop's products, with the prices of the sales. There are fewer products than
 * cards, so the first products come again.
 */
async function showGrid(name: keyof typeof shows): Promise<void> {
	fillConfiguration();
	await startServices();
	Object.assign(context, { collections: {} });
	WishlistController.initializeWishlist();
	context.uikit = { ImageView: { empty: EMPTY } };
	const params = { countryCode: "it" };
	context.countrySettings = new CountrySettings({ sales: "sales" }, { params });
	const found = await search();
	setCurvy(true);
	// The same search runs again with curvy switched on, and its products join behind the first
	// ones.
	found.push(...(await search()));
	const products = new SearchProducts(
		Array.from({ length: COUNT }, (_, index) => {
			// With 120 products found, card 120 takes record 0 again. With none, the index modulo
			// 0 is NaN, and an empty record is used.
			const record = found[index % found.length] ?? {};
			// Replaces the record's own code, so that a repeated product still differs from its
			// first card.
			const code = String(FIRST_CODE + index);
			return new SearchProduct({ ...record, code }, { parse: true });
		}),
	);
	await shows[name](stage, products);
}

function search(): Promise<object[]> {
	// Resolves with the plain records of the response, not with models, as showGrid copies them
	// with new codes.
	return new Promise((resolve, error) =>
		new SearchProducts().fetch({
			data: { pageSize: COUNT },
			success: (_list, { products }: { products: object[] }) =>
				resolve(products),
			error,
		}),
	);
}

/** Scrolls some rows down and up again, by a row in each frame: no finger can scroll faster. */
async function glide(rows: number, rowHeight: number): Promise<void> {
	const scroller = stage.firstElementChild;
	for (let step = 1; step <= 2 * rows; step++) {
		// For 3 rows the steps go to rows 1, 2, 3, 2, 1, 0, which ends at the top.
		const row = step > rows ? 2 * rows - step : step;
		scroller?.scrollTo(0, row * rowHeight);
		await new Promise<void>((next) =>
			requestAnimationFrame(() => setTimeout(next)),
		);
	}
}

Object.assign(window, { showGrid, glide });
