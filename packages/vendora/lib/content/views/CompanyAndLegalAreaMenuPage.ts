import context from "ambientbox";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import CompanyAndLegalAreaController from "../CompanyAndLegalAreaController";
import company_legal_area_menu from "./company_legal_area_menu";
import "./CompanyAndLegalAreaMenuPage.css";

/** A small menu: who the company is, and the law. */
export default class CompanyAndLegalAreaMenuPage extends CorePage {
	/** The row that has just been used. A second tap opens nothing again. */
	#action: string | undefined;

	constructor(options?: CorePageOptions) {
		super(options);
		const state = this.getState();
		const bar = new CoreBarView({
			state,
			addClass: "giftcard-bar back-bar",
			title: l("COMPANY_AND_LEGAL_AREA->COMPANY_AND_LEGAL_AREA_TITLE"),
			back: !context.device.isTablet(),
			popViewOnBackButton: true,
		});
		this.addSubView("navigationBar", bar);
		const viewstack = state?.get("viewstack");
		if (viewstack) this.listenTo(viewstack, "popped", this.onPoppedView);
		if (state) this.listenTo(state, "clearStack", this.onPoppedView);
		document.addEventListener("visibilitychange", this.#forget);
	}

	/** What the analysts call it. */
	getName(): string {
		return "company_legalarea_menu";
	}

	override addClass(): string {
		return "company-legal-area-menu-page";
	}

	override events(): EventTable {
		return { "click .js-row-menu": "onClickRowMenu" };
	}

	override getNavigationBar(): CoreBarView | undefined {
		return this.getSubView<CoreBarView>("navigationBar");
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) setContent(this.cache.content, company_legal_area_menu());
		return this;
	}

	/** She has come back, and may want the same once more. */
	onPoppedView(): void {
		const viewstack = this.getState()?.get("viewstack");
		if (viewstack?.getViewActive() === this) this.#forget();
	}

	onClickRowMenu(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		const { action } = event.currentTarget.dataset;
		if (action === this.#action) return;
		event.stopPropagation();
		this.#action = action;
		const options = { state: this.getState() };
		const controller = CompanyAndLegalAreaController;
		if (action === "who-we-are") controller.openWhoWeArePage(options);
		if (action === "legal-notes") controller.openLegalNotesPage(options);
		if (action === "join-us") controller.openJoinUsPage();
		if (action === "terms-and-conditions")
			controller.openTermsAndConditionsPage(options);
		if (action === "privacy-policy") controller.openPrivacyPolicyPage(options);
	}

	override onDestroy(): void {
		document.removeEventListener("visibilitychange", this.#forget);
		super.onDestroy();
	}

	/** Some rows lead out of the app, from where she comes back without any page being left. */
	#forget = (): void => {
		this.#action = undefined;
	};
}
