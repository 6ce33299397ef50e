/*
 * Offers two buttons, told apart by a number in their `data-action`, which a single click handler
 * reads. One opens the page with the marketing data; the other changes the stored environment flag
 * and restarts the app. Nothing on the page is updated after a switch, since the restart replaces
 * it.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { isUatEnv } from "../../core/device/application";
import { restartApp } from "../../core/device/restartApp";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { getMarketingCloudTitle } from "./MarketingCloudInfoPage";
import "./DevelopersMenuPage.css";

/**
 * Written into the markup and compared again in `onClickItem`, so both places must use these
 * constants.
 */
const SWITCH_ENVIRONMENT = 1;
const SHOW_MARKETING_CLOUD = 2;

/** Switches between the live and the test environment, and shows the marketing data. */
export default class DevelopersMenuPage extends CorePage {
	override bar = new CoreBarView({
		addClass: "settings-bar back-bar",
		title: l("DEVELOPERS_MENU_PAGE->PAGE_TITLE"),
	});

	constructor(options?: CorePageOptions) {
		super(options);
		this.debounce("onClickItem");
	}

	override getName(): string {
		return "developers-menu";
	}

	override addClass(): string {
		return "developers-menu-page";
	}

	override events(): EventTable {
		return { "click .js-item": "onClickItem" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		// The button asks for the opposite of the current state: in the test environment it offers
		// to leave it.
		const environment = isUatEnv()
			? l("SETTINGS_PAGE->ASK_DISABLE_UAT")
			: l("SETTINGS_PAGE->ASK_ENABLE_UAT");
		setContent(
			this.cache.content,
			html`
<button type="button" class="row-menu js-item" data-action="${SHOW_MARKETING_CLOUD}">${getMarketingCloudTitle()}<i class="icon-angle-right"></i></button>
<button type="button" class="outline-button block-button js-item" data-action="${SWITCH_ENVIRONMENT}">${environment}</button>`,
		);
		return this;
	}

	onClickItem({ currentTarget }: JQuery.TriggeredEvent): void {
		// Data attributes are strings, so "1" has to become a number before the comparison. Any
		// other value opens the marketing page.
		const action = Number(currentTarget.dataset.action);
		if (action === SWITCH_ENVIRONMENT) this.uatSwitchMode();
		else this.openMarketingCloudInfoPage();
	}

	/** Restarts the app in the other environment, where the phone needs another token for its messages. */
	uatSwitchMode(): void {
		const { settings } = context;
		// The flag is removed, not set to "false", on the way back to the live environment.
		if (isUatEnv()) localStorage.removeItem("uat");
		else {
			localStorage.setItem("uat", "true");
			// Set only on the way into the test environment.
			settings.set("show_reboot_message", true);
		}
		// Dropped in both directions, and before the restart, so that the old token isn't carried
		// into the other environment.
		settings.remove("deviceToken");
		restartApp();
	}

	openMarketingCloudInfoPage(): void {
		const state = this.getState();
		const page = create("MarketingCloudInfoPage", { state });
		page.open();
	}
}
