import type { Product } from "vendora";
import PickedProductView, {
	type PickedProduct,
} from "../../ask/views/PickedProductView";

const SKELETON_PARTS = ["image", "variant", "name", "sku"];

/** A requested product. Until it is loaded, the row is a skeleton. */
export default class ProductsStateListItemView extends PickedProductView<Product> {
	/** In pixels, the same as in the style sheet. */
	static readonly PRODUCTS_STATE_LIST_ITEM_HEIGHT = 140;

	/** The row is drawn at "sync", which is also raised for a product that the shop no longer has. */
	override onShowModel(product: Product | undefined): void {
		if (product) this.follow(product, "sync", this.render);
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const isWaiting = Boolean(this.model && !isLoaded(this.model));
		for (const name of SKELETON_PARTS)
			this.parts.mark(name, "skeleton", isWaiting);
	}

	override describe(product: Product): PickedProduct {
		if (!isLoaded(product)) return {};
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

function isLoaded(product: Product): boolean {
	return product.isFetched() || Boolean(product.get("name"));
}
