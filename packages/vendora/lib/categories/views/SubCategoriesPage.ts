/*
 * Shows the children of one category, with a row for the category itself above them. Unlike the
 * main page, it makes its list at the first render, from the tree that the caller hands over.
 */
import { create } from "classbin";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type Categories from "../Categories";
import type Category from "../Category";

interface SubCategoriesPageOptions extends CorePageOptions {
	model: Category;
	/** The whole tree. */
	collection: Categories;
}

/** The categories below another one. */
export default class SubCategoriesPage extends CorePage<SubCategoriesPageOptions> {
	override readonly isPrivate = false;
	/**
	 * The field is initialised after the base constructor, so the options are there to take the
	 * title from.
	 */
	override bar = new MenuBarView({
		title: String(this.options.model),
		addClass: "back-bar",
	});

	override defaults() {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "sub-categories-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A second render would otherwise add another header and another list.
		if (rendered) return this;
		const { model, collection } = this.options;
		const headerView = create("SubCategoriesHeaderView", {
			state: this.getState(),
			model,
		});
		this.addSubView("headerView", headerView);
		// Curvy children are included according to the size range at this moment.
		const categories = collection.getChildCategories(model);
		this.createSubView(
			"categoriesListView",
			"SubCategoriesListView",
			{ collection: categories, headerView },
			this.cache.content,
		);
		return this;
	}
}
