/*
 * Builds the page on which a customer sorts and filters the results of a search. The constructor
 * makes the title bar and the row of sort orders, and the first render puts that row and a field
 * for each facet to be shown into the template. From then on the page follows the facets: one that
 * is added gets a field, and one that is removed loses it. Choices go straight into the facet
 * values that the page shares with the results; the page itself starts no search.
 */
import context from "ambientbox";
import {
	html,
	LookupField,
	PageView,
	type PageViewOptions,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { getCurrencySettings } from "../../core/helpers/currency";
import CoreBarView from "../../core/views/bars/CoreBarView";
import RangeField from "../../core/views/widgets/range/RangeField";
import type { StepKind } from "../../core/views/widgets/range/stepMarks";
import Facet from "../Facet";
import { getResultsName } from "../reportResults";
import type SearchProducts from "../SearchProducts";
import type FacetsSizeView from "./FacetsSizeView";
import FacetsSortView from "./FacetsSortView";
import facets_page from "./facets_page";
import "./FacetsPage.css";

interface FacetsPageOptions extends PageViewOptions {
	/** The results, with the selected filters. */
	collection: SearchProducts;
}

/** The sort orders and the filters of results. Raises "close". */
export default class FacetsPage extends PageView<FacetsPageOptions> {
	declare collection: SearchProducts;

	constructor(options: FacetsPageOptions) {
		super(options);
		const { collection } = this;
		const bar = new CoreBarView({
			addClass: "facets-page-bar back-bar",
			title: l("FACETS->TITLE"),
			left: html`<i class="icon-cross js-close"></i>`,
			back: false,
		});
		const { sorts, facets } = collection;
		const sort = new FacetsSortView({
			collection: sorts,
			searchCollection: collection,
		});
		this.addSubView("navigationBar", bar);
		this.addSubView("facetsSort", sort);
		this.listenTo(bar, "leftClick", () => this.trigger("close"));
		// Before the first render there is no place for a field yet. A facet that comes this early
		// isn't lost, because onRender goes through all the models.
		this.listenTo(facets, "add", (facet: Facet) => {
			if (this.rendered) this.addFacet(facet);
		});
		// This works because addFacet's helpers name each field with String(facet.id). Under
		// another name, the field of a removed facet would stay on the page.
		this.listenTo(facets, "remove", ({ id }: Facet) =>
			this.removeSubView(String(id)),
		);
	}

	override addClass(): string {
		return "facets-page overflow-scroll";
	}

	/** The name of the screen for the analysts. */
	getName(): string {
		return getResultsName(this.collection);
	}

	override getNavigationBar(): CoreBarView | undefined {
		return this.getSubView<CoreBarView>("navigationBar");
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		// Coming back to the page isn't reported again.
		if (!firstTime) return;
		const isCategory = Boolean(this.collection.getLastCategoryCode());
		const name = isCategory ? "category_facets" : "search_facets";
		context.pubsub.trigger("analytics", name);
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		// The template must come first: the sort row and the fields look up their places in it by
		// class.
		setContent(this.el, facets_page());
		const sort = this.getSubView("facetsSort");
		if (sort) this.$(".facets-title-sort").after(sort.render().el);
		for (const facet of this.collection.facets.models) this.addFacet(facet);
	}

	addFacet(facet: Facet): void {
		// A facet that isn't shown, or whose type is none of these three, gets no field and raises
		// no error.
		if (!facet.isShown()) return;
		switch (facet.getType()) {
			case Facet.FACET_TYPE_PRICE:
				this.#addPrice(facet);
				break;
			case Facet.FACET_TYPE_SIZE:
				this.#addSizes(facet);
				break;
			case Facet.FACET_TYPE_LOOKUP:
				this.#addLookup(facet);
		}
	}

	/** Applies a selected range that the field hasn't reported yet. */
	applyPendingRanges(): void {
		for (const view of Object.values(this.views))
			if (view instanceof RangeField) view.triggerEvent();
	}

	#addPrice(facet: Facet): void {
		const values = facet.getValues();
		const options = {
			model: facet,
			label: l("FACETS->PRICE"),
			handleLabels: [l("FACETS->LOWEST_PRICE"), l("FACETS->HIGHEST_PRICE")] as [
				string,
				string,
			],
			prefix: `${getCurrencySettings().symbol} `,
			color: "var(--sun)",
			stepIndicatorShow: ["inner", "outer", "bound"] as StepKind[],
		};
		const name = String(facet.id);
		const place = ".price-container";
		const field = this.createSubView(name, "RangeField", options, place);
		field.listenTo(values, "update", () => field.updateValues());
		// The handles report positions in the list of values, not prices. With values whose ids
		// are 10, 20, 50 and 100, handles at 1 and 3 become selectRange(20, 100).
		this.listenTo(field, "change", (low: number, high: number) => {
			// "Empty filters" has moved the handles: there is nothing to select.
			const isShown =
				low === values.getSelectedMinIndex() &&
				high === values.getSelectedMaxIndex();
			if (isShown) return;
			const [from, to] = [low, high].map((at) => Number(values.at(at)?.id));
			values.selectRange(from ?? 0, to ?? 0);
		});
	}

	#addSizes(facet: Facet): void {
		const sizes = this.createSubView(
			String(facet.id),
			"FacetsSizesView",
			{ collection: facet.getValues() },
			".sizes-container",
		);
		// A tap only flips the model. The change comes back from FacetsSizesView as "sizesChange",
		// and showSelection then sets the box from the model, so a selection that is changed from
		// elsewhere reaches the box in the same way.
		this.listenTo(sizes, "sizesClick", ({ model }: FacetsSizeView) =>
			model.set({ selected: !model.get("selected") }),
		);
		this.listenTo(sizes, "sizesChange", (size: FacetsSizeView) =>
			size.showSelection(),
		);
	}

	#addLookup(facet: Facet): void {
		const options = {
			field: String(facet.id),
			label: String(facet),
			collection: facet.getValues(),
			searchPlaceholder: l("FACETS->SEARCH_PLACEHOLDER"),
			searchCancelText: "",
			placeholders: context.device.isTablet() ? 40 : 20,
			lookupNavigationBarClassName: "facets-lookup-page-bar back-bar",
			lookupPageClassName: "facets-page-lookup-content",
			lookupPageItemsPerRow: 2,
			animatePreviousView: this.options.animated,
			lookupNavigationBarLeft: html`<i class="icon-angle-left"></i>`,
		};
		const name = String(facet.id);
		this.createSubView(name, LookupField, options, ".list-container");
	}
}
