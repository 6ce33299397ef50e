import type LocalPendingProductPicking from "../LocalPendingProductPicking";
import local_pending_list_item from "./local_pending_list_item";
import PickedProductView, { type PickedProduct } from "./PickedProductView";

/** A size that she can ask for, or leave after all. */
export default class LocalPendingListItemView extends PickedProductView<LocalPendingProductPicking> {
	/** In pixels, as the style sheet has it. */
	static readonly LOCAL_PENDING_LIST_ITEM_HEIGHT = 180;

	override describe({ attributes }: LocalPendingProductPicking): PickedProduct {
		const { image, imagePlaceholder, sizeVariant: size } = attributes;
		return { ...attributes, size, image: image || imagePlaceholder?.url };
	}

	/** Nothing but its buttons can be tapped. */
	override onRender(rendered: boolean): void {
		if (!rendered) this.el.removeAttribute("tabindex");
		super.onRender(rendered);
	}

	override getActions(titleId: string) {
		return local_pending_list_item(titleId);
	}
}
