import context, { type Context } from "ambientbox";
import { ViewStack } from "layerdeck";
import type { View } from "modelbase";
import BaseView, { type BaseViewOptions, type Given } from "../BaseView";
import State from "../utils/State";
import NavigationView, { type NavigationViewOptions } from "./NavigationView";
import "./TabsView.css";

/** Opens the first page of a tab, then calls `done`. */
export type TabAction = (
	context: Context,
	options: TabOptions,
	done: () => void,
) => void;

export interface Tab {
	/** The name of the tab, which is also its route. */
	route: string;
	action?: TabAction;
	masterDetail?: boolean;
	icon?: string;
	label?: string;
}

export interface TabOptions {
	/** Whether the tab goes back to its first page. */
	clear?: boolean;
	/** The status for the top page. With true it is the first parameter of the route. */
	changeStatus?: unknown;
}

export interface TabsViewOptions extends BaseViewOptions {
	tabs?: Tab[];
	/** With false the pages show their own bars. */
	navigation?: boolean;
	navigationClass?: new (options: NavigationViewOptions) => View;
}

declare module "ambientbox" {
	interface Context {
		/** The states of the tabs by route. */
		states: Record<string, State>;
	}
}

declare module "../utils/State" {
	interface StateAttributes {
		/** Opens the first page of an empty tab. */
		tabAction: TabAction;
		tabOptions: Tab;
	}
}

/** The methods of a page that its tab calls. */
export interface TabPage extends View {
	/** Called when the customer opens the tab of the page. */
	onNavigate?(): void;
	changeStatus?(status: unknown): void;
	onBeforeActivate?(): void;
	onActivate?(firstTime?: boolean): void;
	onDeactivate?(): void;
	isDestroyed?(): boolean;
}

/**
 * Gives each tab a state with its own view stack. When this view is activated, so is the top page
 * of the tab that is shown.
 */
export default class TabsView<
	Options extends TabsViewOptions = TabsViewOptions,
> extends BaseView<Options> {
	declare options: Options & Given<TabsViewOptions, "navigationClass">;
	/** The route of the tab that is shown. Empty at the beginning. */
	_activeTab = "";
	states: Record<string, State> = {};

	constructor(options?: Options) {
		super(options);
		for (const tab of this.getTabs()) {
			this.states[tab.route] = this.#createState(tab);
		}
		context.states = this.states;
	}

	override defaults(): TabsViewOptions {
		return {
			...super.defaults(),
			tabs: [],
			navigationClass: NavigationView,
		};
	}

	getTabs(): NonNullable<Options["tabs"]> {
		return this.options.tabs ?? [];
	}

	getActiveState(): State | undefined {
		return this.states[this._activeTab];
	}

	/** Tabs don't move in. */
	getAnimationPushDuration(): number {
		return 0;
	}

	/** Closes all pages of a tab but the first. */
	clearChildViews(route: string): void {
		const viewstack = this.getViewstack(route);
		viewstack.clearStack(1);
		const page = viewstack.getViewActive();
		if (page instanceof BaseView) page.getState()?.trigger("clearStack");
	}

	onBeforeActivate(): void {
		this.getActivePage()?.onBeforeActivate?.();
	}

	onActivate(firstTime?: boolean): void {
		this.el.classList.remove("deactivate");
		this.getActivePage()?.onActivate?.(firstTime);
	}

	override onDestroy(): void {
		for (const { route } of this.getTabs()) this.getViewstack(route).destroy();
		super.onDestroy();
	}

	protected getViewstack(route: string): ViewStack {
		const viewstack = this.states[route]?.get("viewstack");
		if (!viewstack) throw new Error(`Cannot find state named "${route}"`);
		return viewstack;
	}

	/** The top page of a tab. By default it is the tab that is shown. */
	protected getActivePage(route = this._activeTab): TabPage | undefined {
		return this.states[route]?.get("viewstack")?.getViewActive();
	}

	#createState(tab: Tab): State {
		const { navigation, navigationClass } = this.options;
		const { route, action, masterDetail } = tab;
		const viewstack = new ViewStack({ className: "viewstack" });
		const state = new State({ viewstack, tabAction: action, tabOptions: tab });
		if (navigation === false) return state;
		const bars = new navigationClass({ viewstack, state, masterDetail });
		this.addSubView(`${route}Navigation`, bars);
		return state.set("navigation", bars);
	}
}
