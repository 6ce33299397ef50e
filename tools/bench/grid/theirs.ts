/*
 * Gives the library's list the measurements of the app's grid, so that both have equally many
 * cards in a row and the same row height.
 */
import type SearchProducts from "../../../packages/vendora/lib/search/SearchProducts";
import { measureGrid } from "../../../packages/vendora/lib/search/views/gridGeometry";
import { showVirtualList } from "../virtualList";
import { createCard } from "./card";

/** Shows the same cards in a list made with a library. */
export function showTheirs(stage: HTMLElement, products: SearchProducts): void {
	const { itemsPerRow, itemHeight } = measureGrid();
	showVirtualList(stage, {
		count: products.length,
		lanes: itemsPerRow,
		// All rows are equally high, so the index doesn't matter.
		heightOf: () => itemHeight,
		create: (index) => createCard(products.at(index)),
	});
}
