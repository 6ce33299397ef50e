import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import {
	debounceTrailing,
	NavigationModalView,
	type NavigationModalViewOptions,
	NavigationView,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
import AlgoliaSearchProducts from "../AlgoliaSearchProducts";
import type SearchProducts from "../SearchProducts";
import { DEFAULT_SORT } from "../SearchProducts";
import FacetsPage from "./FacetsPage";
import "./FacetsModal.css";

interface FacetsModalOptions extends NavigationModalViewOptions {
	collection: SearchProducts;
	/** Whether the results come from the hosted search; by default their class tells. */
	algoliaSearch?: boolean;
}

interface SearchAgain {
	filters?: unknown;
	done?: (failure?: unknown) => void;
}

/** Quick changes of the sort order lead to a single search. */
const SORT_WAIT_MS = 300;

/**
 * Sorts and filters results. Selected filters stay selected when the dialog closes, but the
 * results are filtered only when the customer applies them. A sort order applies at once.
 */
export default class FacetsModal extends NavigationModalView<FacetsModalOptions> {
	declare collection: SearchProducts;
	#page: FacetsPage;
	/** The sort order of the results, or of the search that is under way. */
	#sort: string;
	readonly #orderLater = debounceTrailing(
		(sort: string) => this.#sortBy(sort),
		SORT_WAIT_MS,
	);

	constructor(options: FacetsModalOptions) {
		super(options);
		const { collection } = this;
		this.#page = new FacetsPage({
			state: this.getState(),
			collection,
			animated: false,
			swipeBack: false,
		});
		this.addSubView("facetsPage", this.#page);
		this.#sort = this.#getPickedSort();
		this.listenTo(this.#page, "close", this.close);
		this.listenTo(
			collection.sorts,
			"change:selected",
			this.onSortSelectedChange,
		);
		const viewstack = this.getSubView<ViewStack>("viewstack");
		if (viewstack) this.listenTo(viewstack, "pushed popped", this.#showButtons);
	}

	override defaults() {
		return {
			...super.defaults(),
			algoliaSearch: this.options.collection instanceof AlgoliaSearchProducts,
			navigationViewClass: NavigationView,
			buttons: {
				clearFilters: l("FACETS->REMOVE_FILTERS_BUTTON"),
				confirm: l("FACETS->APPLY_FILTERS_BUTTON"),
				applyFilter: l("FACETS->APPLY_FILTER"),
			},
		};
	}

	override addClass(): string {
		return "facets-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		this.$(".clearFilters").addClass("block-button secondary-button");
		this.$(".confirm, .applyFilter").addClass("block-button primary-button");
		this.getState()?.get("viewstack")?.pushView(this.#page);
		return this;
	}

	onClearFilters(): void {
		this.collection.clearFilters();
	}

	onConfirm(): void {
		this.confirm();
	}

	onApplyFilter(): void {
		this.confirm();
	}

	override onCancel(): void {
		this.close();
	}

	/**
	 * Leaves out changes that come from an answer: each answer selects its own sort order,
	 * which may be an older one.
	 */
	onSortSelectedChange(
		_sort: unknown,
		_isSelected: boolean,
		{ merge }: { merge?: boolean },
	): void {
		if (!merge) this.#orderLater(this.#getPickedSort());
	}

	/**
	 * Goes back from the values of a facet to the first page, and from there to the filtered
	 * results.
	 */
	confirm(): void {
		const viewstack = this.getState()?.get("viewstack");
		if (viewstack && viewstack.size() > 1) {
			viewstack.popView(undefined, { animated: true });
			return;
		}
		this.#page.applyPendingRanges();
		this.#orderLater.cancel();
		this.#reportFilters();
		this.applyFilters(this.#getPickedSort(), {
			filters: this.collection.getFilters(),
			done: (failure) => {
				if (!failure) this.close();
			},
		});
	}

	/**
	 * Searches again with a sort order. The hosted search has to be given the filters; the
	 * back end's list adds all selected ones itself.
	 */
	applyFilters(sort: string, { filters, done }: SearchAgain = {}): void {
		const { collection } = this;
		const lastSort = this.#sort;
		const data = this.options.algoliaSearch ? { filters, sort } : { sort };
		this.#sort = sort;
		sendCovered(
			(handlers) => collection.fetch({ data, silent: true, ...handlers }),
			() => {
				this.#showSort();
				// Scrolls the list to its top.
				collection.trigger("reset", collection, {});
				done?.();
			},
			(failure) => {
				// The results keep the sort order that they had.
				if (this.#sort === sort) this.#sort = lastSort;
				this.#showSort();
				done?.(failure);
			},
		);
	}

	/** Searches again with the sort order. This also applies the filters that are selected so far. */
	#sortBy(sort: string): void {
		if (sort === this.#sort) {
			this.#showSort();
			return;
		}
		this.#page.applyPendingRanges();
		this.applyFilters(sort, { filters: this.collection.getFilters() });
	}

	#getPickedSort(): string {
		const { collection } = this;
		const sorts = collection.getSorts();
		if (typeof sorts === "string") return sorts;
		return sorts.getSelectedSort()?.get("code") ?? DEFAULT_SORT;
	}

	#showSort(): void {
		this.collection.sorts.get(this.#sort)?.set({ selected: true });
	}

	/** The style sheet shows the buttons that belong to the page on top. */
	#showButtons(): void {
		const index = (this.getState()?.get("viewstack")?.size() ?? 0) - 1;
		this.cache.$toolbar?.attr("data-page-stack-index", index);
	}

	#reportFilters(): void {
		const { collection } = this;
		const isCategory = Boolean(collection.getLastCategoryCode());
		const filters = collection.facets.getAnalyticsFilters();
		const name = isCategory ? "category_facets_apply" : "search_facets_apply";
		context.pubsub.trigger("analytics", name, { filters });
	}
}
