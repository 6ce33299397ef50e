import { Move } from "layerdeck";
import type { Collection, Model } from "modelbase";
import { throttle } from "underscore";
import type BaseView from "../BaseView";
import OsBarView, { type OsBarViewOptions } from "../navigations/OsBarView";
import PageView, { type PageViewOptions } from "../PageView";
import { type Content, html } from "../utils/html";
import { words } from "../utils/search";
import LookupListView from "./LookupListView";
import SearchFilterView from "./SearchFilterView";
import "./LookupPage.css";

export interface LookupPageOptions extends PageViewOptions {
	/** The models to pick from. */
	collection?: Collection;
	title?: Content;
	searchPlaceholder?: string | null;
	searchCancelText?: Content | null;
	/** Offers a search box when there are many models. */
	enabledFilter?: boolean;
	/** Whether the page closes after the first pick. */
	autoClose?: boolean;
	/** Whether several models can be picked. */
	multiselect?: boolean | null;
	/** The attribute that marks a picked model with true. */
	selectField?: string;
	itemsPerRow?: number;
	/** The greatest number of row elements. The list takes more when it needs them. */
	placeholders?: number | null;
	/** In pixels, like the size of the header. */
	listItemHeight?: number;
	listHeaderView?: BaseView | null;
	listHeaderSize?: number | null;
	listFooterView?: BaseView | null;
	addClass?: string | null;
	addClassNavigationBar?: string;
	navigationBarLeft?: OsBarViewOptions["left"];
	navigationBarRight?: OsBarViewOptions["right"];
}

/** A model can have a text for the search. By default it is that of `toString`. */
type Searchable = Model & { toSearchString?(): unknown };

/** Lists up to this length have no search box. */
const SHORT_LIST = 10;
const TOUCH_MOVE_PAUSE_MS = 10;
/** The page renders while it still moves in, because its rows are simple. */
const RENDER_DURING_MOVE_MS = -400;

/**
 * A page on which the customer picks models of a collection. Raises "rightClick" with the
 * event and itself.
 */
export default class LookupPage extends PageView<LookupPageOptions> {
	/** The result of the last search. */
	filterCollection: Model[] | undefined;

	constructor(options?: LookupPageOptions) {
		super(options);
		this.$el.addClass(this.options.addClass ?? "");
		this.#createBar();
		const isLong = (this.collection?.length ?? 0) > SHORT_LIST;
		if (this.options.enabledFilter && isLong) this.#createFilter();
		this.#createList();
	}

	override defaults(): LookupPageOptions {
		return {
			...super.defaults(),
			deltaPageRender: RENDER_DURING_MOVE_MS,
			title: "Lookup",
			searchPlaceholder: "Search...",
			searchCancelText: "Cancel",
			enabledFilter: true,
			autoClose: false,
			placeholders: null,
			listItemHeight: 44,
			listHeaderView: null,
			listHeaderSize: null,
			listFooterView: null,
			addClass: null,
			addClassNavigationBar: "ui-lookup-page-navigation-bar back-bar",
			navigationBarLeft: html`<i class="icon-arrow-left"></i>`,
			navigationBarRight: null,
		};
	}

	override className(): string {
		return `ui-page ui-lookup-page ${this.addClass()}`;
	}

	override getNavigationBar(): OsBarView | undefined {
		return this.getSubView<OsBarView>("navigationBar");
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { searchFilter, lookupListView } = this.views;
		if (!this.getNavigationView()) this.#showBar();
		this.el.classList.toggle("filtered", searchFilter !== undefined);
		for (const view of [searchFilter, lookupListView]) {
			if (view) this.el.append(view.render().el);
		}
	}

	/** Shows the models that contain all words, or all models when there is no text. */
	onSearchFilter(text: string): void {
		const list = this.getSubView<LookupListView>("lookupListView");
		if (text === "") {
			list?.setCollection(this.collection);
			return;
		}
		const { models = [] } = this.collection ?? {};
		this.filterCollection = models.filter((model: Searchable) =>
			words(text, String(model.toSearchString?.() ?? model)),
		);
		list?.setCollection(this.filterCollection);
	}

	onSelectedItem(_model?: Model): void {
		if (!this.options.autoClose) return;
		this.viewstack?.popView(this, { animated: true });
	}

	onNavigationRightSideClick(event: JQuery.TriggeredEvent): void {
		this.trigger("rightClick", event, this);
	}

	/** Closes the keyboard when the customer scrolls. */
	onTouchMove(_event?: TouchEvent): void {
		const { activeElement } = document;
		if (!(activeElement instanceof HTMLElement)) return;
		if (this.el.contains(activeElement)) activeElement.blur();
	}

	#createBar(): void {
		const { title, navigationBarLeft, navigationBarRight } = this.options;
		const bar = new OsBarView({
			state: this.getState(),
			viewstack: this.viewstack,
			addClass: this.options.addClassNavigationBar,
			left: navigationBarLeft,
			center: html`<span class="title">${title}</span>`,
			right: navigationBarRight,
		});
		this.addSubView("navigationBar", bar);
		if (!navigationBarRight) return;
		this.listenTo(bar, "rightClick", this.onNavigationRightSideClick);
	}

	#createFilter(): void {
		const { searchPlaceholder, searchCancelText } = this.options;
		const filter = new SearchFilterView({
			placeholder: searchPlaceholder,
			cancelText: searchCancelText,
		});
		this.addSubView("searchFilter", filter);
		this.listenTo(filter, "filter digit", this.onSearchFilter);
		const onTouchMove = throttle(
			(event: TouchEvent) => this.onTouchMove(event),
			TOUCH_MOVE_PAUSE_MS,
		);
		this.el.addEventListener("touchmove", onTouchMove, { passive: true });
	}

	#createList(): void {
		const { options } = this;
		const list = new LookupListView({
			originalCollection: this.collection,
			collection: this.collection,
			itemHeight: options.listItemHeight,
			placeholders: options.placeholders,
			multiselect: options.multiselect,
			selectField: options.selectField,
			itemsPerRow: options.itemsPerRow,
			headerView: options.listHeaderView,
			headerSize: options.listHeaderSize,
			footerView: options.listFooterView,
		});
		this.addSubView("lookupListView", list);
		this.listenTo(list, "selected", this.onSelectedItem);
	}

	/** Without a navigation view the page shows its bar itself. */
	#showBar(): void {
		const bar = this.getNavigationBar();
		if (!bar) return;
		bar.onAfterRender = () => bar.move(100, Move.PUSH, false);
		this.el.append(bar.render().el);
	}
}
