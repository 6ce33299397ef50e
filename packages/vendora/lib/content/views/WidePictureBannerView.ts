import { openBanner } from "../openBanner";
import PictureBannerView from "./PictureBannerView";

/** A picture as wide as the page. Tablets can have a picture of their own. */
export default abstract class WidePictureBannerView extends PictureBannerView {
	override onClick(): void {
		openBanner(this.model);
	}

	protected override hasLink(): boolean {
		return this.model.getText("actionUrl") !== "";
	}

	protected override getPictureOptions(): { src?: string } {
		const src = this.isTablet && this.model.getText("imageWideUrl");
		return src ? { src } : {};
	}
}
