/*
 * Puts the request page together: a bar with the customer's number, and a list that has today's
 * requests as its header and the request button as its footer. The constructor creates these views
 * and gives each its own records; the first render places the list in the page. From then on
 * events connect them: when the collection raises "requested", today's requests are fetched again,
 * and the header follows the changes of that collection.
 */
import context from "ambientbox";
import { create } from "classbin";
import { html } from "paneworks";
import { CorePage, type CorePageOptions, utils } from "vendora";
import { getStoreName } from "../../core/currentVisit";
import { l } from "../../core/texts";
import type LocalPendingListView from "./LocalPendingListView";
import type PickingIdBarView from "./PickingIdBarView";
import type { RequestPointRecords } from "./SizeRequestPointModal";
import "./SizeRequestPointPage.css";

type RequestPointPageOptions = RequestPointRecords &
	Omit<CorePageOptions, keyof RequestPointRecords>;

/** The states of the products requested today, and below them the products to request. */
export default class SizeRequestPointPage extends CorePage<RequestPointPageOptions> {
	override readonly isPrivate = false;
	override readonly bar: PickingIdBarView;
	readonly #list: LocalPendingListView;

	constructor(options: RequestPointPageOptions) {
		super(options);
		const state = this.getState();
		const { model, collection, productsRequestedPicking } = this.options;
		this.bar = create("PickingIdBarView", {
			state,
			model,
			title: l("SIZE-REQUEST-POINT-PAGE->TITLE"),
			right: html`<i class="icon-close js-close" role="img" aria-label="${l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE")}"></i>`,
			popViewOnBackButton: false,
		});
		// Header and footer are created before the list, which takes both as options. They work on
		// different collections: the header on the products requested already, the footer on those
		// still waiting, like the list itself.
		const headerView = create("LocalPendigListHeaderView", {
			state,
			collection: productsRequestedPicking,
		});
		const footerView = create("LocalPendigListFooterView", {
			state,
			collection,
		});
		this.#list = create("LocalPendingListView", {
			state,
			collection,
			headerView,
			footerView,
			emptyText: utils.empty_state(
				"icon-punto-taglie",
				l("SIZE-REQUEST-POINT-PAGE->EMPTY_LOCAL_PENDING_LIST"),
			),
		});
		// All three are registered here, but `onRender` places only the list, which has received
		// the other two.
		this.addSubView("header", headerView)
			.addSubView("footer", footerView)
			.addSubView("list", this.#list);
		this.listenTo(this.bar, "rightClick", this.onNavigationRightSideClick);
		// The collection is optional; without it there is nothing to request and so no event to
		// wait for.
		if (collection) this.listenTo(collection, "requested", this.onRequested);
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override getName(): string {
		return "picking-request-page";
	}

	override addClass(): string {
		return "size-request-point-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// Later renders end here, so the list is placed once and the page view is reported once
		// for each page object.
		if (rendered) return this;
		this.showSubView("list", this.#list, this.cache.content);
		const data = { storeName: getStoreName() };
		context.pubsub.trigger("analytics", "picking_request_page", data);
		return this;
	}

	onNavigationRightSideClick(): void {
		// The page doesn't close itself. The dialog that holds it listens to this event and
		// closes.
		this.trigger("close");
	}

	/** Reads the store's list again, which has the new request now. */
	onRequested(): void {
		const { productsRequestedPicking: requested } = this.options;
		if (requested) utils.sendCovered((handlers) => requested.fetch(handlers));
	}
}
