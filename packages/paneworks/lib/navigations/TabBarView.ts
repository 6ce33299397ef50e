import context from "ambientbox";
import { $, type EventTable } from "modelbase";
import tab_button from "../../templates/navigations/tab_button";
import tab_page from "../../templates/navigations/tab_page";
import TabsView, {
	type Tab,
	type TabOptions,
	type TabsViewOptions,
} from "./TabsView";
import "./TabBarView.css";
import { buildElement } from "../utils/html";

type Done = () => void;

const CHANGE_STATUS_MS = 500;

/**
 * Shows the pages of one tab at a time above a toolbar with the tabs. Each tab has its own
 * navigation view. Raises "navigate" (state of the tab, whether its stack is empty).
 */
export default class TabBarView<
	Options extends TabsViewOptions = TabsViewOptions,
> extends TabsView<Options> {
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
		for (const tab of this.getTabs()) {
			const state = this.states[tab.route];
			const $page = $(buildElement(tab_page(tab)));
			const $button = $(buildElement(tab_button(tab))).data("tab", tab);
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

	/**
	 * Shows a tab. When the tab is empty, its first page opens, and `callback` is called afterwards.
	 * Otherwise `callback` isn't called. A tab that is shown already goes back to its first page.
	 */
	navigate(route: string, options?: TabOptions | Done, callback?: Done): void {
		if (typeof options === "function") {
			this.navigate(route, {}, options);
			return;
		}
		const viewstack = this.getViewstack(route);
		const completed = { clear: false, changeStatus: false, ...options };
		if (completed.changeStatus === true) {
			completed.changeStatus = context.params?.[0];
		}
		const previous = this._activeTab;
		if (route === previous) {
			this.clearChildViews(route);
			this.#changeStatusLater(route, completed.changeStatus);
			return;
		}
		this._activeTab = route;
		const isEmpty = viewstack.size() === 0;
		this.trigger("navigate", this.states[route], isEmpty);
		const action = this.states[route]?.get("tabAction");
		if (isEmpty) action?.(context, completed, callback ?? (() => {}));
		context.page?.navigate(route);
		this.getActivePage()?.onNavigate?.();
		this.#changeStatusLater(route, completed.changeStatus);
		if (completed.clear) this.clearChildViews(route);
		if (!this.rendered) return;
		this.requestAnimationFrame(() => {
			this.#show(route, true);
			if (previous) this.#show(previous, false);
		});
	}

	/** Closes all pages of a tab. */
	clear(route: string): void {
		this.getViewstack(route).clearStack();
	}

	/** Ignores buttons of a page, which can have the same class. */
	onButtonClick(event: JQuery.TriggeredEvent): void {
		const tab: Tab | undefined = $(event.currentTarget).data("tab");
		if (!tab) return;
		event.preventDefault();
		event.stopImmediatePropagation();
		if (tab.route) this.navigate(tab.route);
	}

	/** Waits until a page that was just opened is there. */
	#changeStatusLater(route: string, status: unknown): void {
		if (!status) return;
		setTimeout(
			() => this.getActivePage(route)?.changeStatus?.(status),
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
