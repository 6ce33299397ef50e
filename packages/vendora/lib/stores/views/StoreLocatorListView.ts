import { create } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Store from "../Store";
import type StoreLocatorListItemView from "./StoreLocatorListItemView";
import type StoreLocatorSelectListItemView from "./StoreLocatorSelectListItemView";

type Row = StoreLocatorListItemView | StoreLocatorSelectListItemView;

/** The classes of the rows. The second one is for a list in which a store is chosen. */
export type RowName =
	"StoreLocatorListItemView" | "StoreLocatorSelectListItemView";

interface StoreLocatorListViewOptions extends ListViewOptions<Store> {
	ClassListItemName?: RowName;
}

const ROW_PX = 120;
const SELECT_ROW_PX = 180;

/**
 * A list of stores. A tap opens the page of a store or, in a list in which a store is
 * chosen, raises "select-item" (store).
 */
export default class StoreLocatorListView extends ListView<
	Row,
	StoreLocatorListViewOptions
> {
	constructor(options: StoreLocatorListViewOptions) {
		const isSelecting = isToSelect(options);
		super({
			...options,
			ClassListItemName:
				options.ClassListItemName ?? "StoreLocatorListItemView",
			itemHeight: isSelecting ? SELECT_ROW_PX : options.itemHeight || ROW_PX,
			itemClass: isSelecting
				? "store-locator-select-list-item ruled"
				: (options.itemClass ?? "store-locator-list-item ruled"),
		});
	}

	override addClass(): string {
		return "store-locator-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<Row>,
	): Row {
		const { ClassListItemName = "StoreLocatorListItemView" } = this.options;
		return create(ClassListItemName, options);
	}

	override onSelectItem(
		{ view, element }: ListSelection<Row>,
		done: () => void,
	): void {
		const model = view?.model;
		if (!model || !element) {
			done();
			return;
		}
		if (isToSelect(this.options)) {
			this.trigger("select-item", model);
			done();
			return;
		}
		const state = this.getState();
		const page = create("StorePage", { state, model });
		page.open(done);
	}
}

function isToSelect({ ClassListItemName }: StoreLocatorListViewOptions) {
	return ClassListItemName === "StoreLocatorSelectListItemView";
}
