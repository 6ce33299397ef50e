import type ProductPage from "../ProductPage";
import SwipeProductsListView from "../SwipeProductsListView";

/** What the customer might like as well, as soon as there is something. */
export function showSimilar(page: ProductPage): void {
	const { similarProducts: collection } = page;
	const isShown = collection.length > 0;
	page.$(".js-similar-products").toggleClass("hide", !isShown);
	if (!isShown) return;
	if (page.getSubView("similarProductsView")) return;
	// The strip begins where the text above it does, and goes on to the edge.
	const margin = page.$(".js-similar-products > .heading").css("padding-left");
	page.createSubView(
		"similarProductsView",
		SwipeProductsListView,
		{ collection, headerSize: Number.parseFloat(margin) },
		".js-similar-products",
	);
}
