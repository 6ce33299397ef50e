import { ListItemView, type ListItemViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import type Store from "../Store";
import { fillStoreLines } from "./fillStoreLines";
import storelocator_select_list_item from "./storelocator_select_list_item";
import "./storeRow.css";

interface StoreLocatorSelectListItemViewOptions
	extends ListItemViewOptions<Store> {
	buttonChangeLabel?: string;
	/** For a row that stands alone; in a list, the list hears the taps. */
	enableEvents?: boolean;
}

/**
 * A store to be chosen, with a button that says so. On its own it raises "select-item"
 * (store) for a tap on the store, and "change-item" (store) for one on the button.
 */
export default class StoreLocatorSelectListItemView extends ListItemView<
	Store,
	StoreLocatorSelectListItemViewOptions
> {
	constructor(options?: StoreLocatorSelectListItemViewOptions) {
		super(options);
		if (!this.options.enableEvents) return;
		this.debounce("onClickShowDetail");
		this.debounce("onClickChange");
		this.addEvents({
			"click .description": "onClickShowDetail",
			"click .js-change": "onClickChange",
		});
	}

	override defaults() {
		return {
			...super.defaults(),
			buttonChangeLabel: l(
				"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_SELECT_LABEL",
			),
			enableEvents: false,
		};
	}

	override addClass(): string {
		return "store-locator-select-list-item";
	}

	/** A pick-up address without a store's code is none. */
	override onRender(rendered: boolean): void {
		const { buttonChangeLabel = "" } = this.options;
		if (!rendered)
			setContent(this.el, storelocator_select_list_item(buttonChangeLabel));
		fillStoreLines(this, this.model?.get("code") ? this.model : undefined);
	}

	onClickShowDetail(): void {
		this.trigger("select-item", this.model);
	}

	onClickChange(): void {
		this.trigger("change-item", this.model);
	}
}
