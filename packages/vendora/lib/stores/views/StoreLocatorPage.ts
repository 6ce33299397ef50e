import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	addContent,
	debounceTrailing,
	html,
	SearchFilterView,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { onAppend } from "../../core/helpers/dom";
import { covered } from "../../core/requests/covered";
import { type Failure, isCancelled } from "../../core/requests/failures";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import type Stores from "../Stores";
import { STORE_SEARCH_TEXT } from "../StoresController";
import type { RowName } from "./StoreLocatorListView";
import "./StoreLocatorPage.css";

export interface StoreLocatorPageOptions extends CorePageOptions {
	/** All stores, for the search. */
	collection: Stores;
	/** The stores that the search has found. */
	filteredCollection: Stores;
	viewMap?: boolean;
	/** Whether the bar has a button back. */
	back?: boolean;
	ClassListItemName?: RowName;
}

const SEARCH_WAIT_MS = 100;

const LIST = 0;
const MAP = 1;

/**
 * Finds a store by a text, by its distance, or on the map. Where a store is to be chosen, it
 * raises "select-item" (store).
 */
export default class StoreLocatorPage extends CorePage<StoreLocatorPageOptions> {
	/** The page stays after a lost session, because the customer has typed the search. */
	override readonly keepsDraft = true;
	override bar;
	readonly #parts = new ViewParts(this.el);
	#search;
	#list;
	#map;
	#tabs;

