import HybrisProduct from "../products/HybrisProduct";
import type { OrderProductAttributes } from "./OrderAttributes";

/** The product of a row, in the size that was bought. */
export default class OrderProduct extends HybrisProduct<OrderProductAttributes> {
	/** A cancelled return has a product without a code. */
	override isEmpty(): boolean {
		return !this.get("code");
	}

	/** The reports to the analysts name the product, not its size. */
	override toAnalytics() {
		const { baseProduct, code } = this.attributes;
		return { ...super.toAnalytics(), code: baseProduct ?? code };
	}
}
