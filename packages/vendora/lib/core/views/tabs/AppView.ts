import context from "ambientbox";
import { $ } from "modelbase";
import {
	buildElement,
	html,
	TabsView,
	type TabsViewOptions,
	toDashes,
} from "paneworks";
import type { AppTab } from "./AppTab";
import {
	createTabButton,
	fillTabButton,
	type TabButtonParts,
} from "./tabButton";
import "./AppView.css";

interface AppViewOptions extends TabsViewOptions {
	tabs?: AppTab[];
}

/** The frame of the app: an area for the pages of each tab, and the toolbar over it. */
export default class AppView<
	Options extends AppViewOptions = AppViewOptions,
> extends TabsView<Options> {
	override className(): string {
		return "tab-bar";
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const $content = $('<div class="tab-bar-content">');
		const $toolbar = $(
			'<div class="tab-bar-toolbar ui-tab-bar-toolbar" role="tablist">',
		);
		for (const tab of this.getTabs()) {
			const $page = $(buildElement(createPage(tab)));
			this.cache[`$${tab.route}Page`] = $page.appendTo($content);
			this.cache[`$${tab.route}Button`] =
				createTabButton(tab).appendTo($toolbar);
			const state = this.states[tab.route];
			for (const view of [state?.get("viewstack"), state?.get("navigation")]) {
				if (view) $page.append(view.el);
			}
			state?.get("navigation")?.render();
			if (tab.preRender) {
				tab.action?.(context, { preRender: true, state }, () => {});
			}
		}
		$toolbar.one("focusin", leaveUnlessWanted);
		this.#shareToolbar();
		if (this._activeTab) this.showTabPage(this._activeTab, true);
		this.$el.append($content, $toolbar);
		return this;
	}

	/** Changes the button of a tab in the next frame. */
	updateTabButton(route: string, parts: TabButtonParts): void {
		this.requestAnimationFrame(() => {
			const button = this.#getElement(route, "Button");
			if (button) fillTabButton(button, parts);
		});
	}

	showTab(route: string, buttonOnly?: boolean): this {
		return this.enableTab(route, true, buttonOnly);
	}

	hideTab(route: string, buttonOnly?: boolean): this {
		return this.enableTab(route, false, buttonOnly);
	}

	/** Shows or hides a tab in the next frame. */
	enableTab(route: string, enabled: boolean, buttonOnly = false): this {
		this.requestAnimationFrame(() => {
			const button = this.#getElement(route, "Button");
			const page = this.#getElement(route, "Page");
			if (!button || !page) return;
			button.style.display = enabled ? "" : "none";
			this.#shareToolbar();
			if (buttonOnly) return;
			const isInFront = route === this._activeTab;
			page.style.display = enabled && isInFront ? "block" : "none";
		});
		return this;
	}

	/** The place of a tab's button in the toolbar, in pixels, for tips that point at it. */
	getButtonTab(route: string) {
		const el = this.#getElement(route, "Button");
		return {
			el,
			top: el?.offsetTop ?? 0,
			left: el?.offsetLeft ?? 0,
			width: el?.offsetWidth ?? 0,
			height: el?.offsetHeight ?? 0,
		};
	}

	/** While two tabs are visible, the one with the higher `order` covers the other. */
	protected showTabPage(route: string, shown: boolean, order?: number): void {
		const button = this.#getElement(route, "Button");
		const page = this.#getElement(route, "Page");
		if (!button || !page) return;
		button.classList.toggle("active", shown);
		button.ariaSelected = String(shown);
		page.style.display = shown ? "block" : "none";
		if (order !== undefined) page.style.zIndex = String(order);
	}

	#getElement(route: string, kind: "Button" | "Page"): HTMLElement | undefined {
		const $element = this.cache[`$${route}${kind}`] as JQuery | undefined;
		return $element?.[0];
	}

	/** Gives all visible buttons the same width. */
	#shareToolbar(): void {
		const buttons = this.getTabs()
			.flatMap(({ route }) => this.#getElement(route, "Button") ?? [])
			.filter(({ style }) => style.display !== "none");
		for (const { style } of buttons) {
			style.flexBasis = `${100 / buttons.length}%`;
		}
	}
}

/**
 * After a restart the address ends in the name of a tab, and iPhones focus the element with
 * that id. This takes the focus away again.
 */
function leaveUnlessWanted({ target }: JQuery.TriggeredEvent): void {
	const isNamed = location.hash === `#${target.id}`;
	if (isNamed && !navigator.userActivation?.hasBeenActive) target.blur();
}

function createPage({ route }: AppTab) {
	const name = toDashes(route);
	return html`<div class="tab-bar-content-page ${name} js-${name}" role="tabpanel" aria-labelledby="${route}"></div>`;
}
