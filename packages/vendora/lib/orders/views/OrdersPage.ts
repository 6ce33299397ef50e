/*
 * Puts the list of orders on a page, with a button to add an order and a way to try again after a
 * failed read. The page reads nothing when it opens: it follows the collection, whose flags
 * `fetched` and `fetching` decide between placeholder, failure and list. Answers arrive as "sync"
 * or "error" and both end in `#onAnswer`.
 */
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { addContent, html } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import empty_state from "../../core/views/empty_state";
import { followCard } from "../../loyalty/followCard";
import type Orders from "../Orders";
import OrderClaimModal from "./OrderClaimModal";
import OrdersListView from "./OrdersListView";
import orders_placeholder from "./orders_placeholder";
import "./OrdersPage.css";

interface OrdersPageOptions extends CorePageOptions {
	collection: Orders;
	itemHeight?: number;
}

/** The customer's orders, and the way to add one that was placed without an account. */
export default class OrdersPage extends CorePage<OrdersPageOptions> {
	declare collection: Orders;
	override readonly visitEvent = "myaccount_orders";
	override readonly isReady = true;
	override bar = new CoreBarView({
		title: l("ORDERS->TITLE"),
		addClass: "order-page-bar back-bar",
	});
	/**
	 * Fields are set after `super()` returns, so the options are there to read. For the same
	 * reason `super()` must not render the page, as `onRender` needs this list.
	 */
	#list = new OrdersListView({
		state: this.getState(),
		collection: this.options.collection,
		itemHeight: this.options.itemHeight,
		pullToRefresh: true,
		emptyText: empty_state("icon-truck", l("ORDERS->EMPTY_LABEL")),
	});

	constructor(options: OrdersPageOptions) {
		super(options);
		this.debounce("onClaimOrderClick");
		// One handler serves both events, because it goes by `fetched` and not by which event
		// came.
		this.listenTo(this.collection, "sync error", this.#onAnswer);
		// With a loyalty card, each row has one line more, for the points.
		followCard(this, () => this.#list.resizeContainer().updateAllContents());
	}

	override getName(): string {
		return "orders";
	}

	override defaults() {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "orders-page";
	}

	override events(): EventTable {
		return {
			"click .js-claim-order-button": "onClaimOrderClick",
			"click .js-retry": "onRetry",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// The list updates its own rows, so a later render has nothing to add.
		if (rendered) return this;
		this.showSubView("list", this.#list, this.cache.content);
		this.#showPlaceholder();
		addContent(
			this.el,
			html`<div class="bottom-button"><button type="button" class="outline-button block-button js-claim-order-button">${l("ORDERS->CLAIM_ORDER")}</button></div>`,
		);
		return this;
	}

	onClaimOrderClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		OrderClaimModal.showModal();
	}

	onRetry(): void {
		this.hideLoadFailure();
		// The read has to start before the placeholder is asked for, as `#showPlaceholder` does
		// nothing unless `fetching` is set.
		requireClass("OrdersController").fetchOrders();
		this.#showPlaceholder();
	}

	#showPlaceholder(): void {
		const { fetched, fetching } = this.collection;
		// The placeholder is for the first read. When the customer pulls the list down later, the
		// rows stay in view.
		if (fetching && !fetched)
			addContent(this.cache.content, orders_placeholder());
	}

	/** Until the first answer it is unknown whether there are orders: "No order" would be untrue. */
	#onAnswer(): void {
		// The list shows its rows in the next frame.
		this.requestAnimationFrame(() => this.$(".js-cover").remove());
		// If a later read fails, `fetched` is still set, so the page keeps the orders it has and
		// doesn't cover them with the failure.
		if (this.collection.fetched) this.hideLoadFailure();
		else this.showLoadFailure();
	}
}
