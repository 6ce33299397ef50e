import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import type FacetValue from "../FacetValue";
import facets_size from "./facets_size";

interface FacetsSizeViewOptions extends BaseViewOptions {
	model: FacetValue;
}

/** A size that can be selected. */
export default class FacetsSizeView extends BaseView<FacetsSizeViewOptions> {
	declare model: FacetValue;

	override addClass(): string {
		return "facets-size";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { cid: id, attributes } = this.model;
		setContent(this.el, facets_size({ id, ...attributes }));
	}

	/** Waits until the click is over: after a cancelled click, the browser sets the box back to its old state. */
	showSelection(): void {
		this.requestAnimationFrame(() =>
			this.$(".js-checkbox").prop("checked", this.model.get("selected")),
		);
	}
}
