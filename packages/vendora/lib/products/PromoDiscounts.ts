import CoreCollection from "../core/records/CoreCollection";
import PromoDiscount from "./PromoDiscount";

/** The offers that apply to something, each once. */
export default class PromoDiscounts extends CoreCollection<PromoDiscount> {
	override get model() {
		return PromoDiscount;
	}
}
