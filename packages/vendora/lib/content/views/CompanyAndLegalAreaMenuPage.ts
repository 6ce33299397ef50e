/*
 * Lists five rows about the company and opens the page behind the one that is chosen. `getRows`
 * pairs an action with a localized title, and `openRow` compares the action with the same five
 * strings to pick a method of the controller. The strings in both methods have to change together.
 */
import context from "ambientbox";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import CompanyAndLegalAreaController from "../CompanyAndLegalAreaController";

/** The menu of the pages about the company and its legal notes. */
export default class CompanyAndLegalAreaMenuPage extends RowMenuPage {
	override readonly isPrivate = false;
	/**
	 * On tablets `back` is false. The device is asked once, when the page is constructed.
	 */
	override bar = new CoreBarView({
		addClass: "giftcard-bar back-bar",
		title: l("COMPANY_AND_LEGAL_AREA->COMPANY_AND_LEGAL_AREA_TITLE"),
		back: !context.device.isTablet(),
		popViewOnBackButton: true,
	});

	override getName(): string {
		return "company_legalarea_menu";
	}

	override addClass(): string {
		return "company-legal-area-menu-page";
	}

	protected override getRows(): MenuRow[] {
		return [
			["who-we-are", l("COMPANY_AND_LEGAL_AREA->ABOUTUS")],
			["legal-notes", l("COMPANY_AND_LEGAL_AREA->LEGAL_NOTES")],
			["join-us", l("COMPANY_AND_LEGAL_AREA->JOIN_US")],
			[
				"terms-and-conditions",
				l("COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS"),
			],
			["privacy-policy", l("COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY")],
		];
	}

	/**
	 * An action that matches no string opens nothing and raises no error. "join-us" is the one
	 * page that gets neither the state nor the title.
	 */
	protected override openRow(action: string, title: string): void {
		const options = { state: this.getState(), title };
		const controller = CompanyAndLegalAreaController;
		if (action === "who-we-are") controller.openWhoWeArePage(options);
		if (action === "legal-notes") controller.openLegalNotesPage(options);
		if (action === "join-us") controller.openJoinUsPage();
		if (action === "terms-and-conditions")
			controller.openTermsAndConditionsPage(options);
		if (action === "privacy-policy") controller.openPrivacyPolicyPage(options);
	}
}
