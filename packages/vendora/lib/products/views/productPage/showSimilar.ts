import type ProductPage from "../ProductPage";
import SwipeProductsListView from "../SwipeProductsListView";

/** Shows the similar products as soon as there are any. */
export function showSimilar(page: ProductPage): void {
	const { similarProducts: collection } = page;
	const isShown = collection.length > 0;
	page.parts.show("similar-products", isShown);
	if (!isShown) return;
	if (page.getSubView("similarProductsView")) return;
	// The first card lines up with the title above; the strip reaches to the edge of the screen.
	const margin = page.$(".js-similar-products > .heading").css("padding-left");
	page.createSubView(
		"similarProductsView",
		SwipeProductsListView,
		{ collection, headerSize: Number.parseFloat(margin) },
		".js-similar-products",
	);
}
