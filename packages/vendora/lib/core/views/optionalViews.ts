import type { BaseView } from "paneworks";

/** Raises "action:start-open", "action:start-close" and "change:status" (status). */
export interface QuickSearch extends BaseView {
	/** Empties and closes it. */
	reinitialize(): unknown;
}
