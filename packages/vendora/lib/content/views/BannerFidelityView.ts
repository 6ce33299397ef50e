import { getClass } from "classbin";
import type { State } from "paneworks";
import { whenPagesAreThere } from "../../core/views/whenPagesAreThere";
import HalfBannerView from "./HalfBannerView";

declare module "classbin" {
	/** What isn't registered yet; its class takes the place of the line. */
	interface Classes {
		FidelityCardController?: {
			openFidelityCardPage(state: State | null | undefined): void;
		};
	}
}

export default class BannerFidelityView extends HalfBannerView {
	override onClick(): void {
		whenPagesAreThere(() =>
			getClass("FidelityCardController")?.openFidelityCardPage(this.getState()),
		);
	}

	protected override getKind(): string {
		return "fidelity";
	}
}
