import { create } from "classbin";
import type { EventTable } from "modelbase";
import { BaseView, ImageView, setContent } from "paneworks";
import ViewParts from "../../core/views/ViewParts";
import type Banner from "../Banner";
import type BannerProduct from "../BannerProduct";
import type BannerProducts from "../BannerProducts";
import type Banners from "../Banners";
import type { BannerViewOptions } from "./BannerView";
import banner_product_horizontal_list from "./banner_product_horizontal_list";
import { createCard, createProducts, openTapped } from "./productCards";
import { refreshAll } from "./refreshAll";
import { runWhenIdle } from "./runWhenIdle";
import "./BannerProductHorizontalListView.css";

export interface ParentScroll {
	/** The element that scrolls the page. */
	scroller: HTMLElement;
	/** The visible size of the page, in pixels. */
	size: { width: number; height: number };
	scrollTop: number;
}

/** The number of rows on a page that have their products from the start. */
const ROWS_BUILT_AT_START = 3;
/** The number of cards that a phone shows of a row. */
const VISIBLE_CARDS = 3;

/**
 * A row of products that scrolls sideways. Far down a page, it is filled when it comes into
 * view.
 */
export default class BannerProductHorizontalListView extends BaseView<BannerViewOptions> {
	declare model: Banner;
	products: BannerProducts;
	#isDrawn = false;
	#cancelCards = () => {};
	/** Its distance from the top of the page, in pixels. */
	#top = 0;

	constructor(options: BannerViewOptions) {
		super(options);
		this.products = createProducts(this.model);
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
		if (rendered || place < ROWS_BUILT_AT_START) this.renderProducts();
		else this.#top = this.el.offsetTop;
	}

	/** Adds the visible cards at once and the others later. */
	renderProducts(): void {
		const [container] = this.$(".js-container");
		if (!container) return;
		const options = { colors: false, state: this.getState() };
		const steps = this.products.map((product, index) => () => {
			const card = createCard(this.model, product, options);
			this.showSubView(`product-${index}`, card, container);
		});
		for (const step of steps.splice(0, VISIBLE_CARDS)) step();
		this.#cancelCards();
		this.#cancelCards = runWhenIdle(steps);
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

	override onDestroy(): void {
		this.#cancelCards();
		super.onDestroy();
	}

	#build(): void {
		setContent(this.el, banner_product_horizontal_list());
		const title = this.model.getText("title");
		new ViewParts(this.el).writeIfAny("title", title);
		const first = this.getSubView("firstItemView");
		if (first) this.showSubView("firstItemView", first, ".js-container");
	}
}
