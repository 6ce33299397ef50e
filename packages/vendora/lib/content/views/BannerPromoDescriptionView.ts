/*
 * Builds one promotion's full text at the first render by appending each part to the view's
 * element, so the order of the calls is the order on the screen. Everything is read from the
 * banner's model, at render or at the click. Three click events, bound through "js-" class names,
 * then drive it: one folds and unfolds the rules, the other two open an address.
 */
import type { EventTable } from "modelbase";
import { l } from "../../core/country/localizations";
import { newElement } from "../../core/helpers/dom";
import { openUrl } from "../../core/requests/urls";
import ViewParts from "../../core/views/ViewParts";
import BannerView, { type BannerViewOptions } from "./BannerView";
import { addPromoButton, addPromoText } from "./promoText";
import "./BannerPromoDescriptionView.css";

/** The margins of the picture, in pixels. */
const PICTURE_MARGINS = 80;

/** The description of a promotion. Its rules are hidden until the customer opens them. */
export default class BannerPromoDescriptionView extends BannerView {
	/**
	 * Field values are set after super() returns, so the element exists by now.
	 */
	readonly #parts = new ViewParts(this.el);

	constructor(options: BannerViewOptions) {
		super(options);
		// Only the two handlers that open an address are debounced; the rules toggle isn't.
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
		// The steps below append, so a second pass would double every part.
		if (rendered) return;
		const { model, el } = this;
		// With the id 7 this gives "promo-description-7".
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

	/**
	 * Takes the button from the event at once, because jQuery keeps currentTarget only while it
	 * dispatches. Whether the rules are open is read from the button's own attribute, so there is
	 * no field to keep in step with it.
	 */
	onReadMoreClick({ currentTarget }: JQuery.TriggeredEvent): void {
		this.requestAnimationFrame(() => {
			const isOpening = currentTarget.ariaExpanded !== "true";
			this.#parts.show("rules", isOpening);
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
		const className = "rules-description js-rules";
		const rules = addPromoText(
			this.model,
			"rulesDescription",
			className,
			this.el,
		);
		// The hidden rules, the "false" below and the READ_MORE text have to agree, since the
		// first click reads "false" and opens.
		rules.hidden = true;
		const toggle = this.#addLink(
			"read-more js-read-more",
			l("BANNER_PROMO_DESCRIPTION->READ_MORE"),
			rules.style.color,
		);
		toggle.ariaExpanded = "false";
		// Without any rules there is nothing to unfold, so the toggle stays out of sight.
		toggle.hidden = !rules.textContent;
	}

	#addInfoLink(): void {
		const text = this.model.getText("infoLinkText");
		const color = this.model.getText("infoLinkTextColor");
		const link = this.#addLink("text info-link js-info-link", text, color);
		link.hidden = !text;
	}

	/**
	 * The name has to carry the "js-" class that events() listens for.
	 */
	#addLink(name: string, textContent: string, color: string): HTMLElement {
		const className = `${name} inline-button`;
		const properties = { type: "button", className, textContent };
		return newElement("button", { ...properties, style: { color } }, this.el);
	}

	#addPicture(): void {
		// Called without a size, this gives the width of the viewport: at 375 pixels the picture
		// becomes 295 wide.
		const { width = 0 } = this.autosize();
		const size = "normal";
		const picture = this.createImageViewFromAttribute("imageUrl", { size });
		picture.el.style.width = `${width - PICTURE_MARGINS}px`;
		// Counts the picture, so that "banner:loaded" waits for it.
		this.addImageView("imageView", picture);
		this.showSubView("imageView", picture);
	}
}
