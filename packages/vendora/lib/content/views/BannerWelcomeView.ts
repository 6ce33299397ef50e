import { newElement } from "../../core/helpers/dom";
import WidePictureBannerView from "./WidePictureBannerView";
import "./BannerWelcomeView.css";

/** A picture with a text, and an arrow when it opens a page. */
export default class BannerWelcomeView extends WidePictureBannerView {
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (!rendered && this.hasLink())
			newElement("i", { className: "icon-arrow-right" }, this.el);
	}

	protected override getKind(): string {
		return "welcome";
	}
}
