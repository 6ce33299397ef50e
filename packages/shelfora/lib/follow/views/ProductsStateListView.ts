/*
 * Gives every row the same fixed height, read from the row class so that list and row can't
 * differ, and creates rows through classbin by name, passing on the options that the list hands
 * over unchanged.
 */
import { create } from "classbin";
import { type ListRowOptions, ListView, type ListViewOptions } from "paneworks";
import ProductsStateListItemView from "./ProductsStateListItemView";

/** The list of requested products with the same outcome. */
export default class ProductsStateListView extends ListView<ProductsStateListItemView> {
	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "ui-list-item products-state-list-item ruled",
			itemHeight: ProductsStateListItemView.PRODUCTS_STATE_LIST_ITEM_HEIGHT,
		};
	}

	override addClass(): string {
		return "products-state-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<ProductsStateListItemView>,
	): ProductsStateListItemView {
		return create("ProductsStateListItemView", options);
	}
}
