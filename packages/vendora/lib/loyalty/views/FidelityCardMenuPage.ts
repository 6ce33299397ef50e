import context from "ambientbox";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import FidelityCardController from "../FidelityCardController";
import fidelity_menu from "./fidelity_menu";
import "./FidelityCardMenuPage.css";

/** A small menu: the loyalty card, and what there is to know of it. */
export default class FidelityCardMenuPage extends CorePage {
	/** The row whose page lies above the menu. A second tap opens it no second time. */
	activeView: string | undefined;

	constructor(options?: CorePageOptions) {
		super(options);
		const state = this.getState();
		const bar = new CoreBarView({
			state,
			addClass: "giftcard-bar back-bar",
			title: l("FIDELITY_CARD->FIDELITY_TITLE"),
			popViewOnBackButton: true,
		});
		this.addSubView("navigationBar", bar);
		const viewstack = state?.get("viewstack");
		if (viewstack) this.listenTo(viewstack, "popped", this.onPoppedView);
		if (state) this.listenTo(state, "clearStack", this.onPoppedView);
	}

	/** What the analysts call it. */
	getName(): string {
		return "fidelitycard_menu";
	}

	override addClass(): string {
		return "fidelity-card-menu-page";
	}

	override events(): EventTable {
		return { "click .js-row-menu": "onClickRowMenu" };
	}

	override getNavigationBar(): CoreBarView | undefined {
		return this.getSubView<CoreBarView>("navigationBar");
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (firstTime) context.pubsub.trigger("analytics", "fidelity_menu");
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) setContent(this.cache.content, fidelity_menu());
		return this;
	}

	/** She has come back, and may want the same once more. */
	onPoppedView(): void {
		const viewstack = this.getState()?.get("viewstack");
		if (viewstack?.getViewActive() === this) this.activeView = undefined;
	}

	onClickRowMenu(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		const { action } = event.currentTarget.dataset;
		if (action === this.activeView) return;
		this.activeView = action;
		const state = this.getState();
		FidelityCardController.openFidelityPageByPath({ path: action, state });
	}
}