	constructor(options: StoreLocatorPageOptions) {
		super(options);
		const { filteredCollection: collection, viewMap, back } = this.options;
		const { ClassListItemName } = this.options;
		const state = this.getState();
		this.bar = createBar(back);
		this.#search = new SearchFilterView({
			placeholder: l("STORES->SEARCH_STORE"),
			cancelText: "",
		});
		this.#map = create("StoreLocatorMapView", { state, collection });
		this.#list = create("StoreLocatorListView", {
			state,
			collection,
			ClassListItemName,
		});
		const list = { name: l("STORES->TAB_LIST_NAME"), view: this.#list };
		const map = { name: l("STORES->TAB_MAP_NAME"), view: this.#map };
		const tabs = viewMap ? [list, map] : [list];
		this.#tabs = create("TabbedView", {
			tabs: tabs.map(({ name }) => name),
			contents: tabs.map(({ view }) => view),
		});
		this.addSubView("searchFilterView", this.#search)
			.addSubView("storeLocatorMapView", this.#map)
			.addSubView("storeLocatorListView", this.#list)
			.addSubView("tabbedView", this.#tabs);
		this.onStartSearch = debounceTrailing(
			this.onStartSearch.bind(this),
			SEARCH_WAIT_MS,
		);
		this.#listen();
	}

	override defaults() {
		return {
			...super.defaults(),
			viewMap: true,
			back: false,
			autoScroll: false,
			swipeBack: false,
		};
	}

	override getName(): string {
		return "store-locator";
	}

	override addClass(): string {
		return "store-locator-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (rendered) return;
		const { content } = this.cache;
		this.showSubView("searchFilterView", this.#search, content);
		this.showSubView("tabbedView", this.#tabs, content);
		addContent(
			content,
			html`<span class="for-screen-readers js-spoken-count" role="status"></span>`,
		);
	}

	override onBeforeActivate(firstTime?: boolean, animated?: boolean): void {
		super.onBeforeActivate(firstTime, animated);
		this.#map.resume();
	}

	/** Repeats the last search that was made since the app was started. */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		this.#map.resume();
		const text = this.readSearchTextFromCache();
		if (text !== this.#search.getValue()) this.#search.setFilter(text);
	}

	/** Keeps the map visible under a dialog. */
	override onDeactivate(options?: { closeKeyboard?: boolean }): void {
		super.onDeactivate(options);
		const state = this.getState();
		const isInFront = state?.get("viewstack")?.getViewActive() === this;
		const isTabInFront = context.tabs?.getActiveState() === state;
		if (!isInFront || !isTabInFront) this.#map.pause();
	}

	override onBeforePop(): void {
		this.#map.onBeforeDestroy();
		super.onBeforePop();
	}

	/** Also lets screen readers say how many stores there are for a text. */
	onStartSearch(text: string): void {
		const { collection, filteredCollection } = this.options;
		const found = text ? collection.search(text) : collection.models;
		filteredCollection.reset(found);
		const numberOfHits = found.length;
		const words = l("SEARCH->RESULTS_COUNT", { numberOfHits });
		this.#parts.write("spoken-count", text && `${numberOfHits} ${words}`);
	}

	/** Opens the list when the customer starts to type. */
	onActivateSearchField(): void {
		if (this.#tabs.getStatus() !== LIST) this.#tabs.selectTab(LIST);
	}

	saveSearchTextToCache(text: string): void {
		context.cache.set(STORE_SEARCH_TEXT, text);
	}

	readSearchTextFromCache(): string {
		return context.cache.get<string>(STORE_SEARCH_TEXT) ?? "";
	}

	onSelectTab(index: number, previous?: number): void {
		this.requestAnimationFrame(() => {
			const isMap = index === MAP;
			if (isMap) this.#map.show();
			else this.#map.hide();
			context.pubsub.trigger("analytics", isMap ? "stores_map" : "stores_list");
			if (isMap && previous !== MAP) this.#search.blur();
			for (const button of this.#tabs.$(".ui-switch .button").get()) {
				const isActive = button.classList.contains("active");
				button.classList.toggle("primary-button", isActive);
				button.classList.toggle("secondary-button", !isActive);
			}
		});
	}

	/** Asks the phone for the customer's position. The lists and the map follow by themselves. */
	async onClickRightButton(): Promise<void> {
		const { geolocation, pubsub } = context;
		try {
			await covered(() => geolocation.getCurrentPosition());
			this.#map.centerMapForCountry();
		} catch (error) {
			pubsub.trigger("error", new Error(explain(error)));
		}
	}

	onRetry(): void {
		const { collection } = this.options;
		sendCovered((handlers) =>
			collection.fetch({ network: "stores", ...handlers }),
		);
	}

	/** Shows the failure only before the first answer. Later the stores that are there stay. */
	#onError(stores: Stores, failure: Failure): void {
		if (!stores.fetched && !isCancelled(failure)) this.showLoadFailure();
	}

	#listen(): void {
		const { collection } = this.options;
		const [bar, search, list, tabs] = [
			this.bar,
			this.#search,
			this.#list,
			this.#tabs,
		];
		this.listenTo(search, "active", this.onActivateSearchField);
		this.listenTo(search, "filter digit", (text) => this.onStartSearch(text));
		this.listenTo(search, "filter digit", this.saveSearchTextToCache);
		this.listenTo(tabs, "select", this.onSelectTab);
		this.listenTo(bar, "rightClick", this.onClickRightButton);
		this.listenTo(list, "select-item", (store) =>
			this.trigger("select-item", store),
		);
		this.listenTo(collection, "sync", () => {
			this.hideLoadFailure();
			this.requestAnimationFrame(() => search.setFilter(""));
		});
		this.listenTo(collection, "error", this.#onError);
		const text = l("STORES->SEARCH_EMPTY");
		const showEmptyText = () =>
			list.setEmptyText(html`<i class="icon-map"></i>${text}`);
		if (collection.fetched) showEmptyText();
		else this.listenTo(collection, "sync", showEmptyText);
		this.#selectFirstTab();
	}

	/**
	 * Selects the list as soon as the buttons of the tabs exist, which is after their first
	 * render. Without the map there is one button less.
	 */
	#selectFirstTab(): void {
		const isButton = (node: Node) =>
			node instanceof HTMLElement && node.classList.contains("button");
		let missing = this.options.viewMap ? [LIST, MAP].length : 1;
		onAppend(this.#tabs.el, isButton, (_button, watcher) => {
			missing -= 1;
			if (missing > 0) return;
			watcher.disconnect();
			this.onSelectTab(LIST);
		});
	}
}

function createBar(back = false): CoreBarView {
	const label = l("STORE_LOCATOR_PAGE->LOCATE");
	return new CoreBarView({
		addClass: "store-locator-bar back-bar",
		title: l("STORES->STORE_LOCATOR"),
		back,
		right: html`<i class="icon-current-position" role="img" aria-label="${label}"></i>`,
	});
}

/** Says in the customer's language why the phone doesn't know its position. */
function explain(error: unknown): string {
	const { message, code } = error as Partial<GeolocationPositionError>;
	if (message === "GPS_OFF") return l("STORE_LOCATOR_PAGE->GPS_OFF");
	// The customer or the phone has refused to tell the position.
	if (code === 1) return l("STORE_LOCATOR_PAGE->PERMISSION NOT GRANTED");
	return l("STORE_LOCATOR_PAGE->ERROR_RETRIVE_POSITION");
}
