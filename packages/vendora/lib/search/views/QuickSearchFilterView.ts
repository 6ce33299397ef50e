import { SearchFilterView } from "paneworks";

const CLEARED_WAIT_MS = 100;

/** A search box that is empty when it is left. */
export default class QuickSearchFilterView extends SearchFilterView {
	override cancel(): void {
		if (!this.input) return;
		this.input.value = "";
		this._filter = "";
		this._updateClear();
		setTimeout(() => this.trigger("filter", ""), CLEARED_WAIT_MS);
		super.cancel();
	}
}
