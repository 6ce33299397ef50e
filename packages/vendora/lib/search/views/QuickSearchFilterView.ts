import { SearchFilterView } from "paneworks";

const CLEARED_WAIT_MS = 100;

/** A search field that loses its text when it closes. */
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
