import { setContent } from "paneworks";
import CoreView from "../../core/views/CoreView";
import wishlist_empty from "./wishlist_empty";

/** Shown in place of the list when no product is saved. */
export default class WishlistEmptyView extends CoreView {
	override addClass(): string {
		return "wishlist-empty empty-state";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, wishlist_empty());
	}
}
