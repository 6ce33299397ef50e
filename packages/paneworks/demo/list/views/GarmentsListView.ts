/*
 * Joins a paged collection and a wishlist into a list of garments. The base list asks for rows,
 * for their heights and for more garments; rows come from `GarmentsListItemView`, and loading is
 * left to the collection. A tap either changes the wishlist or goes to the caller as "select",
 * never both.
 */
import type { Collection } from "modelbase";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Garment from "../Garment";
import type Garments from "../Garments";
import GarmentsListItemView from "./GarmentsListItemView";
import "./GarmentsListView.css";

export interface GarmentsListViewOptions extends ListViewOptions<Garment> {
	collection: Garments;
	wishlist: Collection<Garment>;
}

/**
 * A list of garments that loads page by page. Raises "select" with the garment that was
 * tapped.
 */
export default class GarmentsListView extends ListView<
	GarmentsListItemView,
	GarmentsListViewOptions
> {
	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "garments-list-item",
			infinite: true,
		};
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<GarmentsListItemView>,
	): GarmentsListItemView {
		const { wishlist } = this.options;
		return new GarmentsListItemView({ ...options, wishlist });
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Garment },
	): number {
		// The height comes from the garment alone, so it can be asked for without a row.
		return GarmentsListItemView.getSize(model);
	}

	override onLoadMore(done: () => void): void {
		this.collection.loadMore(done);
	}

	override shouldLoadMore(): boolean {
		return this.collection.moreToLoad;
	}

	override onSelectItem(
		{ view, element }: ListSelection<GarmentsListItemView>,
		done: () => void,
	): void {
		// A tap can land on the icon inside the heart's button, so the search goes up from the
		// tapped element.
		if (element.closest(".js-heart")) this.#toggleWish(view.model);
		else this.trigger("select", view.model);
		done();
	}

	#toggleWish(garment: Garment | undefined): void {
		const { wishlist } = this.options;
		if (!garment) return;
		// The wishlist is searched by id, so another object for the same garment counts as wished
		// too.
		if (wishlist.get(garment.id)) wishlist.remove(garment);
		else wishlist.add(garment);
	}
}
