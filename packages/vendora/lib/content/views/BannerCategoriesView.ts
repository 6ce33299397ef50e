/*
 * Draws a button with a picture and a text for each category of the banner, and opens the
 * category's address on a tap. The constructor registers the pictures by index, and the first
 * render places them in the cells under the same names. Each cell carries its resolved address in
 * `data-href`, which is all that the click handler needs to report and open it.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { ImageView } from "paneworks";
import { newDiv, newElement } from "../../core/helpers/dom";
import type { Attributes } from "../../core/records/CoreModel";
import { readText } from "../../core/records/readText";
import { openUrl } from "../../core/requests/urls";
import type { Action } from "../Banner";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./BannerCategoriesView.css";

interface Cell extends Action, Attributes {
	imageUrl?: string;
	text?: string;
}

/** Shortcuts to categories, in one row or in two. */
export default class BannerCategoriesView extends BannerView {
	/**
	 * Set right after the parent's constructor has returned, so the loop in the constructor below
	 * can already read it.
	 */
	#cells = this.model.getList<Cell>("categories");

	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
		for (const [index, { imageUrl }] of this.#cells.entries()) {
			const picture = new ImageView({ src: imageUrl, size: "normal" });
			this.addImageView(`category-icon-${index}`, picture);
		}
	}

	override events(): EventTable {
		return { "click .cell": "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const isDouble = this.model.get("display") === "double";
		const { length } = this.#cells;
		// An odd number stays in one row.
		const rowLength = isDouble && length % 2 === 0 ? length / 2 : length;
		const className = isDouble ? "double" : "single";
		const wrapper = newDiv({ className }, this.el);
		let row = wrapper;
		for (const [index, cell] of this.#cells.entries()) {
			// With 8 cells in a double display `rowLength` is 4, and rows start at 0 and 4. With 7
			// cells it is 7, and only index 0 starts a row. Without cells the loop doesn't run, so
			// nothing is divided by zero.
			if (index % rowLength === 0) row = newDiv({ className: "row" }, wrapper);
			this.#addCell(cell, index, row);
		}
	}

	onClick({ currentTarget }: JQuery.TriggeredEvent): void {
		const address = currentTarget.dataset.href ?? "";
		// The first run of digits in the address serves as the category's code. If no category is
		// found, the event goes out with an undefined name and the address still opens.
		const [code = ""] = /\d+/.exec(address) ?? [];
		const category = context.collections.categories?.get(code);
		const categoryName = category?.get("name");
		context.pubsub.trigger("analytics", "banner_categories", { categoryName });
		openUrl(address);
	}

	#addCell({ text, ...action }: Cell, index: number, row: Element): void {
		const cell = newElement("button", { className: "cell js-cell" }, row);
		cell.dataset.href = this.model.resolveActionUrl(action) ?? "";
		const name = `category-icon-${index}`;
		const picture = this.getSubView(name);
		if (picture) this.showSubView(name, picture, cell);
		newDiv({ textContent: readText(text) }, cell);
	}
}
