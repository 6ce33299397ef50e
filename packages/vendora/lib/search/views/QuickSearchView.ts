/*
 * Turns typed text into a call of the products controller, and plays the opening and closing of
 * the field. The filter subview raises "filter", "active" and "cancel"; the handlers here answer
 * by searching or by setting classes on the element within animation frames. Closing has two
 * steps: one class marks its start, and after `duration` both classes go. A single timer joins the
 * two steps, so opening the field again in the meantime has to stop it.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	type Given,
	requestNextAnimationFrame,
} from "paneworks";
import { l } from "../../core/country/localizations";
import QuickSearchFilterView from "./QuickSearchFilterView";
import "./QuickSearchView.css";

interface QuickSearchViewOptions extends BaseViewOptions {
	/** The size of the place for the field, in pixels. */
	viewport?: { width: number; height: number } | null;
	/** How long the search takes to close, in milliseconds. */
	duration?: number;
	/** Whether it is always open. */
	expanded?: boolean;
	/** Whether the view is as wide as that place. */
	expandable?: boolean;
	placeholder?: string;
}

type Defaults = "duration" | "placeholder";

const VIEWPORT = { width: 280, height: 44 };

/**
 * The search field in the bar of the first pages. While it is open, it covers the page
 * below. Raises "action:start-open", "action:start-close" and "action:end-close" when it
 * opens and closes, and "change:status" (status).
 */
export default class QuickSearchView extends BaseView<QuickSearchViewOptions> {
	static readonly STATUS_DEFAULT = "default";
	static readonly STATUS_DEFAULT_MINI = "default_mini";
	static readonly STATUS_RECENT_SEARCHES = "recent_searches";
	static readonly STATUS_SEARCH_SUGGESTIONS = "search_suggestions";

	declare options: QuickSearchViewOptions &
		Given<QuickSearchViewOptions, Defaults>;
	override status: unknown = QuickSearchView.STATUS_DEFAULT;
	/**
	 * Pending from the start of closing until its end. Opening, another closing and destroying the
	 * view clear it.
	 */
	#closeTimer: ReturnType<typeof setTimeout> | undefined;
	#overlay = document.createElement("div");
	#filter: QuickSearchFilterView;

