/*
 * A tap inverts the current size range, stores it with `setCurvy` and reports the new value. The
 * picture and the label both ask `isCurvy()`, so they have to be read in the same state to match.
 */
import context from "ambientbox";
import { setCurvy } from "../../core/device/curvy";
import HalfBannerView from "./HalfBannerView";

/** Switches to the other size range. */
export default class BannerCurvyView extends HalfBannerView {
	override onClick(): void {
		const curvy = !this.isCurvy();
		setCurvy(curvy);
		context.pubsub.trigger("analytics", "banner_curvy_change", { curvy });
	}

	protected override getKind(): string {
		return "curvy";
	}

	protected override getPictureName(): string {
		return this.isCurvy() ? "imageCurvyUrl" : "imageNormalUrl";
	}

	protected override getLabel(): string {
		return this.model.getText(this.isCurvy() ? "textCurvy" : "textNormal");
	}
}
