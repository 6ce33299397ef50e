import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import FidelityCardController from "../FidelityCardController";

/** A menu with the loyalty card and the pages about its rules. */
export default class FidelityCardMenuPage extends RowMenuPage {
	override readonly isPrivate = false;
	override readonly visitEvent = "fidelity_menu";
	override bar = new CoreBarView({
		addClass: "giftcard-bar back-bar",
		title: l("FIDELITY_CARD->FIDELITY_TITLE"),
		popViewOnBackButton: true,
	});

	override getName(): string {
		return "fidelitycard_menu";
	}

	override addClass(): string {
		return "fidelity-card-menu-page";
	}

	/** In some languages the last row has no text of its own, and uses the text of the privacy policy. */
	protected override getRows(): MenuRow[] {
		return [
			["fidelity-page", l("FIDELITY_CARD->FIDELITY_CARD_MENU_LABEL")],
			["fidelity-faq", l("FIDELITY_CARD->FIDELITY_FAQ_MENU_LABEL")],
			["fidelity-rules", l("FIDELITY_CARD->FIDELITY_RULES_MENU_LABEL")],
			[
				"fidelity-informative",
				l("FIDELITY_CARD->FIDELITY_INFORMATIVE_MENU_LABEL") ||
					l("COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY"),
			],
		];
	}

	protected override openRow(path: string, title: string): void {
		const state = this.getState();
		FidelityCardController.openFidelityPageByPath({ path, state, title });
	}
}