	constructor(options?: QuickSearchViewOptions) {
		super(options);
		const { placeholder, expandable, expanded } = this.options;
		if (expandable) {
			this.el.style.width = `${this.#viewport.width}px`;
			this.el.classList.toggle("quick-search-expanded", expanded);
		}
		this.#overlay.className = "quick-search-overlay js-quick-search-overlay";
		this.#filter = new QuickSearchFilterView({
			placeholder,
			cancelText: l("QUICK_SEARCH->CANCEL_TEXT"),
			clearLabel: l("QUICK_SEARCH->CLEAR_LABEL"),
		});
		this.addSubView("searchFilter", this.#filter);
		this.listenTo(this.#filter, "filter", this.onSearch);
		this.listenTo(this.#filter, "active", this.onSearchActive);
		this.listenTo(this.#filter, "cancel", this.onSearchCancel);
		// Another customer may use the phone next, so a sign-out must not leave the typed words
		// behind.
		this.listenTo(context.pubsub, "auth:logout", this.reinitialize);
		this.debounce("onOverlayClick");
	}

	override defaults() {
		return {
			...super.defaults(),
			viewport: VIEWPORT,
			duration: 300,
			expanded: false,
			expandable: false,
			placeholder: l("QUICK_SEARCH->PLACEHOLDER"),
		};
	}

	override className(): string {
		return "quick-search";
	}

	override events(): EventTable {
		return {
			"click .js-quick-search-overlay": "onOverlayClick",
			keydown: "onKeydown",
		};
	}

	override onRender(rendered: boolean): void {
		// The elements are added on the first rendering only; they stay in place when the view is
		// rendered again.
		if (!rendered) this.el.append(this.#filter.render().el, this.#overlay);
		this.adjustOverlay();
	}

	override onEnterStatus(_old: unknown, status: unknown): void {
		this.trigger("change:status", status);
	}

	onSearch(text: string): void {
		this.search(text);
	}

	onSearchActive(): void {
		this.requestAnimationFrame(() => {
			// Without this, a field opened again within 300 ms of closing would lose its classes
			// while the customer types.
			clearTimeout(this.#closeTimer);
			this.trigger("action:start-open");
			this.el.classList.remove("quick-search-before-deactivate");
			this.el.classList.add("quick-search-active");
		});
	}

	onSearchCancel(): void {
		this.requestAnimationFrame(() => {
			this.trigger("action:start-close");
			this.el.classList.add("quick-search-before-deactivate");
		});
		// Starting over keeps one pending close, however often closing is asked for.
		clearTimeout(this.#closeTimer);
		this.#closeTimer = setTimeout(() => this.#close(), this.options.duration);
	}

	onOverlayClick(): void {
		// The filter empties its field, and the closing is started here as well. Should the
		// filter's "cancel" event lead to `onSearchCancel` too, the timer merely starts again and
		// the search closes once.
		this.#filter.cancel();
		this.onSearchCancel();
	}

	/** Escape closes the search, as it closes dialogs. */
	onKeydown({ key }: JQuery.KeyDownEvent): void {
		if (key === "Escape") this.#filter.cancel();
	}

	/** Searches for a text. Letters may have accents; punctuation isn't allowed. */
	search(text: string): void {
		// A cancelled filter sends an empty text 100 ms later, which ends here without a search or
		// an error.
		if (text.trim() === "") return;
		// NFD splits a letter from its accent, and the accent is then dropped: "perché" becomes
		// "perche". This matters because `\w` below knows only a to z, digits and the underscore.
		const plain = text.normalize("NFD").replace(/\p{Diacritic}/gu, "");
		// "abito 42 " passes, while "t-shirt" and "l'abito" are refused for the hyphen and the
		// apostrophe.
		if (/[^\w\s]/.test(plain)) {
			const message = l("QUICK_SEARCH->SPECIAL_CHARS");
			context.pubsub.trigger("error", new Error(message));
			return;
		}
		const controller = requireClass("ProductsController");
		// The controller gets the text as it was typed, with accents and outer spaces; `plain`
		// serves the check alone.
		controller.openSearchProductsPage(text, this.getState());
	}

	/** Closes the search, and empties its field. */
	reinitialize(): void {
		this.changeStatus(QuickSearchView.STATUS_DEFAULT);
		this.#filter.cancel();
	}

	isActive(): boolean {
		// The class stays until the closing has ended, so a search that is just closing still
		// counts as active.
		const isOpen = this.el.classList.contains("quick-search-active");
		return this.options.expanded === true || isOpen;
	}

	hide(): void {
		this.#show(false);
	}

	show(): void {
		this.#show(true);
	}

	/** Places the cover below the field. */
	adjustOverlay(force = false): void {
		// Once the view is rendered, the cover moves only when a caller forces it, for example
		// after a change of `viewport`.
		if (this.rendered && !force) return;
		requestNextAnimationFrame(() => {
			// One pixel less than the height lets the cover overlap the field's lower edge: a
			// height of 44 gives 43px.
			this.#overlay.style.top = `${this.#viewport.height - 1}px`;
		});
	}

	override onDestroy(): void {
		// A close that is still pending would otherwise run on a destroyed view.
		clearTimeout(this.#closeTimer);
		super.onDestroy();
	}

	get #viewport() {
		return this.options.viewport ?? VIEWPORT;
	}

	#close(): void {
		this.requestAnimationFrame(() => {
			const { classList } = this.el;
			classList.remove("quick-search-before-deactivate", "quick-search-active");
			this.trigger("action:end-close");
		});
	}

	#show(isVisible: boolean): void {
		this.requestAnimationFrame(() => {
			this.el.style.opacity = isVisible ? "1" : "0";
			this.el.style.display = isVisible ? "block" : "none";
		});
	}
}
