/*
 * Works on the collection of stores that the app shares through its context. The constructor
 * listens to that collection and asks for it, and each "sync" or "reset" renders again: the first
 * pass lays out the template, and later ones renew only the count, the choices and the visibility.
 * The choice decides which of two parts is shown, the one for the store or the one for the search.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { SelectField, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { whenFetched } from "../../core/records/whenFetched";
import { openUrl } from "../../core/requests/urls";
import ViewParts from "../../core/views/ViewParts";
import { whenPagesAreThere } from "../../core/views/whenPagesAreThere";
import BannerView, { type BannerViewOptions } from "./BannerView";
import banner_store from "./banner_store";
import "./BannerStoreView.css";

/** The stores of the country. The customer opens one by its name, or searches for the nearest. */
export default class BannerStoreView extends BannerView {
	readonly #parts = new ViewParts(this.el);
	readonly #choice = new SelectField({
		field: "store",
		fieldId: "banner-store",
		label: l("BANNER_STORE->ALL_STORES"),
		firstOptionEmpty: true,
	});

	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onStoreClick");
		this.debounce("onFindClick");
		this.listenTo(this.#choice, "change", this.onChoice);
		const { stores } = context.collections;
		// Without a collection there is nothing to wait for, and the view renders with no stores.
		if (!stores) return;
		// Listening comes before asking, so that no answer can be missed.
		this.listenTo(stores, "sync reset", this.render);
		whenFetched(stores);
	}

	override events(): EventTable {
		return {
			"click .js-store": "onStoreClick",
			"click .js-find": "onFindClick",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, banner_store());
			this.showSubView("choice", this.#choice, ".js-choice");
		}
		// A missing collection counts as not fetched, so the box stays visible with an empty
		// quantity. Only a fetched collection of zero stores hides it.
		const { fetched = false, models: stores = [] } =
			context.collections.stores ?? {};
		const quantity = stores.length;
		// Some countries have no stores.
		this.el.hidden = fetched && quantity === 0;
		const text = quantity ? l("BANNER_STORE->QUANTITY", { quantity }) : "";
		this.#parts.write("quantity", text);
		// map makes a new array, so sorting by label leaves the order of the collection alone.
		this.#choice.setCollection(
			stores
				.map((store) => ({ value: String(store.id), label: String(store) }))
				.sort((a, b) => a.label.localeCompare(b.label)),
		);
	}

	/** Asks for the stores again when they didn't come before. */
	refresh(): void {
		whenFetched(context.collections.stores);
	}

	onChoice(): void {
		const isChosen = Boolean(this.#choice.getValue());
		this.#parts.show("store", isChosen);
		this.#parts.show("find", !isChosen);
	}

	onStoreClick(): void {
		const id = this.#choice.getValue();
		// With nothing chosen, no store is found and the click does nothing.
		const model = context.collections.stores?.get(String(id));
		if (!model) return;
		const state = this.getState();
		whenPagesAreThere(() => {
			// The page is created by its registered name, so this module doesn't import its class.
			const page = create("StorePage", { model, state });
			page.open();
		});
	}

	onFindClick(): void {
		openUrl("store-locator");
	}
}
