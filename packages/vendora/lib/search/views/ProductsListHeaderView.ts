import { create } from "classbin";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import type { FetchOptions } from "../../core/records/CoreCollection";
import type SearchProducts from "../SearchProducts";
import products_list_header from "./products_list_header";
import "./ProductsListHeaderView.css";

interface ProductsListHeaderViewOptions extends BaseViewOptions {
	collection: SearchProducts;
	/** Whether the hosted search found them; by default the results say so. */
	algoliaSearch?: boolean;
}

/** Says how many products were found, and leads to the filters. */
export default class ProductsListHeaderView extends BaseView<ProductsListHeaderViewOptions> {
	declare collection: SearchProducts;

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
		const { collection } = this;
		const count = collection.getNumberOfHits();
		const words = l("SEARCH->RESULTS_COUNT", { numberOfHits: count });
		if (!rendered) {
			const filtersLabel = l("FACETS->TITLE");
			setContent(this.el, products_list_header({ count, words, filtersLabel }));
		}
		this.$(".js-count").text(count);
		this.$(".js-words").text(words);
		const isFiltered = collection.isFiltered();
		// The list says it in a sentence, and there is nothing to narrow or to widen.
		this.el.classList.toggle("hide", count === 0 && !isFiltered);
		this.$(".js-filters-on").toggleClass("icon-filter-hide", !isFiltered);
	}

	/** A further page brings no other number, and no filters that were only picked. */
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
