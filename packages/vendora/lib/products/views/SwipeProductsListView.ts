/*
 * Lays product cards out in a horizontal row and opens the product page of the card that is
 * tapped. The analytics names in the options of the row go both to the cards it creates and to the
 * page it opens, so both get the same source. The state of the row travels along with the tapped
 * product.
 */
import { create, requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type HybrisProduct from "../HybrisProduct";
import type ProductsListItemView from "./ProductsListItemView";
import "./SwipeProductsListView.css";

interface SwipeProductsListViewOptions extends ListViewOptions<HybrisProduct> {
	analyticsScreenName?: string;
	analyticsList?: string;
}

const CARD_PX = 160;
/** For this time after a tap, no other card opens. */
const OPENING_MS = 500;

/** A row of product cards that the customer swipes sideways. */
export default class SwipeProductsListView extends ListView<
	ProductsListItemView,
	SwipeProductsListViewOptions
> {
	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "products-list-item",
			itemWidth: CARD_PX,
			orientation: "horizontal",
		};
	}

	override addClass(): string {
		return "products-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<ProductsListItemView>,
	): ProductsListItemView {
		const { analyticsScreenName, analyticsList } = this.options;
		// The card class is imported as a type only and created by its registered name.
		return create("ProductsListItemView", {
			...options,
			analyticsScreenName,
			analyticsList,
		});
	}

	override onSelectItem(
		{ view }: ListSelection<ProductsListItemView>,
		done: () => void,
	): void {
		const { analyticsScreenName, analyticsList } = this.options;
		const options = {
			state: this.state,
			card: view.model,
			analyticsScreenName,
			analyticsList,
		};
		if (view.model)
			requireClass("ProductsController").openProductPage(
				view.model.id,
				options,
			);
		// Runs even when the card had no product and no page opened, so the selection still ends.
		setTimeout(done, OPENING_MS);
	}
}
