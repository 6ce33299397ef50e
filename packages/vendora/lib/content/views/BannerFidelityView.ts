/*
 * Opens the fidelity card page in the banner's own tab; the controller is looked up only once the
 * pages are there.
 */
import { requireClass } from "classbin";
import { whenPagesAreThere } from "../../core/views/whenPagesAreThere";
import HalfBannerView from "./HalfBannerView";

export default class BannerFidelityView extends HalfBannerView {
	override onClick(): void {
		whenPagesAreThere(() =>
			requireClass("FidelityCardController").openFidelityCardPage(
				this.getState(),
			),
		);
	}

	protected override getKind(): string {
		return "fidelity";
	}
}
