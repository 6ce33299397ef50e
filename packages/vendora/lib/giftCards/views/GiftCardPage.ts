import context from "ambientbox";
import { l } from "../../core/country/localizations";
import MenuBarView from "../../core/views/bars/MenuBarView";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import GiftCardController from "../GiftCardController";

/** A small menu: to buy a gift card, and to see what is left on one. */
export default class GiftCardPage extends RowMenuPage {
	#bar = new MenuBarView({
		state: this.getState(),
		addClass: "giftcard-bar back-bar",
		title: l("GIFTCARD->GIFTCARD_TITLE"),
		back: !context.device.isTablet(),
		hideMenuButton: this.getState()?.get("main") === true,
	});

	/** What the analysts call it. */
	getName(): string {
		return "giftcard_page";
	}

	override addClass(): string {
		return "giftcard-page";
	}

	override getNavigationBar(): MenuBarView {
		return this.#bar;
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (firstTime) context.pubsub.trigger("analytics", "giftcard");
	}

	protected override getRows(): MenuRow[] {
		return [
			["giftcard-buy", l("GIFTCARD->GIFTCARD_BUY")],
			["giftcard-check", l("GIFTCARD->GIFTCARD_CHECK")],
		];
	}

	protected override openRow(action: string): void {
		const state = this.getState();
		if (action === "giftcard-buy")
			GiftCardController.openGiftCardBuyPage(state);
		else GiftCardController.openGiftCardCheckPage(state);
	}
}
