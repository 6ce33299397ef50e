/*
 * Draws a card from a ready picture or from the product's own, and adds a button if there is a
 * text for it. The constructor settles the picture and the first render marks it up and places it.
 * The card handles no taps itself: it marks its parts with `js-clickable`, which the lists of
 * products listen for.
 */
import { type BaseViewOptions, ImageView } from "paneworks";
import { newElement } from "../../core/helpers/dom";
import CoreView from "../../core/views/CoreView";
import BannerProduct from "../BannerProduct";
import { refreshAll } from "./refreshAll";
import "./BannerProductItemView.css";

interface BannerProductItemOptions extends BaseViewOptions {
	imageView?: ImageView;
	buttonText?: string;
	model?: BannerProduct;
}

/** A card in a row of products: a picture, with a button below it where the banner has one. */
export default class BannerProductItemView extends CoreView<BannerProductItemOptions> {
	constructor(options: BannerProductItemOptions = {}) {
		super(options);
		// A picture that is passed in wins over the product's own.
		const picture = this.options.imageView ?? this.#createPicture();
		if (picture) this.addSubView("imageView", picture);
	}

	override addClass(): string {
		return "slide";
	}

	override onRender(rendered: boolean): void {
		const picture = this.getSubView("imageView");
		// Without a picture the card stays empty, even when it has a button text.
		if (rendered || !picture) return;
		picture.el.classList.add("js-clickable");
		if (this.model) {
			picture.el.classList.add("product");
			// Puts the code on the element, so that a tap on the picture can be traced to its
			// product.
			picture.el.dataset.productCode = this.model.get("code");
		}
		this.showSubView("imageView", picture);
		const { buttonText } = this.options;
		if (!buttonText) return;
		const className =
			"call-for-action important-button block-button js-clickable";
		const properties = { type: "button", className, textContent: buttonText };
		newElement("button", properties, this.el);
	}

	refresh(): void {
		refreshAll(this);
	}

	/**
	 * Gives nothing when the model isn't a `BannerProduct` or its image has no address; the
	 * constructor then registers no picture.
	 */
	#createPicture(): ImageView | undefined {
		if (!(this.model instanceof BannerProduct)) return undefined;
		const src = this.model.getProductImage().get("url");
		return src ? new ImageView({ src }) : undefined;
	}
}
