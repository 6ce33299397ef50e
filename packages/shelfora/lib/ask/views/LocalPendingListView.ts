/*
 * Lists the waiting products in rows of a fixed height and handles taps on the buttons in them. A
 * selection brings the row's view and the tapped element; the class of the button around that
 * element decides whether the row's model goes to the wishlist or is removed.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import LocalPendingProductPicking from "../LocalPendingProductPicking";
import LocalPendingListItemView from "./LocalPendingListItemView";

/** The products that wait to be requested. */
export default class LocalPendingListView extends ListView<LocalPendingListItemView> {
	override defaults(): ListViewOptions {
		// The base values come first, so those below win. The height must stay equal to that in
		// the style sheet.
		return {
			...super.defaults(),
			itemClass: "ui-list-item local-pending-list-item ruled",
			itemsPerRow: 1,
			itemHeight: LocalPendingListItemView.LOCAL_PENDING_LIST_ITEM_HEIGHT,
			footerView: null,
			touchActiveClassName: "",
		};
	}

	override addClass(): string {
		return "local-pending-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<LocalPendingListItemView>,
	): LocalPendingListItemView {
		return create("LocalPendingListItemView", options);
	}

	override onSelectItem(
		{ view, element }: ListSelection<LocalPendingListItemView>,
		done: () => void,
	): void {
		const { model } = view;
		// `closest` starts at the tapped element and goes outwards, so a tap on the icon inside a
		// button counts as well.
		if (model && element.closest(".js-add-to-wishlist"))
			this.addWishlistProduct(model);
		else if (model && element.closest(".js-remove")) this.removeProduct(model);
		// Called in every case, also when the tap hit neither button or the row has no model.
		done();
	}

	/** The product stays in this list. */
	addWishlistProduct(model: LocalPendingProductPicking): void {
		const { sku, b2c } = model.attributes;
		const analyticsEventName =
			"picking_request_product_add_to_wishlist" as const;
		requireClass("WishlistController").addProduct({
			sku,
			b2c,
			model,
			analyticsEventName,
		});
	}

	removeProduct(record: LocalPendingProductPicking): void {
		// The check at run time keeps other objects from being destroyed and reported as products.
		if (!(record instanceof LocalPendingProductPicking)) return;
		record.destroy();
		const report = { products: [record] };
		context.pubsub.trigger(
			"analytics",
			"picking_request_product_remove",
			report,
		);
	}
}
