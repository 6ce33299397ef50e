/*
 * Renders the row above the subcategories as a button that opens the products of the parent
 * category itself.
 */
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions } from "paneworks";
import type Category from "../Category";

interface SubCategoriesHeaderViewOptions extends BaseViewOptions {
	model: Category;
}

/** The first row, which opens all products of the category above. */
export default class SubCategoriesHeaderView extends BaseView<SubCategoriesHeaderViewOptions> {
	/**
	 * The tag is set on the prototype because a class field would get its value only after the
	 * base constructor has run.
	 */
	static {
		SubCategoriesHeaderView.prototype.tagName = "button";
	}

	constructor(options: SubCategoriesHeaderViewOptions) {
		super(options);
		// Quick repeated taps shouldn't open the products several times.
		this.debounce("onClick");
	}

	override addClass(): string {
		return "categories-list-item whole";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override onRender(): void {
		// The name is set as text, so any markup in it stays inert.
		this.el.textContent = String(this.model);
	}

	onClick(): void {
		const state = this.getState();
		const code = String(this.options.model.id);
		requireClass("ProductsController").openProductsPage(code, {}, state);
	}
}
