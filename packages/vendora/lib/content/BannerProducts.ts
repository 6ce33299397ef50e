import CoreCollection from "../core/records/CoreCollection";
import BannerProduct from "./BannerProduct";

/** The products of one banner, which come with it. */
export default class BannerProducts extends CoreCollection<BannerProduct> {
	override get model() {
		return BannerProduct;
	}
}
