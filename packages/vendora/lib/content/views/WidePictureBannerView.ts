import { openUrl } from "../../core/requests/urls";
import PictureBannerView from "./PictureBannerView";

/** A window of the shop across the whole page; on a tablet it has a picture of its own. */
export default abstract class WidePictureBannerView extends PictureBannerView {
	override onClick(): void {
		openUrl(this.model.resolveActionUrl());
	}

	protected override leadsSomewhere(): boolean {
		return this.model.getText("actionUrl") !== "";
	}

	protected override getPictureOptions(): { src?: string } {
		const src = this.isTablet && this.model.getText("imageWideUrl");
		return src ? { src } : {};
	}
}
