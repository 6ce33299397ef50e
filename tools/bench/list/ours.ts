import type { Model } from "modelbase";
import ListItemView from "../../../packages/paneworks/lib/listviews/ListItemView";
import ListView, {
	type ListRowOptions,
} from "../../../packages/paneworks/lib/listviews/ListView";
import { garments, type Item, Row } from "./items";

class GarmentRow extends ListItemView {
	#row: Row | undefined;

	override onRender(): void {
		this.#row ??= new Row(this.el);
		if (this.model) this.#row.show(this.model.attributes as Item);
	}
}

class GarmentList extends ListView<GarmentRow> {
	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<GarmentRow>,
	): GarmentRow {
		return new GarmentRow(options);
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Model },
	): number {
		return model.get("height");
	}
}

/** Shows the items in the list of the kit, and returns the element that scrolls. */
export function showOurs(stage: HTMLElement): HTMLElement {
	const list = new GarmentList({
		collection: garments,
		itemClass: "row",
		// At most ten rows are in view, and one more is ready in the direction of the scroll.
		placeholders: 11,
		groupBy: "group",
	});
	stage.append(list.el);
	list.render();
	return list.el;
}
