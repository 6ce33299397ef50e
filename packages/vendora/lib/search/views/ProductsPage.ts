import context from "ambientbox";
import type { EventTable } from "modelbase";
import { buildElement, html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import load_failure from "../../core/views/waiting/load_failure";
import { SEARCH } from "../../products/openResults";
import { getResultsName, reportSearch } from "../reportResults";
import type SearchProducts from "../SearchProducts";
import { measureGrid } from "./gridGeometry";
import ProductsListHeaderView from "./ProductsListHeaderView";
import ProductsListView from "./ProductsListView";
import products_page_placeholder from "./products_page_placeholder";
import "./ProductsPage.css";

export interface ProductsPageOptions extends CorePageOptions {
	collection: SearchProducts;
	title?: string;
	/** Whether the results come from the hosted search; by default their class tells. */
	algoliaSearch?: boolean;
	saveSearch?: boolean;
}

/** The results of a search, or the products of a category. */
export default class ProductsPage extends CorePage<ProductsPageOptions> {
	declare collection: SearchProducts;
	/** The page stays after a lost session, because the customer has typed the search. */
	override readonly keepsDraft = true;
	override readonly isReady = true;
	override bar = new MenuBarView({
		title: this.options.title,
		addClass: "products-page-bar back-bar",
	});
	/** The outline of the products that are on their way, or the message that they didn't come. */
	#cover = buildElement(products_page_placeholder(measureGrid()));
	#isClosing = false;

	constructor(options: ProductsPageOptions) {
		super(options);
		const { collection } = this;
		const { title = "", algoliaSearch } = this.options;
		const state = this.getState();
		const headerView = new ProductsListHeaderView({
			collection,
			algoliaSearch,
		});
		const list = new ProductsListView({
			state,
			collection,
			headerView,
			emptyText: html`<i class="icon-search"></i>${l("SEARCH->EMPTY_TEXT", { title })}`,
			delayedRender: env.LISTVIEW_DELAY,
			analyticsList: this.getName(),
		});
		this.addSubView("header", headerView);
		this.addSubView("products", list);
		this.listenTo(collection, "sync", this.onCollectionSync);
		this.listenTo(collection, "error", this.onCollectionError);
		this.listenTo(context.pubsub, "change:sales", this.onSalesChange);
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "products-page";
	}

	override events(): EventTable {
		return { "click .load-failure .js-retry": "onSearchAgainClick" };
	}

	override getName(): string {
		return getResultsName(this.collection);
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		this.getSubView<ProductsListHeaderView>("header")?.tell();
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const list = this.getSubView<ProductsListView>("products");
		if (rendered || !list) return this;
		const { content, $content } = this.cache;
		this.showSubView("products", list, content);
		$content.append(this.#cover);
		if (!this.collection.fetching) this.#showOutcome();
		return this;
	}

	onCollectionSync(): void {
		reportSearch(this.collection);
		this.#showOutcome();
	}

	onCollectionError(): void {
		this.onCollectionSync();
	}

	onSearchAgainClick(): void {
		const { previousFetchData: data } = this.collection;
		this.#show(products_page_placeholder(measureGrid()));
		this.collection.fetch({ data, network: SEARCH });
	}

	/** Reads the products again, since their prices have changed. */
	onSalesChange(): void {
		this.collection.fetch({ network: SEARCH });
	}

	onPop(): void {
		this.#isClosing = true;
		context.network.close(SEARCH, this.collection);
	}

	hidePlaceHolder(): void {
		this.requestAnimationFrame(() => this.#cover.remove());
	}

	/** Shows the products or, without an answer, the message. A page that closes shows no message. */
	#showOutcome(): void {
		if (this.collection.fetched) this.hidePlaceHolder();
		else if (!this.#isClosing) this.#show(load_failure());
	}

	#show(markup: Markup): void {
		const cover = buildElement(markup);
		this.#cover.replaceWith(cover);
		this.#cover = cover;
	}
}
