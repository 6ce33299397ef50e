import { validator } from "../../core/helpers/validator";
import type Banner from "../Banner";
import type { BannerViewOptions } from "./BannerView";
import PictureBannerView from "./PictureBannerView";

const WHITE = "#ffffff";

/** A banner for a service of the shop. Two of half the width stand side by side. */
export default abstract class HalfBannerView extends PictureBannerView {
	override preinitialize(options: BannerViewOptions): void {
		completeValues(options.model);
		super.preinitialize(options);
	}

	override addClass(): string {
		const isHalf = this.model.get("width") === "half";
		return `${super.addClass()} ${isHalf ? "banner-width-half" : ""}`;
	}
}

/** Completes the colour and the width, which editors write in several ways or leave out. */
function completeValues(banner: Banner): void {
	const color = banner.getText("color");
	banner.set({
		color: validator.isHexColor(color) ? color.replace(/^#?/, "#") : WHITE,
		width: banner.get("width") === "half" ? "half" : "full",
	});
}
