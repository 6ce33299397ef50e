import { BaseView, type BaseViewOptions } from "paneworks";
import AlgoliaSearchProducts from "../AlgoliaSearchProducts";
import type FacetSort from "../FacetSort";
import type FacetSorts from "../FacetSorts";
import type SearchProducts from "../SearchProducts";
import "./FacetsSortView.css";

/** The button of a sort order. */
class FacetSortButtonView extends BaseView<{ model: FacetSort }> {
	static {
		FacetSortButtonView.prototype.tagName = "button";
	}

	declare model: FacetSort;

	constructor(options: { model: FacetSort }) {
		super(options);
		this.listenTo(this.model, "change:selected", this.render);
	}

	/** Marks the selected order from the start, because a later change would fade in. */
	override className(): string {
		const isSelected = this.options.model.isSelected();
		return `button js-button ${isSelected ? "active" : ""}`;
	}

	override events() {
		return { click: "onClick" };
	}

	override onRender(): void {
		const isSelected = this.model.isSelected();
		this.el.textContent = String(this.model);
		this.el.classList.toggle("active", isSelected);
		this.el.ariaPressed = String(isSelected);
	}

	onClick(): void {
		this.model.set({ selected: !this.model.isSelected() });
	}
}

interface FacetsSortViewOptions extends BaseViewOptions {
	collection: FacetSorts;
	/** The results to be sorted. */
	searchCollection: SearchProducts;
}

/** The options of the library's event "update". */
interface Update {
	changes: { added: FacetSort[]; removed: FacetSort[] };
}

/** The sort orders of results, in a row. */
export default class FacetsSortView extends BaseView<FacetsSortViewOptions> {
	declare collection: FacetSorts;

	constructor(options: FacetsSortViewOptions) {
		super(options);
		const { searchCollection } = this.options;
		if (searchCollection instanceof AlgoliaSearchProducts)
			this.#fill(searchCollection);
		this.listenTo(this.collection, "update", this.onUpdate);
	}

	override addClass(): string {
		return "facets-sort overflow-scroll horizontal";
	}

	/** Scrolls the row to the selected sort order. */
	override onRender(rendered: boolean): void {
		if (rendered) return;
		this.#addButtons();
		const selected = this.collection.getSelectedSort();
		const button = this.getSubView(String(selected?.id));
		if (!button) return;
		this.requestAnimationFrame(() => {
			const [first] = this.el.children as HTMLCollectionOf<HTMLElement>;
			this.el.scrollLeft = button.el.offsetLeft - (first?.offsetLeft ?? 0);
		});
	}

	/**
	 * Replaces the buttons when an answer has other sort orders, as during the sales. Otherwise the
	 * buttons stay, and with them the focus and the scroll position.
	 */
	onUpdate(_sorts: FacetSorts, { changes }: Update): void {
		const { added, removed } = changes;
		if (!this.rendered || added.length + removed.length === 0) return;
		for (const name of Object.keys(this.views)) this.removeSubView(name);
		this.#addButtons();
	}

	#addButtons(): void {
		for (const model of this.collection.models)
			this.createSubView(String(model.id), FacetSortButtonView, { model });
	}

	/** Adds the sort orders of the hosted search, whose answers don't name them. */
	#fill(results: AlgoliaSearchProducts): void {
		const sorts = Object.entries(AlgoliaSearchProducts.getAvailableSorts());
		const lastSort = results.getLastSort();
		this.collection.reset([], { silent: true });
		this.collection.add(
			sorts.map(([code, name]) => ({
				code,
				name,
				selected: code === lastSort,
			})),
		);
	}
}
