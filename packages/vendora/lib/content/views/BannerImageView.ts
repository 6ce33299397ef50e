/*
 * Supplies only class names and a kind; `WidePictureBannerView` does the rest.
 */
import WidePictureBannerView from "./WidePictureBannerView";

export default class BannerImageView extends WidePictureBannerView {
	override addClass(): string {
		return "banner-view banner-image";
	}

	protected override getKind(): string {
		return "image";
	}
}
