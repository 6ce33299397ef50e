import type { Context } from "ambientbox";
import type { State, Tab, TabOptions } from "paneworks";

/** A tab of the app: a button in the toolbar, and pages of its own. */
export interface AppTab extends Tab {
	/** Pushes the first page on the state given, else on that of the tab in front. */
	action?: (
		context: Context,
		options: TabActionOptions,
		done: () => void,
	) => void;
	badge?: string | number;
	visible?: boolean | (() => boolean);
	/** Whether the first page is built before anybody comes to the tab. */
	preRender?: boolean;
	/** What analytics call the tab; without a name a tap isn't reported. */
	analyticName?: string | (() => string);
	/** Whether the tab shows its first page whenever it comes to the front. */
	alwaysClearStack?: boolean;
	/** How long the pages of the tab that is left stay beneath, in milliseconds. */
	timeOfAppearance?: number;
}

interface TabActionOptions extends TabOptions {
	preRender?: boolean;
	state?: State;
}
