import context from "ambientbox";
import type { BusEvents } from "busline";
import { $, View } from "modelbase";
import {
	addContent,
	focusTitle,
	type Markup,
	PageView,
	type PageViewOptions,
} from "paneworks";
import CoreBarView from "./bars/CoreBarView";
import { closeWithCustomer } from "./closeWithCustomer";
import load_failure from "./waiting/load_failure";
import { tellLongWait } from "./waiting/tellLongWait";

export interface CorePageOptions extends PageViewOptions {
	/** Whether the content scrolls as a whole. On a page with a list, only the list scrolls. */
	autoScroll?: boolean;
}

/** An event for the analysts that has no values. */
type VisitEvent = Extract<
	BusEvents["analytics"],
	[key: string, screen?: string | null]
>[0];

/**
 * The content is built this much before the page has moved in. This is longer than the move, so
 * the content is built at its start.
 */
const RENDER_AHEAD_MS = 400;

/**
 * The base of the shop's pages: a bar, and below it `cache.content`, which a subclass fills.
 */
export default class CorePage<
	Options extends CorePageOptions = CorePageOptions,
> extends PageView<Options> {
	declare cache: { content: HTMLElement; $content: JQuery } & Record<
		string,
		unknown
	>;
	/**
	 * Whether the page closes when the customer signs out, together with the dialog that it
	 * may stand in. Only a page without anything personal on it says false.
	 */
	readonly isPrivate: boolean = true;
	/** Whether the page, with what was typed or chosen on it, stays when only the session was lost. */
	readonly keepsDraft: boolean = false;
	/** The analysts get this event when the page opens, and not when the customer comes back to it. */
	readonly visitEvent?: VisitEvent;
	bar?: View;
	/**
	 * The message about a failed load. If the page is rendered only after the failure, it must show
	 * the message then.
	 */
	#loadFailure: Markup | undefined;

	constructor(options?: Options) {
		super(options);
		const content = document.createElement("div");
		content.className = "content-page";
		content.classList.toggle(
			"overflow-scroll",
			this.options.autoScroll === true,
		);
		Object.assign(this.cache, { content, $content: $(content) });
		// The button of a failed load goes away while the page tries again.
		this.el.addEventListener("click", ({ target }) => {
			const isRetry =
				target instanceof Element && target.closest(".load-failure .js-retry");
			if (isRetry) focusTitle(this);
		});
		closeWithCustomer(this, () => {
			const dialog = this.getState()?.get("dialog");
			if (dialog) dialog.close();
			else this.viewstack?.popView(this);
		});
	}

	override defaults(): CorePageOptions {
		return {
			...super.defaults(),
			autoScroll: true,
			deltaPageRender: -RENDER_AHEAD_MS,
		};
	}

	/** The name of the screen for the analysts. */
	getName?(): string | null;

	override getNavigationBar(): this["bar"] {
		return this.bar;
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const bar = this.#getBar();
		if (bar) {
			this.showSubView("navigationBar", bar);
			const hasSearch = bar instanceof CoreBarView && bar.options.search;
			if (hasSearch) this.el.classList.add("has-search-navigation-bar");
		}
		this.el.append(this.cache.content);
		return this;
	}

	override onAfterRender(): void {
		const failure = this.#loadFailure;
		if (failure && this.$(".load-failure").length === 0)
			addContent(this.cache.content, failure);
	}

	/** A page with an open quick search stays inactive. */
	override onActivate(firstTime: boolean): void {
		if (this.#getSearchingBar()) this.placeFocus(firstTime);
		else super.onActivate(firstTime);
		if (!firstTime) return;
		tellLongWait(this.el);
		if (this.visitEvent) context.pubsub.trigger("analytics", this.visitEvent);
	}

	/** Returns whether the quick search was open. */
	closeQuickSearch(): boolean {
		const bar = this.#getSearchingBar();
		bar?.closeQuickSearch();
		return bar !== undefined;
	}

	/** Shows that the content couldn't be loaded. The page listens to "click .js-retry" and tries again. */
	protected showLoadFailure(message?: string): void {
		this.hideLoadFailure();
		this.#loadFailure = load_failure(message);
		addContent(this.cache.content, this.#loadFailure);
	}

	protected hideLoadFailure(): void {
		this.#loadFailure = undefined;
		this.$(".load-failure").remove();
	}

	#getSearchingBar(): CoreBarView | undefined {
		const bar = this.#getBar();
		const isSearching = bar instanceof CoreBarView && bar.isQuickSearchOpened();
		return isSearching ? bar : undefined;
	}

	#getBar(): View | undefined {
		const bar = this.getNavigationBar() ?? this.getBarView();
		return bar instanceof View ? bar : undefined;
	}
}
