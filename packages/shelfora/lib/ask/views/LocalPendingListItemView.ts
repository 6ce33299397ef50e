import { html } from "paneworks";
import { utils } from "vendora";
import { l } from "../../core/texts";
import type LocalPendingProductPicking from "../LocalPendingProductPicking";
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
		return html`
<div class="actions">
	<button type="button" class="js-add-to-wishlist" ${utils.whose(titleId, "wish")}><i class="icon-wishlist"></i>${l("LOCAL-PENDIG-LIST-ITEM->ADD_TO_WISHLIST")}</button>
	<button type="button" class="js-remove" ${utils.whose(titleId, "remove")}><i class="icon-remove"></i>${l("LOCAL-PENDIG-LIST-ITEM->DELETE")}</button>
</div>`;
	}
}
