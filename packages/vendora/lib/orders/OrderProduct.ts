import HybrisProduct from "../products/HybrisProduct";
import type { OrderProductAttributes } from "./OrderAttributes";

/** What a row of an order holds, in the size that was bought. */
export default class OrderProduct extends HybrisProduct<OrderProductAttributes> {
	/** A cancelled return has none. */
	override isEmpty(): boolean {
		return !this.get("code");
	}

	/** Analysts know products, not their sizes. */
	override toAnalytics() {
		const { baseProduct, code } = this.attributes;
		return { ...super.toAnalytics(), code: baseProduct ?? code };
	}
}
