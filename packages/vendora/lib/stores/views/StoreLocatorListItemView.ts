/*
 * Shows one store as a row of the list: the first render puts the template in, and each render,
 * the first too, writes the lines of the row's current model into it.
 */
import { ListItemView, setContent } from "paneworks";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../Store";
import { fillStoreLines } from "./fillStoreLines";
import storelocator_list_item from "./storelocator_list_item";
import "./storeRow.css";

/** A store in the locator's list. */
export default class StoreLocatorListItemView extends ListItemView<Store> {
	readonly #parts = new ViewParts(this.el);

	override addClass(): string {
		return "store-locator-list";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, storelocator_list_item());
		fillStoreLines(this.el, this.#parts, this.model);
	}
}
