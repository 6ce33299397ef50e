import { setContent } from "paneworks";
import CoreView from "../../core/views/CoreView";
import wishlist_empty from "./wishlist_empty";

/** Stands in the list of a customer who has saved nothing yet. */
export default class WishlistEmptyView extends CoreView {
	override addClass(): string {
		return "wishlist-empty empty-state";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, wishlist_empty());
	}
}
