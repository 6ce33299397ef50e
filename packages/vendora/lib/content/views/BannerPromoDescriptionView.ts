import type { EventTable } from "modelbase";
import { l } from "../../core/country/localizations";
import { newElement } from "../../core/helpers/dom";
import { openUrl } from "../../core/requests/urls";
import BannerView, { type BannerViewOptions } from "./BannerView";
import { addPromoButton, addPromoText } from "./promoText";
import "./BannerPromoDescriptionView.css";

/** How much narrower than the screen its picture is, in pixels. */
const PICTURE_MARGINS = 80;

/** All about a promotion. Its rules unfold when somebody wants to know them. */
export default class BannerPromoDescriptionView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onButtonClick");
		this.debounce("onInfoClick");
	}

	override addClass(): string {
		return "banner-view banner-promo-description";
	}

	override events(): EventTable {
		return {
			"click .js-read-more": "onReadMoreClick",
			"click .js-button-action": "onButtonClick",
			"click .js-info-link": "onInfoClick",
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { model, el } = this;
		el.id = `promo-description-${model.getText("id")}`;
		el.style.backgroundColor = model.getText("backgroundColor");
		addPromoText(model, "subTitle", "subtitle", el);
		addPromoText(model, "title", "title", el);
		addPromoText(model, "description", "description", el);
		this.#addRules();
		if (model.hasImagesCheck()) this.#addPicture();
		addPromoButton(model, el);
		addPromoText(model, "infoText", "info", el);
		this.#addInfoLink();
		const className = "validity-description note";
		addPromoText(model, "validityDescription", className, el);
	}

	onReadMoreClick({ currentTarget }: JQuery.TriggeredEvent): void {
		this.requestAnimationFrame(() => {
			const $rules = this.$(".rules-description");
			const isOpening = $rules.hasClass("hide");
			$rules.toggleClass("hide", !isOpening);
			currentTarget.ariaExpanded = String(isOpening);
			currentTarget.textContent = isOpening
				? l("BANNER_PROMO_DESCRIPTION->READ_LESS")
				: l("BANNER_PROMO_DESCRIPTION->READ_MORE");
		});
	}

	onButtonClick(): void {
		openUrl(this.model.resolveActionUrl());
	}

	onInfoClick(): void {
		openUrl(this.model.getText("infoLinkUrl"));
	}

	#addRules(): void {
		const name = "rulesDescription";
		const rules = addPromoText(this.model, name, "rules-description", this.el);
		rules.classList.add("hide");
		const toggle = this.#addLink(
			"read-more js-read-more",
			l("BANNER_PROMO_DESCRIPTION->READ_MORE"),
			rules.style.color,
		);
		toggle.ariaExpanded = "false";
		toggle.classList.toggle("hide", !rules.textContent);
	}

	#addInfoLink(): void {
		const text = this.model.getText("infoLinkText");
		const color = this.model.getText("infoLinkTextColor");
		const link = this.#addLink("text info-link js-info-link", text, color);
		link.classList.toggle("hide", !text);
	}

	#addLink(name: string, textContent: string, color: string): HTMLElement {
		const className = `${name} inline-button`;
		const properties = { type: "button", className, textContent };
		return newElement("button", { ...properties, style: { color } }, this.el);
	}

	#addPicture(): void {
		const { width = 0 } = this.autosize();
		const size = "normal";
		const picture = this.createImageViewFromAttribute("imageUrl", { size });
		picture.el.style.width = `${width - PICTURE_MARGINS}px`;
		this.addImageView("imageView", picture);
		this.showSubView("imageView", picture);
	}
}
