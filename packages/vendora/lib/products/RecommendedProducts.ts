/*
 * Ties a list of products to its own record class and adds no other behaviour.
 */
import CoreCollection from "../core/records/CoreCollection";
import HybrisProduct from "./HybrisProduct";

class RecommendedProduct extends HybrisProduct {}

export default class RecommendedProducts extends CoreCollection<RecommendedProduct> {
	override get model() {
		return RecommendedProduct;
	}
}
