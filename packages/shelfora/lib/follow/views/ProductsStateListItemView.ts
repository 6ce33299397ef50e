import type { Product } from "vendora";
import PickedProductView, {
	type PickedProduct,
} from "../../ask/views/PickedProductView";

/** A product that was asked for, as soon as it is read. */
export default class ProductsStateListItemView extends PickedProductView<Product> {
	/** In pixels, as the style sheet has it. */
	static readonly PRODUCTS_STATE_LIST_ITEM_HEIGHT = 140;

	override describe(product: Product): PickedProduct {
		const sku = product.get("sku") ?? "";
		return {
			sku,
			name: product.get("name"),
			summary: product.translate("summary"),
			color: product.translate("color"),
			size: product.getSizeVariant(sku)?.getLocalSize(),
			image: product.get("name") && product.getProductImage().get("url"),
		};
	}
}
