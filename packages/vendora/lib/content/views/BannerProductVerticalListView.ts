import context from "ambientbox";
import type { EventTable } from "modelbase";
import { newDiv } from "../../core/helpers/dom";
import type BannerProduct from "../BannerProduct";
import BannerView, { type BannerViewOptions } from "./BannerView";
import { createCard, openTapped, readProducts } from "./productCards";
import { refreshAll } from "./refreshAll";
import "./BannerProductVerticalListView.css";

/** A picture and a text that introduce a grid of products. */
export default class BannerProductVerticalListView extends BannerView {
	products = readProducts(this.model);
	/** How many cards stand side by side. */
	#columns = this.#countColumns();

	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
		if (this.model.getText("imageUrl")) {
			const size = "normal";
			const picture = this.createImageViewFromAttribute("imageUrl", { size });
			this.addImageView("imageView", picture);
		}
		const { width } = context.device.getViewport();
		const card = {
			colors: true,
			itemWidth: width / this.#columns,
			state: this.getState(),
		};
		this.products.each((product) =>
			this.pushSequentialSubView(createCard(this.model, product, card)),
		);
	}

	override events(): EventTable {
		return { "click .js-clickable": "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const block = newDiv({ className: "featured-products" }, this.el);
		block.style.setProperty("--columns", String(this.#columns));
		const featured = newDiv({ className: "featured-content" }, block);
		const picture = this.getSubView("imageView");
		if (picture) this.showSubView("imageView", picture, featured);
		const textContent = this.model.getText("text");
		if (textContent)
			newDiv({ className: "featured-text title", textContent }, featured);
		for (let index = 0; index < this.countSequentialSubViews(); index++) {
			const card = this.getSequentialSubView(index);
			if (card) this.showSubView(`sequential-${index}`, card, block);
		}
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

	#countColumns(): number {
		if (!this.isTablet) return 2;
		const { orientation } = context.device.getViewport();
		return orientation === "landscape" ? 4 : 3;
	}
}
