/*
 * Renders the app's own grid of products into the stage, and imports the grid's module only once
 * loadViews has finished.
 */
import { loadViews } from "vendora";
import type SearchProducts from "../../../packages/vendora/lib/search/SearchProducts";

/** Shows the products in the app's own grid. */
export async function showOurs(
	stage: HTMLElement,
	collection: SearchProducts,
): Promise<void> {
	await loadViews();
	const { default: ProductsListView } = await import(
		"../../../packages/vendora/lib/search/views/ProductsListView"
	);
	stage.append(new ProductsListView({ collection }).render().el);
}
