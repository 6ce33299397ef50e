import HybrisProduct from "../products/HybrisProduct";
import type { OrderProductAttributes } from "./OrderAttributes";

/** The product of a row, in the size that was bought. */
export default class OrderProduct extends HybrisProduct<OrderProductAttributes> {
	/** A cancelled return has a product without a code. */
	override isEmpty(): boolean {
		return !this.get("code");
	}

	/** Analysts know products, not their sizes. */
	override toAnalytics() {
		const { baseProduct, code } = this.attributes;
		return { ...super.toAnalytics(), code: baseProduct ?? code };
	}
}
