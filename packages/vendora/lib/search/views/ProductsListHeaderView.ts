import { create } from "classbin";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { isEmpty as none } from "underscore";
import { l } from "../../core/country/localizations";
import type { FetchOptions } from "../../core/records/CoreCollection";
import ViewParts from "../../core/views/ViewParts";
import type SearchProducts from "../SearchProducts";
import products_list_header from "./products_list_header";
import "./ProductsListHeaderView.css";

interface ProductsListHeaderViewOptions extends BaseViewOptions {
	collection: SearchProducts;
	/** Whether the results come from the hosted search; by default their class tells. */
	algoliaSearch?: boolean;
}

/** Shows how many products were found, and opens the filters. */
export default class ProductsListHeaderView extends BaseView<ProductsListHeaderViewOptions> {
	declare collection: SearchProducts;
	readonly #parts = new ViewParts(this.el);

	constructor(options: ProductsListHeaderViewOptions) {
		super(options);
		this.debounce("onFiltersClick");
		this.listenTo(this.collection, "sync", this.onCollectionSync);
	}

	override addClass(): string {
		return "products-list-header";
	}

	override events() {
		return { "click .js-filters": "onFiltersClick" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, products_list_header());
		const { collection } = this;
		const numberOfHits = collection.getNumberOfHits();
		const isEmpty = numberOfHits === 0;
		// An empty list can be due to filters of a link that no facet shows.
		const isFiltered =
			collection.isFiltered() || (isEmpty && !none(collection.lastFilters));
		this.#parts.write("count", String(numberOfHits));
		this.#parts.write("words", l("SEARCH->RESULTS_COUNT", { numberOfHits }));
		this.#parts.show("filters-on", isFiltered);
		// The list shows a sentence instead, and there is nothing to filter.
		this.el.hidden = !collection.fetched || (isEmpty && !isFiltered);
		if (!this.el.closest("[inert]")) this.tell();
	}

	/** Lets screen readers say how many products there are. Behind a dialog they would miss it. */
	tell(): void {
		const numberOfHits = this.collection.getNumberOfHits();
		const words = l("SEARCH->RESULTS_COUNT", { numberOfHits });
		this.#parts.write("spoken-count", `${numberOfHits} ${words}`);
	}

	/** A further page changes neither the number nor the applied filters. */
	onCollectionSync(
		_collection: SearchProducts,
		_answer: unknown,
		{ loadMore }: FetchOptions,
	): void {
		if (!loadMore) this.render();
	}

	onFiltersClick(): void {
		const { collection } = this;
		const { algoliaSearch } = this.options;
		create("FacetsModal", { collection, algoliaSearch }).open();
	}
}
