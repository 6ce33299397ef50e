/*
 * Shows the banner's picture and text with a grid of product cards below. The constructor creates
 * the products, the cards and the optional picture, and the first render only places them. Card
 * widths come from the viewport and the number of columns, and are measured again when the
 * viewport changes. Taps on the cards are handled here, for the whole grid.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { countColumns } from "../../core/device/countColumns";
import { newDiv } from "../../core/helpers/dom";
import type BannerProduct from "../BannerProduct";
import BannerView, { type BannerViewOptions } from "./BannerView";
import { createCard, createProducts, openTapped } from "./productCards";
import { refreshAll } from "./refreshAll";
import "./BannerProductVerticalListView.css";

/** A grid of products below a picture and a text. */
export default class BannerProductVerticalListView extends BannerView {
	products = createProducts(this.model);
	/**
	 * Kept in the order of the products; the render and the resizing both go through this list.
	 */
	#cards;

	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
		if (this.model.getText("imageUrl")) {
			const size = "normal";
			const picture = this.createImageViewFromAttribute("imageUrl", { size });
			this.addImageView("imageView", picture);
		}
		const card = {
			colors: true,
			calculateMargin: true,
			itemWidth: this.#measureCard(),
			state: this.getState(),
		};
		this.#cards = this.products.map((product) =>
			createCard(this.model, product, card),
		);
		// The render finds the cards as `sequential-0`, `sequential-1` and so on, so they have to
		// be pushed in the order of `#cards`, with no other view pushed before them.
		for (const view of this.#cards) this.pushSequentialSubView(view);
	}

	override events(): EventTable {
		return { "click .js-clickable": "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const block = newDiv({ className: "featured-products" }, this.el);
		const featured = newDiv({ className: "featured-content" }, block);
		const picture = this.getSubView("imageView");
		if (picture) this.showSubView("imageView", picture, featured);
		const textContent = this.model.getText("text");
		if (textContent)
			newDiv({ className: "featured-text title", textContent }, featured);
		for (const [index, card] of this.#cards.entries())
			this.showSubView(`sequential-${index}`, card, block);
	}

	/**
	 * Resizes the existing cards instead of building new ones.
	 */
	override onChangeViewport(): void {
		const width = this.#measureCard();
		for (const card of this.#cards) card.setItemWidth(width);
	}

	getBannerProducts(): BannerProduct[] {
		return this.products.toArray();
	}

	refresh(): void {
		refreshAll(this);
	}

	onClick(event: JQuery.TriggeredEvent): void {
		openTapped(event, this);
	}

	/**
	 * Besides returning the width, it writes the number of columns to `--columns` for the styles,
	 * so both change together. A viewport of 390 pixels with 2 columns gives cards of 195 pixels.
	 */
	#measureCard(): number {
		const columns = countColumns();
		this.el.style.setProperty("--columns", String(columns));
		return context.device.getViewport().width / columns;
	}
}
