import type LocalPendingProductPicking from "../LocalPendingProductPicking";
import local_pending_list_item from "./local_pending_list_item";
import PickedProductView, { type PickedProduct } from "./PickedProductView";

/** A size that waits to be requested, with buttons that save it to the wishlist or remove it. */
export default class LocalPendingListItemView extends PickedProductView<LocalPendingProductPicking> {
	/** In pixels, the same as in the style sheet. */
	static readonly LOCAL_PENDING_LIST_ITEM_HEIGHT = 180;

	override describe({ attributes }: LocalPendingProductPicking): PickedProduct {
		const { image, imagePlaceholder, sizeVariant: size } = attributes;
		return { ...attributes, size, image: image || imagePlaceholder?.url };
	}

	/** The row itself gets no focus, because only its buttons can be tapped. */
	override onRender(rendered: boolean): void {
		if (!rendered) this.el.removeAttribute("tabindex");
		super.onRender(rendered);
	}

	override getActions(titleId: string) {
		return local_pending_list_item(titleId);
	}
}
