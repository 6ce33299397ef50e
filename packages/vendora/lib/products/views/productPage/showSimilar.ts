import { getClass } from "classbin";
import type ProductPage from "../ProductPage";

/** What the customer might like as well, as soon as there is something. */
export function showSimilar(page: ProductPage): void {
	const { similarProducts: collection } = page;
	const SwipeProductsListView = getClass("SwipeProductsListView");
	const isShown = collection.length > 0 && SwipeProductsListView !== undefined;
	page.$(".js-similar-products").toggleClass("hide", !isShown);
	if (!isShown) return;
	const strip = page.getSubView("similarProductsView");
	if (strip) strip.render();
	else
		page.createSubView(
			"similarProductsView",
			SwipeProductsListView,
			{ collection },
			".js-similar-products",
		);
}
