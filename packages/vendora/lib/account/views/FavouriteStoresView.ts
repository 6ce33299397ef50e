import context from "ambientbox";
import type { EventTable } from "modelbase";
import { type BaseViewOptions, html, SelectField, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { whenFetched } from "../../core/records/whenFetched";
import CoreView from "../../core/views/CoreView";
import type Store from "../../stores/Store";
import { markOptional } from "./profileFields";
import "./FavouriteStoresView.css";

/**
 * The customer's favourite stores. Raises "change" when one is added or removed. The rest of
 * the app learns of it when the profile is saved.
 */
export default class FavouriteStoresView extends CoreView {
	/** The ids of the stores, also of those in other countries. */
	#codes: string[] = [];
	/** The id of the store that gets the focus when its neighbour is removed, or "" for the select. */
	#nextFocus: string | undefined;
	#select = new SelectField({
		field: "favouriteStores",
		label: markOptional(l("USER_PROFILE_INFO->PREFERRED_STORES")),
		firstOptionEmpty: true,
		groupBy: "country",
	});

	constructor(options?: BaseViewOptions) {
		super(options);
		this.#select.fieldAttributes.autocomplete = "off";
		this.listenTo(this.#select, "change", (code: string | null) => {
			const store = findStore(code);
			if (store) this.onStoreSelect(store);
		});
		const { stores } = context.collections;
		if (!stores) return;
		this.listenTo(stores, "sync", this.#offerStores);
		whenFetched(stores);
	}

	override addClass(): string {
		return "form-favourite-stores-container";
	}

	override events(): EventTable {
		return { "click .js-remove": "onRemoveClick" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(
				this.el,
				html`<div class="js-select"></div><div class="favourite-stores js-stores"></div>`,
			);
			this.showSubView("select", this.#select, ".js-select");
			this.#offerStores();
		}
		for (const list of this.$(".js-stores"))
			setContent(list, html`${this.getFavouriteStores().map(writeStore)}`);
		if (this.#nextFocus === undefined) return;
		const chip = this.#nextFocus && `[data-code="${this.#nextFocus}"]`;
		this.$(chip || "select").trigger("focus");
		this.#nextFocus = undefined;
	}

	/** The favourite stores of the current country, in the order of the select. */
	getFavouriteStores(): Store[] {
		return getStores().filter(({ id }) => this.#codes.includes(String(id)));
	}

	/** The ids of all favourite stores, also of those in other countries. */
	getValue(): string[] {
		const shown = this.getFavouriteStores().map(({ id }) => String(id));
		return [...shown, ...this.#codes.filter((code) => !findStore(code))];
	}

	setValue(codes: string[]): void {
		this.#codes = codes;
		this.render();
	}

	onStoreSelect(store: Store): void {
		const code = String(store.id);
		if (this.#codes.includes(code)) return;
		this.setValue([...this.#codes, code]);
		const paramName = String(store);
		context.pubsub.trigger("analytics", "myaccount_store_add", { paramName });
		this.trigger("change");
	}

	onStoreRemove(store: Store): void {
		const id = String(store.id);
		this.setValue(this.#codes.filter((code) => code !== id));
		// Lets the customer choose the same store again.
		if (this.#select.getValue() === id) {
			this.#select.$("select").val("");
			this.#select.setSelectedValue(null);
		}
		const paramName = String(store);
		context.pubsub.trigger("analytics", "myaccount_store_remove", {
			paramName,
		});
		this.trigger("change");
	}

	onRemoveClick({ currentTarget }: JQuery.TriggeredEvent): void {
		const store = findStore(currentTarget.dataset.code);
		if (!store) return;
		const { nextElementSibling, previousElementSibling } = currentTarget;
		const neighbour = nextElementSibling ?? previousElementSibling;
		if (currentTarget === document.activeElement)
			this.#nextFocus = neighbour?.dataset.code ?? "";
		this.onStoreRemove(store);
	}

	#offerStores(): void {
		const choices = getStores().map((store) => ({
			value: String(store.id),
			label: String(store),
			country: store.getCountry(),
		}));
		this.#select.setCollection(choices, this.#select.options.selectedValue);
		this.render();
	}
}

function findStore(code: string | null | undefined): Store | undefined {
	return code ? context.collections.stores?.get(code) : undefined;
}

/** Sorted by country, then by name. */
function getStores(): Store[] {
	const { stores } = context.collections;
	if (!stores) return [];
	return [...stores.models].sort((a, b) => stores.comparateCountry(a, b));
}

const writeStore = (store: Store) => html`
<button type="button" class="js-remove" data-code="${store.id}" aria-label="${l("USER_PROFILE_INFO->REMOVE_STORE", { store: String(store) })}">${String(store)}<i class="icon-cross"></i></button>`;
