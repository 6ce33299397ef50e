import type { BaseView } from "paneworks";

interface QuickSearchOptions {
	placeholder: string;
	/** The size of the field's box, in pixels. */
	viewport: { width: number; height: number };
}

/** Raises "action:start-open", "action:start-close" and "change:status" (status). */
export interface QuickSearch extends BaseView {
	/** Back to how it was at first, without a text. */
	reinitialize(): unknown;
}

/**
 * Views of other features that the shared ones show where they are registered, and
 * leave out where they aren't. A feature that declares its own takes the place of
 * the line here.
 */
declare module "classbin" {
	interface Classes {
		QuickSearchView?: new (options: QuickSearchOptions) => QuickSearch;
		PromoBoxView?: new () => BaseView;
	}
}
