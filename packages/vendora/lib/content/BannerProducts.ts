import CoreCollection from "../core/records/CoreCollection";
import BannerProduct from "./BannerProduct";

/** The products of one banner. They come with the page. */
export default class BannerProducts extends CoreCollection<BannerProduct> {
	override get model() {
		return BannerProduct;
	}
}
