import type { BaseView } from "paneworks";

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
		PromoBoxView?: new () => BaseView;
	}
}
