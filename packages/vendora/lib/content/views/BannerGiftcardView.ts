/*
 * A tap opens the fixed address `giftcard/buy`, whatever address the banner itself holds.
 */
import { openUrl } from "../../core/requests/urls";
import HalfBannerView from "./HalfBannerView";

export default class BannerGiftcardView extends HalfBannerView {
	override onClick(): void {
		openUrl("giftcard/buy");
	}

	protected override getKind(): string {
		return "giftcard";
	}
}
