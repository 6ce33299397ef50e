import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions } from "paneworks";
import type FacetValue from "../FacetValue";
import type FacetValues from "../FacetValues";
import FacetsSizeView from "./FacetsSizeView";
import "./FacetsSizesView.css";

interface FacetsSizesViewOptions extends BaseViewOptions {
	collection: FacetValues;
}

/**
 * The sizes, side by side. Raises "sizesClick" with the view of a size that was tapped, and
 * "sizesChange" with the view of a size whose value has changed. A box shows its value, and
 * never changes by itself.
 */
export default class FacetsSizesView extends BaseView<FacetsSizesViewOptions> {
	declare collection: FacetValues;

	constructor(options: FacetsSizesViewOptions) {
		super(options);
		this.listenTo(this.collection, "change", this.onValueChange);
		this.listenTo(this.collection, "update reset", this.render);
	}

	override addClass(): string {
		return "facets-sizes";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override onRender(): void {
		const { models } = this.collection;
		for (const name of Object.keys(this.views)) this.removeSubView(name);
		for (const model of models)
			this.createSubView(nameView(model), FacetsSizeView, { model });
	}

	onClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		const tile = event.target.closest(".facets-size");
		const view = Object.values(this.views).find(({ el }) => el === tile);
		if (view) this.trigger("sizesClick", view);
	}

	onValueChange(value: FacetValue): void {
		const view = this.getSubView(nameView(value));
		if (view) this.trigger("sizesChange", view);
	}
}

function nameView({ cid }: FacetValue): string {
	return `facetSize-${cid}`;
}
