import context, { type Context } from "ambientbox";
import { ViewStack } from "layerdeck";
import { $, type EventTable, type View } from "modelbase";
import tab_button from "../../templates/navigations/tab_button";
import tab_page from "../../templates/navigations/tab_page";
import BaseView, { type BaseViewOptions } from "../BaseView";
import State from "../utils/State";
import NavigationView, { type NavigationViewOptions } from "./NavigationView";
import "./TabBarView.css";

type Done = () => void;

/** Opens the first page of a tab, then calls `done`. */
export type TabAction = (
	context: Context,
	options: TabOptions,
	done: Done,
) => void;

export interface Tab {
	/** The tab's name, and the route that is shown with it. */
	route: string;
	action?: TabAction;
	masterDetail?: boolean;
	icon?: string;
	label?: string;
}

export interface TabOptions {
	/** Whether the tab goes back to its first page. */
	clear?: boolean;
	/** For the page in front; true stands for the first parameter of the route. */
	changeStatus?: unknown;
}

export interface TabBarViewOptions extends BaseViewOptions {
	tabs?: Tab[];
	navigationClass?: new (options: NavigationViewOptions) => View;
}

declare module "ambientbox" {
	interface Context {
		/** The state of each tab, by its route. */
		states: Record<string, State>;
	}
}

/** What a tab bar passes on to the page in front. */
interface TabPage extends View {
	onNavigate?(): void;
	changeStatus?(status: unknown): void;
	onBeforeActivate?(): void;
	onActivate?(firstTime?: boolean): void;
}

const CHANGE_STATUS_MS = 500;

/**
 * One tab a route, each with its own view stack and navigation view, above a toolbar
 * of buttons. Raises "navigate" (state of the tab, whether its stack is empty).
 */
export default class TabBarView<
	Options extends TabBarViewOptions = TabBarViewOptions,
> extends BaseView<Options> {
	/** The route of the tab in front; empty until one is. */
	_activeTab = "";
	states: Record<string, State> = {};

	constructor(options?: Options) {
		super(options);
		this.setDefaultsOptions({
			tabs: [],
			navigationClass: NavigationView,
		} satisfies TabBarViewOptions);
		for (const tab of this.#getTabs()) {
			this.states[tab.route] = this.#createState(tab);
		}
		context.states = this.states;
	}

	override className(): string {
		return `ui-tab-bar ${this.addClass()}`;
	}

	override events(): EventTable {
		return { "click .js-button": "onButtonClick" };
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const $content = $('<div class="ui-tab-bar-content">');
		const $toolbar = $('<nav class="ui-tab-bar-toolbar">');
		for (const tab of this.#getTabs()) {
			const state = this.states[tab.route];
			const $page = $(String(tab_page(tab)));
			const $button = $(String(tab_button(tab)).trim()).data("tab", tab);
			for (const view of [state?.get("navigation"), state?.get("viewstack")]) {
				if (view) $page.append(view.el);
			}
			state?.get("navigation")?.render();
			this.cache[`$${tab.route}Page`] = $page.appendTo($content);
			this.cache[`$${tab.route}Button`] = $button.appendTo($toolbar);
		}
		this.cache.$tabBarContent = $content;
		this.cache.$tabBarToolbar = $toolbar;
		if (this._activeTab) this.#show(this._activeTab, true);
		this.$el.append($content, $toolbar);
		return this;
	}

	getActiveState(): State | undefined {
		return this.states[this._activeTab];
	}

	/** The tab bar stands at once. */
	getAnimationPushDuration(): number {
		return 0;
	}

	/**
	 * Brings a tab to the front and fills it when it is empty, which alone calls back.
	 * The tab that is in front already goes back to its first page.
	 */
	navigate(route: string, options?: TabOptions | Done, callback?: Done): void {
		if (typeof options === "function") {
			this.navigate(route, {}, options);
			return;
		}
		const viewstack = this.#getViewstack(route);
		const completed = { clear: false, changeStatus: false, ...options };
		if (completed.changeStatus === true) {
			completed.changeStatus = context.params?.[0];
		}
		const previous = this._activeTab;
		if (route === previous) {
			this.clearChildViews(route);
			this.#changeStatusLater(viewstack, completed.changeStatus);
			return;
		}
		this._activeTab = route;
		const isEmpty = viewstack.size() === 0;
		this.trigger("navigate", this.states[route], isEmpty);
		const action = this.states[route]?.get("tabAction");
		if (isEmpty && typeof action === "function") {
			action(context, completed, callback ?? (() => {}));
		}
		context.page?.navigate(route);
		getPage(viewstack)?.onNavigate?.();
		this.#changeStatusLater(viewstack, completed.changeStatus);
		if (completed.clear) this.clearChildViews(route);
		if (!this.rendered) return;
		this.requestAnimationFrame(() => {
			this.#show(route, true);
			if (previous) this.#show(previous, false);
		});
	}

	/** Takes a tab back to its first page. */
	clearChildViews(route: string): void {
		const viewstack = this.#getViewstack(route);
		viewstack.clearStack(1);
		const page = viewstack.getViewActive();
		if (page instanceof BaseView) page.getState()?.trigger("clearStack");
	}

	/** Empties a tab. */
	clear(route: string): void {
		this.#getViewstack(route).clearStack();
	}

	onButtonClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		event.stopImmediatePropagation();
		const tab: Tab | undefined = $(event.currentTarget).data("tab");
		if (tab?.route) this.navigate(tab.route);
	}

	onBeforeActivate(): void {
		this.#getActivePage()?.onBeforeActivate?.();
	}

	onActivate(firstTime?: boolean): void {
		this.el.classList.remove("deactivate");
		this.#getActivePage()?.onActivate?.(firstTime);
	}

	override onDestroy(): void {
		for (const { route } of this.#getTabs())
			this.#getViewstack(route).destroy();
		super.onDestroy();
	}

	#getTabs(): Tab[] {
		return this.options.tabs ?? [];
	}

	#createState({ route, action, masterDetail }: Tab): State {
		const { navigationClass = NavigationView } = this.options;
		const viewstack = new ViewStack({ className: "viewstack" });
		const state = new State({ viewstack, tabAction: action });
		const navigation = new navigationClass({ viewstack, state, masterDetail });
		this.addSubView(`${route}Navigation`, navigation);
		return state.set("navigation", navigation);
	}

	#getViewstack(route: string): ViewStack {
		const viewstack = this.states[route]?.get("viewstack");
		if (!viewstack) throw new Error(`Cannot find state named "${route}"`);
		return viewstack;
	}

	#getActivePage(): TabPage | undefined {
		const viewstack = this.getActiveState()?.get("viewstack");
		return viewstack && getPage(viewstack);
	}

	/** Gives a page that was just opened the time to arrive. */
	#changeStatusLater(viewstack: ViewStack, status: unknown): void {
		if (!status) return;
		setTimeout(
			() => getPage(viewstack)?.changeStatus?.(status),
			CHANGE_STATUS_MS,
		);
	}

	#show(route: string, shown: boolean): void {
		const $button = this.cache[`$${route}Button`] as JQuery | undefined;
		const $page = this.cache[`$${route}Page`] as JQuery | undefined;
		$button?.toggleClass("active", shown);
		$button?.attr("aria-current", shown ? "page" : null);
		$page?.css("display", shown ? "block" : "none");
	}
}

function getPage(viewstack: ViewStack): TabPage | undefined {
	return viewstack.getViewActive();
}
