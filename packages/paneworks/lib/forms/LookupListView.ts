import type { Collection, Model } from "modelbase";
import ListView, {
	type ListRowOptions,
	type ListSelection,
	type ListViewOptions,
} from "../listviews/ListView";
import LookupListItemView from "./LookupListItemView";
import "./tickBox.css";
import "./LookupListView.css";

export interface LookupListViewOptions extends ListViewOptions {
	/** All models. The list itself can show the result of a search. */
	originalCollection?: Collection;
	/** Whether several models can be picked. */
	multiselect?: boolean | null;
	/** The attribute that marks a picked model with true. */
	selectField?: string;
}

/**
 * A list in which a tap picks a model, and another tap unpicks it. Raises "selected" with a
 * picked model.
 */
export default class LookupListView extends ListView<
	LookupListItemView,
	LookupListViewOptions
> {
	constructor(options: LookupListViewOptions) {
		super(options);
		this.rowsBox.role = "group";
		this.el.classList.toggle("in-columns", this.getItemsPerRow() > 1);
	}

	override defaults(): LookupListViewOptions {
		return { ...super.defaults(), selectField: "selected" };
	}

	override addClass(): string {
		return "ui-lookup-list-view";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions,
	): LookupListItemView {
		const { selectField } = this.options;
		return new LookupListItemView({ ...options, selectField });
	}

	override onSelectItem({ view }: ListSelection, done: () => void): void {
		const { selectField = "selected" } = this.options;
		const { model } = view;
		const isPicked = model?.get(selectField) === true;
		if (model && !isPicked) this.#pick(model, selectField);
		else model?.set(selectField, false);
		done();
	}

	#pick(model: Model, selectField: string): void {
		const { multiselect, originalCollection } = this.options;
		const { models = [] } = originalCollection ?? {};
		const replaced = multiselect
			? []
			: models.filter((other) => other.get(selectField) === true);
		for (const other of replaced) other.set(selectField, false);
		model.set(selectField, true);
		this.trigger("selected", model);
	}
}
