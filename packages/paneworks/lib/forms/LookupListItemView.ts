import type { Model } from "modelbase";
import ListItemView, {
	type ListItemViewOptions,
} from "../listviews/ListItemView";

export interface LookupListItemViewOptions extends ListItemViewOptions {
	/** The attribute that marks a picked model. */
	selectField?: string;
}

/** The row of a model to pick, with a box before its text. */
export default class LookupListItemView extends ListItemView<
	Model,
	LookupListItemViewOptions
> {
	override onRender(rendered: boolean): unknown {
		const { selectField = "selected" } = this.options;
		const isPicked = this.model?.get(selectField) === true;
		this.el.classList.toggle("selected", isPicked);
		this.el.role = "checkbox";
		this.el.ariaChecked = String(isPicked);
		return super.onRender(rendered);
	}
}
