/*
 * Shows a category as a row of a list. A row without a category turns transparent but keeps its
 * place.
 */
import { ListItemView } from "paneworks";
import type Category from "../Category";

/** A category by its name. */
export default class CategoriesListItemView extends ListItemView<Category> {
	override onRender(rendered: boolean): unknown {
		this.el.style.opacity = this.model ? "1" : "0";
		return super.onRender(rendered);
	}
}
