import { create } from "classbin";
import type { EventTable } from "modelbase";
import { BaseView, ImageView, setContent } from "paneworks";
import type Banner from "../Banner";
import type BannerProduct from "../BannerProduct";
import type BannerProducts from "../BannerProducts";
import type Banners from "../Banners";
import type { BannerViewOptions } from "./BannerView";
import banner_product_horizontal_list from "./banner_product_horizontal_list";
import { createCards, openTapped, readProducts } from "./productCards";
import { refreshAll } from "./refreshAll";
import "./BannerProductHorizontalListView.css";

export interface ParentScroll {
	/** The element that scrolls the page. */
	scroller: HTMLElement;
	/** What is seen of the page, in pixels. */
	size: { width: number; height: number };
	scrollTop: number;
}

/** So many rows of a page have their products from the start. */
const DRAWN_AT_ONCE = 3;

/** A row of products that slides under the finger. Far down a page, it fills when it comes into sight. */
export default class BannerProductHorizontalListView extends BaseView<BannerViewOptions> {
	declare model: Banner;
	products: BannerProducts;
	#isDrawn = false;
	/** How far down the page it stands, in pixels. */
	#top = 0;

	constructor(options: BannerViewOptions) {
		super(options);
		this.products = readProducts(this.model);
		this.debounce("onClick");
		const src = this.model.getText("imageUrl");
		if (!src) return;
		const buttonText = this.model.getText("buttonText");
		const imageView = new ImageView({ src });
		const first = create("BannerProductItemView", { imageView, buttonText });
		this.addSubView("firstItemView", first);
	}

	override addClass(): string {
		return "banner-view banner-product-horizontal-list";
	}

	override events(): EventTable {
		return { "click .js-clickable": "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const page = this.model.collection as Banners | undefined;
		const place = page?.indexOfType(this.model) ?? 0;
		if (rendered || place < DRAWN_AT_ONCE) this.renderProducts();
		else this.#top = this.el.offsetTop;
	}

	renderProducts(): void {
		const [container] = this.$(".js-container");
		if (!container) return;
		const options = { colors: false, state: this.getState() };
		const cards = createCards(this.model, this.products, options);
		for (const [index, card] of cards.entries())
			this.showSubView(`product-${index}`, card, container);
		this.#isDrawn = true;
	}

	parentScroll({ size, scrollTop }: ParentScroll): void {
		if (!this.#isDrawn && size.height + scrollTop >= this.#top)
			this.renderProducts();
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

	#build(): void {
		setContent(this.el, banner_product_horizontal_list());
		const title = this.model.getText("title");
		this.$(".js-title").text(title).toggleClass("hide", !title);
		const first = this.getSubView("firstItemView");
		if (first) this.showSubView("firstItemView", first, ".js-container");
	}
}
