import context from "ambientbox";
import type { EventTable } from "modelbase";
import { BaseView, html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { openUrl } from "../../core/requests/urls";
import "./PromoBoxView.css";

/** Recognises links that open as they are. Others need "pages/" in front. */
const WHOLE_PATH = /^https?:|(?:^|\/)pages\//i;

/** A box about the current promotion for holders of a loyalty card. Without a promotion it is hidden. */
export default class PromoBoxView extends BaseView {
	constructor() {
		super();
		this.debounce("onOpenFidelityPromoInfoPage");
		this.listenTo(context.countrySettings, "change:fidelity", this.render);
	}

	override addClass(): string {
		return "promobox-wrapper";
	}

	override events(): EventTable {
		return { click: "onOpenFidelityPromoInfoPage" };
	}

	override onRender(_rendered: boolean): void {
		const { countrySettings: settings } = context;
		this.el.hidden = !settings.isActivePromo();
		if (this.el.hidden) return;
		const hasPage = settings.getPromoBoxLinkInfoPage() !== "";
		setContent(
			this.el,
			html`
<span class="ribbon">${settings.getPromoBoxLabelName()}</span><b>${settings.getPromoBoxName()}</b>
<div class="note">${settings.getPromoBoxMessage()} ${hasPage && html`<button type="button" class="inline-button">${l("PROMOBOX->PROMOBOX_BUTTON_INFO_PAGE")}</button>`}</div>`,
		);
		const { style } = this.$(".ribbon")[0] ?? this.el;
		style.color = settings.getPromoBoxLabelNameColor();
		style.backgroundColor =
			settings.getPromoBoxLabelBackgroundColor() || "#FFD636";
	}

	/** Editors write the page's path with or without "pages/" in front. */
	onOpenFidelityPromoInfoPage(): void {
		const link = context.countrySettings.getPromoBoxLinkInfoPage();
		if (!link) return;
		const path = link.replace(/^\/+/, "");
		openUrl(WHOLE_PATH.test(path) ? path : `pages/${path}`);
	}
}
