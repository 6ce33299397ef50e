/*
 * Draws a title, a description and a button for each item at the first render, and turns a tap
 * into an event with that button's id. The id comes straight from the item and is the only tie
 * between a tile and its promotion: this view doesn't look for the target itself.
 */
import type { EventTable } from "modelbase";
import { ImageView } from "paneworks";
import { newDiv, newElement } from "../../core/helpers/dom";
import { readText } from "../../core/records/readText";
import BannerView, { type BannerViewOptions } from "./BannerView";
import { addPromoText } from "./promoText";
import "./BannerPromoIndexView.css";

/**
 * Content can differ from these types, for example with a number as the id, so #addItem passes all
 * fields but imageUrl through readText.
 */
interface Item {
	/** The id of the description that it leads to. */
	id?: string;
	title?: string;
	titleColor?: string;
	backgroundColor?: string;
	imageUrl?: string;
}

const TILE_PX = 150;
const GAP_PX = 10;
/** With more items than this, the row scrolls. */
const MAX_FIXED_ITEMS = 2;

/** The promotions of the page, as a row of tiles. Raises "scrollTo" (id) for a tapped one. */
export default class BannerPromoIndexView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onItemClick");
	}

	override addClass(): string {
		return "banner-view banner-promo-index";
	}

	override events(): EventTable {
		return { "click .js-item": "onItemClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		addPromoText(this.model, "title", "title", this.el);
		addPromoText(this.model, "description", "description", this.el);
		const items = this.model.getList<Item>("items");
		const strip = newDiv({ className: "slider" }, this.el);
		const row = newDiv({ className: "wrapper-slider" }, strip);
		const scrolls = items.length > MAX_FIXED_ITEMS;
		row.classList.toggle("no-slider", !scrolls);
		// One gap before the first tile and one after each: three items give 10 + 3 * 160 = 490
		// pixels.
		if (scrolls)
			row.style.width = `${GAP_PX + items.length * (TILE_PX + GAP_PX)}px`;
		for (const item of items) this.#addItem(item, row);
	}

	onItemClick({ currentTarget }: JQuery.TriggeredEvent): void {
		// An id in the DOM is text, so an item with the id 7 raises "7".
		this.trigger("scrollTo", currentTarget.id);
	}

	#addItem(item: Item, row: Element): void {
		const { imageUrl } = item;
		// The names on the left follow the order of the list on the right; change both together.
		const [id, textContent, color, backgroundColor] = [
			...[item.id, item.title, item.titleColor, item.backgroundColor],
		].map(readText);
		const tile = newElement(
			"button",
			{
				id,
				type: "button",
				className: "promo-item js-item",
				style: { backgroundColor },
			},
			row,
		);
		if (imageUrl) {
			// The same constant sets the width of the row, so picture and row keep in step.
			const viewport = { width: TILE_PX, height: TILE_PX };
			const options = { src: imageUrl, size: "cover", viewport };
			this.createSubView(`image-${id}`, ImageView, options, tile);
		}
		const className = "promo-item-label";
		newDiv({ className, textContent, style: { color } }, tile);
	}
}
