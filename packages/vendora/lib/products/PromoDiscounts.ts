import CoreCollection from "../core/records/CoreCollection";
import PromoDiscount from "./PromoDiscount";

/** The offers for a cart, an order or a line, each of them once. */
export default class PromoDiscounts extends CoreCollection<PromoDiscount> {
	override get model() {
		return PromoDiscount;
	}
}
