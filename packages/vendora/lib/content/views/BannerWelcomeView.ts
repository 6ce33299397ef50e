import { newElement } from "../../core/helpers/dom";
import WidePictureBannerView from "./WidePictureBannerView";
import "./BannerWelcomeView.css";

/** An invitation: beside its text an arrow shows that there is more. */
export default class BannerWelcomeView extends WidePictureBannerView {
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (!rendered && this.leadsSomewhere())
			newElement("i", { className: "icon-arrow-right" }, this.el);
	}

	protected override getKind(): string {
		return "welcome";
	}
}
