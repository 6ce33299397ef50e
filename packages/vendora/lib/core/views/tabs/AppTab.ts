import type { Context } from "ambientbox";
import type { State, Tab, TabOptions } from "paneworks";

/** A tab of the app: a button in the toolbar, and pages of its own. */
export interface AppTab extends Tab {
	/** Opens the first page in the tab that `state` belongs to, by default in the tab in front. */
	action?: (
		context: Context,
		options: TabActionOptions,
		done: () => void,
	) => void;
	badge?: string | number;
	visible?: boolean | (() => boolean);
	/** Whether the first page is built before the customer opens the tab. */
	preRender?: boolean;
	/** The name of the tab for the analysts. Without one, taps aren't reported. */
	analyticName?: string | (() => string);
	/** Whether the tab goes back to its first page whenever it is opened. */
	alwaysClearStack?: boolean;
	/** How long the pages of the former tab stay visible beneath this one, in milliseconds. */
	timeOfAppearance?: number;
}

interface TabActionOptions extends TabOptions {
	preRender?: boolean;
	state?: State;
}
