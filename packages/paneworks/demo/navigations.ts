/*
 * Shows a tab bar with pages that open one another, up to four levels deep. `show` builds the tabs
 * and goes to the first; the action that the tabs share takes the active state and pushes a page
 * of depth 0 on that state's stack. A tap on a page's button pushes the page of the next depth
 * with the same state and stack. The depth picks the page's title and the label of its button from
 * `names`.
 */
import OsBarView from "../lib/navigations/OsBarView";
import TabBarView from "../lib/navigations/TabBarView";
import type { TabAction } from "../lib/navigations/TabsView";
import PageView, { type PageViewOptions } from "../lib/PageView";
import { html, setContent } from "../lib/utils/html";
import type State from "../lib/utils/State";
import "./bars.css";

export const title = "Pages with their bars, and tabs";

const names = ["Women", "Coats", "Belted wool coat", "Composition and care"];

/** A page that opens the next one. */
class CategoryPage extends PageView {
	readonly depth: number;

	constructor(depth: number, options: PageViewOptions) {
		super(options);
		this.depth = depth;
		const bar = new OsBarView({
			state: this.getState(),
			viewstack: this.viewstack,
			hideBackButton: depth === 0,
			left: html`<i class="icon-angle-left"></i>`,
			center: names[depth],
		});
		this.addSubView("navigationBar", bar);
		this.addEvents({ "click .open": "openNext" });
	}

	override defaults(): PageViewOptions {
		return { ...super.defaults(), deltaPageRender: -400 };
	}

	override getNavigationBar() {
		return this.getSubView("navigationBar");
	}

	override onRender(rendered: boolean): unknown {
		// Depth 1, "Coats", gets a button for "Belted wool coat". Depth 3 is the last: there is no
		// name at index 4, so that page stays without a button.
		const next = names[this.depth + 1];
		if (rendered || !next) return this;
		setContent(
			this.el,
			html`<div class="block"><button class="outline-button block-button open">${next}</button></div>`,
		);
		return this;
	}

	openNext(): void {
		const { viewstack, navigation } = this;
		const page = new CategoryPage(this.depth + 1, {
			state: this.getState(),
			viewstack,
			navigation,
		});
		viewstack?.pushView(page, { animated: true });
	}
}

/** Opens the first page of the active tab. */
const openFirst: TabAction = (_context, _options, done) => {
	const state = tabs?.getActiveState();
	if (state) openIn(state);
	done();
};

/**
 * Set by `show` before it navigates, since `openFirst` reads it when a tab's action runs and opens
 * nothing without it.
 */
let tabs: TabBarView | undefined;

function openIn(state: State): void {
	const page = new CategoryPage(0, { state, animated: false });
	state.get("viewstack")?.pushView(page);
}

export function show(stage: HTMLElement): void {
	const place = document.createElement("div");
	place.className = "showcase-page";
	stage.append(place);
	tabs = new TabBarView({
		tabs: [
			{ route: "home", label: "Home", icon: "icon-home-calvory" },
			{ route: "wishlist", label: "Wishlist", icon: "icon-wishlist" },
			{ route: "cart", label: "Shopping cart", icon: "icon-cart" },
			{ route: "menu", label: "More", icon: "icon-menu-plus" },
		].map((tab) => ({ ...tab, action: openFirst })),
	});
	place.append(tabs.render().el);
	tabs.navigate("home");
}
