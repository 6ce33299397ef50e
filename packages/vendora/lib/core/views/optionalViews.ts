import type { BaseView } from "paneworks";

/** Raises "action:start-open", "action:start-close" and "change:status" (status). */
export interface QuickSearch extends BaseView {
	/** Back to how it was at first, without a text. */
	reinitialize(): unknown;
}
