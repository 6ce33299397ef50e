import context from "ambientbox";
import { getClass } from "classbin";
import {
	focusTitle,
	type Given,
	PageView,
	ScrollBarView,
	type ScrollBarViewOptions,
} from "paneworks";
import { l } from "../../country/localizations";
import type { QuickSearch } from "../optionalViews";

export interface SearchableBarOptions extends ScrollBarViewOptions {
	/** Whether the bottom row has the quick search. */
	search?: boolean;
	/** The page of the bar, which a bar with a quick search needs. */
	parentPage?: PageView | null;
	/** In pixels. */
	bottomSideHeight?: number;
	/** The size of the search field, in pixels. On phones it is as wide as the screen. */
	quickSearchViewport?: { width: number; height: number };
}

/**
 * A bar that can have the quick search in its bottom row. An open quick search takes the whole
 * bar and makes the page inactive. Raises "search-open", and "quick-search:change:status"
 * (status).
 */
export default class SearchableBar<
	Options extends SearchableBarOptions = SearchableBarOptions,
> extends ScrollBarView<Options> {
	declare options: ScrollBarView<Options>["options"] &
		Given<SearchableBarOptions, "bottomSideHeight">;
	#wrapper = document.createElement("div");
	#resizeMode: Options["resize"];
	#isSearching = false;
	/** Whether the page goes back to its first state. The bottom row is shown then. */
	#isReinitializing = false;

	constructor(options?: Options) {
		super(options);
		this.#resizeMode = this.options.resize;
		if (this.options.search) this.#addQuickSearch();
	}

	override defaults(): SearchableBarOptions {
		return {
			...super.defaults(),
			search: false,
			parentPage: null,
			bottomSideHeight: 60,
			quickSearchViewport: { width: 240, height: 0 },
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { bottom } = this.cache;
		if (bottom) bottom.style.display = this.options.bottom ? "block" : "none";
		const quickSearch = this.#getQuickSearch();
		if (quickSearch) this.#wrapper.append(quickSearch.render().el);
		return this;
	}

	onQuickSearchChangeStatus(status: string): void {
		this.trigger("quick-search:change:status", status);
	}

	onQuickSearchOpen(): void {
		this.requestAnimationFrame(() => {
			if (this.#isSearching) return;
			this.#showSearching(true);
			this.expandBottom();
			this.trigger("search-open");
			this.options.parentPage?.onDeactivate({ closeKeyboard: false });
		});
	}

	/** Activates the page again, but not as if it were opened for the first time. */
	onQuickSearchClose(): void {
		this.requestAnimationFrame(() => {
			if (!this.#isSearching) return;
			this.#showSearching(false);
			this.options.resize = this.#resizeMode;
			this.collapseBottom();
			const { parentPage } = this.options;
			parentPage?.onActivate(false);
			// The field has lost the focus, and would open the search again.
			const isLost = document.activeElement === document.body;
			if (parentPage && isLost) focusTitle(parentPage);
		});
	}

	isQuickSearchOpened(): boolean {
		return this.#isSearching;
	}

	closeQuickSearch(): void {
		this.#getQuickSearch()?.reinitialize();
	}

	/** Moves the bottom row up over the sides of the bar. */
	expandBottom(): void {
		this.options.resize = false;
		this.resize("reset", 1, false);
		this.changeStatus(ScrollBarView.STATUS_SCROLL_UP);
	}

	/** Moves the bottom row back below the sides of the bar. */
	collapseBottom(): void {
		this.resize(this.#isReinitializing ? "reset" : this.#resizeMode, 1, false);
		this.#isReinitializing = false;
	}

	/** Empties and closes the quick search, for a page that goes back to its first state. */
	reinitializeQuickSearch(): void {
		this.#isReinitializing = true;
		this.closeQuickSearch();
	}

	#addQuickSearch(): void {
		const { scrollElement, parentPage, bottomSideHeight } = this.options;
		if (!scrollElement) throw new Error("Scroll element not found!");
		if (!(parentPage instanceof PageView)) {
			throw new Error("Parent page not found!");
		}
		const QuickSearchView = getClass("QuickSearchView");
		this.options.search = QuickSearchView !== undefined;
		if (!QuickSearchView) return;
		const { device } = context;
		const { width = 0 } = device.isSmartphone()
			? device.getViewport()
			: { ...this.options.quickSearchViewport };
		const viewport = { width, height: bottomSideHeight };
		const quickSearch = new QuickSearchView({
			placeholder: l("QUICK_SEARCH->PLACEHOLDER"),
			viewport,
		});
		this.listenTo(quickSearch, "change:status", this.onQuickSearchChangeStatus);
		this.listenTo(quickSearch, "action:start-open", this.onQuickSearchOpen);
		this.listenTo(quickSearch, "action:start-close", this.onQuickSearchClose);
		quickSearch.el.addEventListener("focusout", ({ relatedTarget }) =>
			this.#onSearchLeave(relatedTarget),
		);
		this.#guardPage(quickSearch.el);
		this.addSubView("quickSearch", quickSearch);
		this.#wrapper.className = "quick-search-wrapper js-quick-search-wrapper";
		this.options.bottom = this.#wrapper;
		this.el.classList.add("search-navigation-bar");
	}

	/** Closes the quick search when the focus moves on to the page. */
	#onSearchLeave(target: EventTarget | null): void {
		const quickSearch = this.#getQuickSearch();
		const { parentPage } = this.options;
		if (!(target instanceof Node) || quickSearch?.el.contains(target)) return;
		if (parentPage?.el.contains(target)) this.closeQuickSearch();
	}

	#getQuickSearch(): QuickSearch | undefined {
		return this.getSubView<QuickSearch>("quickSearch");
	}

	/** The Tab key moves the focus into the page, so the page must be usable again before that. */
	#guardPage(quickSearch: HTMLElement): void {
		quickSearch.addEventListener("keydown", ({ key }) => {
			if (key === "Tab") this.#setOutOfReach(false);
		});
		quickSearch.addEventListener("focusin", () =>
			this.#setOutOfReach(this.#isSearching),
		);
	}

	/** The open quick search darkens the rest of the page, which then can't be used. */
	#setOutOfReach(isDark: boolean): void {
		for (const part of this.options.parentPage?.el.children ?? [])
			if (part instanceof HTMLElement && !part.contains(this.el))
				part.inert = isDark;
	}

	#showSearching(searching: boolean): void {
		this.#isSearching = searching;
		this.#setOutOfReach(searching);
		this.#wrapper.classList.toggle("search-active", searching);
		this.cache.bottomBackground?.classList.toggle("search-active", searching);
	}
}
