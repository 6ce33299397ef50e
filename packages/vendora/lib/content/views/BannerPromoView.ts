/*
 * Draws the card once and makes its whole surface one link. The background colour, label and texts
 * are there from the first render, while the picture comes later, when its "loaded" event sets it
 * as the background. If the picture fails, the card stays as it was, on its colour.
 */
import type { EventTable } from "modelbase";
import { addContent, type ImageView } from "paneworks";
import { newDiv } from "../../core/helpers/dom";
import { openUrl } from "../../core/requests/urls";
import BannerView, { type BannerViewOptions } from "./BannerView";
import banner_promo_label from "./banner_promo_label";
import { addPromoButton, addPromoText } from "./promoText";
import "./BannerPromoView.css";

/**
 * Only these words become class names. Any other text is dropped, and one with a space in it would
 * make classList.add throw.
 */
const ALIGNMENTS = ["left", "center", "right"];

/** The position of the picture on the card, by the words that editors use. */
const ANCHORS = new Map([
	["topleft", "top left"],
	["topcenter", "top center"],
	["topright", "top right"],
	["bottomleft", "bottom left"],
	["bottomcenter", "bottom center"],
	["bottomright", "bottom right"],
]);

/** The card of a promotion, with its texts on a picture. */
export default class BannerPromoView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
	}

	override addClass(): string {
		return "banner-view banner-promo js-banner-promo";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		// Case doesn't matter: "Center" counts as "center".
		const align = this.model.getText("align").toLowerCase();
		if (ALIGNMENTS.includes(align)) this.el.classList.add(align);
		this.el.style.backgroundColor = this.model.getText("backgroundColor");
		if (this.model.hasImagesCheck()) this.#loadBackground();
		// Only a real true shows the label; the text "true" doesn't.
		if (this.model.get("labelVisible") === true) this.#addLabel();
		const className = "wrapper-text js-wrapper-text";
		const texts = newDiv({ className }, this.el);
		addPromoText(this.model, "title", "title few-lines", texts);
		addPromoText(this.model, "description", "description few-lines", texts);
		addPromoText(
			this.model,
			"expiryDescription",
			"expiry-description few-lines",
			texts,
		);
		// The button needs no handler of its own, because its click bubbles up to the card.
		addPromoButton(this.model, texts);
	}

	onClick(): void {
		openUrl(this.model.resolveActionUrl());
	}

	/** Loads the picture in a view that is never shown; the card has it as its background. */
	#loadBackground(): void {
		const picture = this.createImageViewFromAttribute("imageUrl");
		// Makes "banner:loaded" wait for this picture too, although its view stays out of the
		// page.
		this.addImageView("imageView", picture);
		this.listenTo(picture, "loaded", () => this.#showBackground(picture));
		picture.render();
	}

	#showBackground({ src }: ImageView): void {
		// "TopLeft" becomes "topleft" and gives "top left". An empty or unknown word gives
		// "center".
		const anchor = this.model.getText("anchorImage").toLowerCase();
		// Escaping keeps a quote in the address from ending the url() string early.
		this.el.style.backgroundImage = `url("${CSS.escape(src)}")`;
		this.el.style.backgroundPosition = ANCHORS.get(anchor) ?? "center";
	}

	#addLabel(): void {
		const label = banner_promo_label(this.model.getText("labelText"));
		// The label has to be in the card before the lookups below can find its parts.
		addContent(this.el, label);
		const fill = this.model.getText("labelBackgroundColor");
		const color = this.model.getText("labelTextColor");
		// Without a colour from the editors, the drawing keeps its own.
		if (fill) this.$("svg").css({ fill });
		this.$(".label").css({ color });
	}
}
