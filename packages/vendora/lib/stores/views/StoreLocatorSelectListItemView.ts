import { ListItemView, type ListItemViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../Store";
import { fillStoreLines } from "./fillStoreLines";
import storelocator_select_list_item from "./storelocator_select_list_item";
import "./storeRow.css";

interface StoreLocatorSelectListItemViewOptions
	extends ListItemViewOptions<Store> {
	buttonChangeLabel?: string;
	/** True for a single row. In a list, the list listens to the taps. */
	enableEvents?: boolean;
}

/**
 * A store with a button to choose it. A single row raises "select-item" (store) for a tap on
 * the store, and "change-item" (store) for a tap on the button.
 */
export default class StoreLocatorSelectListItemView extends ListItemView<
	Store,
	StoreLocatorSelectListItemViewOptions
> {
	readonly #parts = new ViewParts(this.el);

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

	/** A store without a code is an empty record, so its row stays invisible. */
	override onRender(rendered: boolean): void {
		const { buttonChangeLabel = "" } = this.options;
		if (!rendered) {
			const nameId = `store-${this.cid}`;
			setContent(
				this.el,
				storelocator_select_list_item(nameId, buttonChangeLabel),
			);
		}
		const store = this.model?.get("code") ? this.model : undefined;
		fillStoreLines(this.el, this.#parts, store);
	}

	onClickShowDetail(): void {
		this.trigger("select-item", this.model);
	}

	onClickChange(): void {
		this.trigger("change-item", this.model);
	}
}
