/*
 * Describes a menu page as pairs of action and label, and turns the action of a row into a call of
 * the controller. The opened page gets the state of this menu.
 */
import context from "ambientbox";
import { l } from "../../core/country/localizations";
import MenuBarView from "../../core/views/bars/MenuBarView";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import GiftCardController from "../GiftCardController";

/** A menu with two rows: buy a gift card, and check a balance. */
export default class GiftCardPage extends RowMenuPage {
	override readonly isPrivate = false;
	override readonly visitEvent = "giftcard";
	/**
	 * A tablet gets no back button. The menu button is hidden if "main" is exactly true, so it
	 * stays when the page has no state.
	 */
	override bar = new MenuBarView({
		addClass: "giftcard-bar back-bar",
		title: l("GIFTCARD->GIFTCARD_TITLE"),
		back: !context.device.isTablet(),
		hideMenuButton: this.getState()?.get("main") === true,
	});

	override getName(): string {
		return "giftcard_page";
	}

	override addClass(): string {
		return "giftcard-page";
	}

	protected override getRows(): MenuRow[] {
		return [
			["giftcard-buy", l("GIFTCARD->GIFTCARD_BUY")],
			["giftcard-check", l("GIFTCARD->GIFTCARD_CHECK")],
		];
	}

	/**
	 * Any action other than "giftcard-buy" opens the balance check, so a third row needs a branch
	 * of its own.
	 */
	protected override openRow(action: string): void {
		const state = this.getState();
		if (action === "giftcard-buy")
			GiftCardController.openGiftCardBuyPage(state);
		else GiftCardController.openGiftCardCheckPage(state);
	}
}
