/*
 * Draws the add button below the saved cards, and opens the page for a new card on a tap.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreView from "../../core/views/CoreView";

/** The button that opens the form for a new card. */
export default class CreditCardsListFooterView extends CoreView {
	override addClass(): string {
		return "credit-cards-list-footer bottom-button";
	}

	override events(): EventTable {
		return { "click .js-add": "onAddButtonClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		// Set up in the first render only, so that quick taps on the button count as one and do
		// not open the page twice.
		this.debounce("onAddButtonClick");
		setContent(
			this.el,
			html`<button type="button" class="outline-button block-button js-add"><i class="icon-plus"></i>${l("USERS_CREDIT_CARDS->ADD_CREDIT_CARD")}</button>`,
		);
	}

	onAddButtonClick(): void {
		const { device } = context;
		const state = this.getState();
		// The swipe back is on for an iPhone, and off for an iPad and for other systems.
		const page = create("NewCreditCardPage", {
			state,
			swipeBack: device.isIos() && !device.isTablet(),
			animated: true,
		});
		page.open();
	}
}
