import context from "ambientbox";
import { $, type EventTable } from "modelbase";
import {
	requestNextAnimationFrame,
	type TabOptions,
	type TabPage,
} from "paneworks";
import { type Optional, readOptional } from "../../helpers/readOptional";
import type { AppTab } from "./AppTab";
import AppView from "./AppView";

declare module "ambientbox" {
	interface Context {
		/** The main screen, which the first route puts in place after the first-run screens. */
		tabs: TabView;
	}
}

export interface NavigateTabOptions extends TabOptions {
	/** Whether the tab in front is opened once more, as if the customer came from another one. */
	force?: boolean;
}

type Done = () => void;

/** The number of buttons by which an arrow key moves the focus. */
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
const IN_FRONT = 10;
const BENEATH = 0;

/**
 * The main screen with the tabs of the app, each of which keeps its pages. Raises "navigate"
 * (state of the tab, whether its stack is empty).
 */
export default class TabView extends AppView {
	/** The route of the former tab. */
	_prevTab = "";
	/** The former tab, while it is still visible beneath the one in front. */
	#formerTab: { route: string; hide: () => void } | undefined;

	override events(): EventTable {
		return {
			"click .tab-bar-toolbar .js-button": "onButtonClick",
			"keydown .tab-bar-toolbar .js-button": "onButtonKey",
		};
	}

	getActiveTabName(): string {
		return this._activeTab;
	}

	/**
	 * Opens a tab. An empty one is filled by its action, which then calls `done`; in all other
	 * cases `done` isn't called. A tab that is in front already goes back to its first page.
	 */
	navigate(route: string, ...args: Optional<NavigateTabOptions, Done>): void {
		const [options, done] = readOptional(args);
		const completed: NavigateTabOptions = {
			clear: this.#findTab(route)?.alwaysClearStack ?? false,
			changeStatus: false,
			force: false,
			...options,
		};
		if (completed.changeStatus === true) {
			completed.changeStatus = context.params?.[0];
		}
		const { changeStatus: status } = completed;
		if (route !== this._activeTab || completed.force) {
			this.#bringToFront(route, completed, done);
			return;
		}
		this.clearChildViews(route);
		if (status) this.getActivePage()?.changeStatus?.(status);
	}

	/** Goes back to the former tab, if there was one. */
	back(...args: Optional<NavigateTabOptions, Done>): void {
		if (this._prevTab) this.navigate(this._prevTab, ...args);
	}

	/**
	 * Takes a tab back to its first page without any event. The stack activates that page, so
	 * it is deactivated again when another tab is in front.
	 */
	clear(route: string): void {
		const viewstack = this.getViewstack(route);
		const isReactivated = viewstack.size() > 1 && route !== this._activeTab;
		viewstack.clearStack(1);
		if (isReactivated) this.getActivePage(route)?.onDeactivate?.();
	}

	onButtonClick(event: JQuery.TriggeredEvent): void {
		const tab: AppTab = $(event.currentTarget).data("tab");
		if (!tab.route) return;
		const { analyticName } = tab;
		const tabIconName =
			typeof analyticName === "function" ? analyticName() : analyticName;
		if (tabIconName) {
			context.pubsub.trigger("analytics", "toolbar_click", { tabIconName });
		}
		this.navigate(tab.route);
	}

	onButtonKey(event: JQuery.TriggeredEvent): void {
		const { key = "", currentTarget } = event;
		if (key === "Enter" || key === " ") {
			event.preventDefault();
			currentTarget.click();
		}
		const step = STEPS[key];
		if (!step) return;
		const buttons = this.$(".tab-bar-toolbar .js-button:visible").get();
		const next = buttons.indexOf(currentTarget) + step;
		buttons.at(next % buttons.length)?.focus();
	}

	onDeactivate(): void {
		this.getActivePage()?.onDeactivate?.();
	}

	#findTab(route: string): AppTab | undefined {
		return this.getTabs().find((tab) => tab.route === route);
	}

	#bringToFront(route: string, options: NavigateTabOptions, done: Done): void {
		const isEmpty = this.getViewstack(route).size() === 0;
		const tab = this.#findTab(route);
		const { changeStatus: status } = options;
		const previous = this._activeTab;
		const leaving = this.getActivePage();
		this._prevTab = previous;
		this._activeTab = route;
		this.trigger("navigate", this.states[route], isEmpty);
		let isWaiting = false;
		const finish = () => {
			if (isWaiting && route === this._activeTab)
				notifyOfVisit(this.getActivePage());
			else if (isWaiting) this.getActivePage(route)?.onDeactivate?.();
			done();
		};
		const state = this.states[route];
		if (isEmpty) tab?.action?.(context, { ...options, state }, finish);
		context.page.navigate(route);
		if (options.clear) this.clearChildViews(route);
		const arriving = this.getActivePage();
		// The first page of a tab can come later than the tab.
		isWaiting = !arriving;
		// The first tab shows at once, since there is no former one to replace.
		if (!previous) this.showTabPage(route, true, IN_FRONT);
		requestNextAnimationFrame(() => {
			if (status) this.getActivePage(route)?.changeStatus?.(status);
			if (!this.rendered) return;
			this.requestAnimationFrame(() => {
				this.#arrive(route, arriving);
				if (!previous || previous === route) return;
				this.#leave(previous, leaving, tab?.timeOfAppearance);
			});
		});
	}

	#arrive(route: string, page: TabPage | undefined): void {
		this.showTabPage(route, true, IN_FRONT);
		// A second tap may have closed the page meanwhile.
		const arrived = page?.isDestroyed?.() ? this.getActivePage(route) : page;
		notifyOfVisit(arrived);
		this.#hideFormerTab(route);
	}

	#leave(route: string, page: TabPage | undefined, stayMs?: number): void {
		const hide = () => {
			this.showTabPage(route, false, BENEATH);
			// A move that ended later would activate a hidden page, and the scanner its camera.
			this.getViewstack(route).endMove();
			page?.onDeactivate?.();
		};
		if (stayMs === undefined) {
			hide();
			return;
		}
		this.showTabPage(route, true, BENEATH);
		this.#formerTab = { route, hide };
		this.cache.toHideTab = setTimeout(
			() =>
				this.requestAnimationFrame(() => this.#hideFormerTab(this._activeTab)),
			stayMs,
		);
	}

	/** Hides the former tab, unless it is in front again. */
	#hideFormerTab(inFront: string): void {
		clearTimeout(this.cache.toHideTab as number | undefined);
		const former = this.#formerTab;
		this.#formerTab = undefined;
		if (former && former.route !== inFront) former.hide();
	}
}

/** Tells a page that the customer has come to it by its tab. */
function notifyOfVisit(page?: TabPage): void {
	page?.onNavigate?.();
	page?.onActivate?.(false);
}
