import { requireClass } from "classbin";
import ProductCopy from "../../ProductCopy";
import ProductsController from "../../ProductsController";
import type ProductPage from "../ProductPage";

type Busy =
	"cartButtonClicked" | "wishlistButtonClicked" | "pickingButtonClicked";

/** The cart tells the customer whether it worked. */
export function addToCart(page: ProductPage): void {
	const { selectedSKU: sku } = page;
	const model = new ProductCopy(page.model);
	const analyticsEventName = "product_add_to_cart" as const;
	const options = { sku, model, loadingScreen: false, analyticsEventName };
	request(page, "cartButtonClicked", "cart-button", (done) =>
		ProductsController.addProductToCart(options, done),
	);
}

/** A product can be saved without a size. */
export function addToWishlist(page: ProductPage): void {
	const model = new ProductCopy(page.model);
	const sku = page.selectedSKU ?? model.get("code");
	const b2c = page.model.isB2C();
	const analyticsEventName = "product_add_to_wishlist" as const;
	const options = { sku, model, analyticsEventName, b2c };
	request(page, "wishlistButtonClicked", "wishlist-button", (done) =>
		requireClass("WishlistController").addProduct(options, done),
	);
}

/** Asks the staff of the store to bring the size. */
export function addToPicklist(page: ProductPage): void {
	const { selectedSKU: sku, model } = page;
	if (!sku) return;
	const analyticsEventName = "product_picking" as const;
	const options = { sku, model, analyticsEventName };
	request(page, "pickingButtonClicked", "picklist-button", (done) =>
		requireClass("StorePickingController").addProduct(options, done),
	);
}

/** Each button sends one request at a time, and shows that it is under way. */
function request(
	page: ProductPage,
	busy: Busy,
	button: string,
	start: (done: () => void) => void,
): void {
	if (page[busy]) return;
	page[busy] = true;
	page.parts.mark(button, "loading", true);
	start(() => {
		page[busy] = false;
		page.parts.mark(button, "loading", false);
	});
}
