/*
 * Lists categories in rows of a fixed height and decides where a tap leads. It serves both the
 * main page and the pages below it, which create it under two registered names. The rows come from
 * a small copy of the tree, so the way on is looked up in the shared tree.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Category from "../Category";
import type CategoriesListItemView from "./CategoriesListItemView";
import "./CategoriesListView.css";

/** A list of categories. Each opens the categories below it, or its products. */
export default class CategoriesListView extends ListView<CategoriesListItemView> {
	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "categories-list-item",
			itemHeight: 65,
		};
	}

	override addClass(): string {
		return "categories-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<CategoriesListItemView>,
	): CategoriesListItemView {
		return create("MainCategoriesListItemView", options);
	}

	override onSelectItem(
		{ view }: ListSelection<CategoriesListItemView>,
		done: () => void,
	): void {
		// A row can be without a category. The list is told that the selection is over in either
		// case.
		if (view.model) this.#open(view.model);
		done();
	}

	#open(category: Category): void {
		const { categories } = context.collections;
		const { state } = this;
		// Without the tree nothing is known about children, so the products open then, too.
		if (!categories?.hasChildCategories(category)) {
			const controller = requireClass("ProductsController");
			controller.openProductsPage(String(category.id), {}, state);
			return;
		}
		// The next page gets the whole tree, because it has to find its own rows in it.
		const options = { state, model: category, collection: categories };
		const page = create("SubCategoriesPage", options);
		page.open();
	}
}
