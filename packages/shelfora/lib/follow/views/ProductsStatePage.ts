/*
 * Shows a page with the products of one outcome. The outcome chooses the title and is sent to
 * analytics, but it filters nothing: the collection is listed as the creator passes it in. When
 * the collection raises "error", the page shows the failure, and a tap on the retry button hides
 * it and fills the same collection anew.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	CoreBarView,
	CorePage,
	type CorePageOptions,
	type Products,
	utils,
} from "vendora";
import { getStoreName } from "../../core/currentVisit";
import { l } from "../../core/texts";

/** The possible outcomes for a requested product. */
export type Outcome = "done" | "pending" | "fail" | "delivered";

interface ProductsStatePageOptions extends Omit<CorePageOptions, "collection"> {
	collection: Products;
	status: Outcome;
}

/** Lists the requested products with the same outcome. */
export default class ProductsStatePage extends CorePage<ProductsStatePageOptions> {
	declare collection: Products;
	override readonly isPrivate = false;
	override readonly bar: CoreBarView;

	constructor(options: ProductsStatePageOptions) {
		super(options);
		const title = describe(this.options.status);
		this.bar = new CoreBarView({ state: this.getState(), title });
		this.listenTo(this.collection, "error", () => this.showLoadFailure());
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "products-state-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A repeated render keeps the existing list and doesn't send the analytics event a second
		// time.
		if (rendered) return this;
		const { collection } = this;
		const list = create("ProductsStateListView", {
			state: this.getState(),
			collection,
			emptyText: utils.empty_state(
				"icon-punto-taglie",
				l("PRODUCTS-STATE-PAGE->EMPTY_TEXT"),
			),
		});
		this.showSubView("list", list, this.cache.content);
		context.pubsub.trigger("analytics", "picking_state_page", {
			storeName: getStoreName(),
			pickingStatus: this.options.status,
		});
		return this;
	}

	/** Loads the product of each size again. */
	onRetry(): void {
		const { collection } = this;
		// The SKUs are read before the reset replaces the products. The reset gets nothing but
		// SKUs, so no state of a failed product is carried over.
		const sizes = collection.map((product) => ({ sku: product.get("sku") }));
		this.hideLoadFailure();
		collection.releaseFirebase();
		collection.reset(sizes);
	}

	override onDestroy(): void {
		this.collection.releaseFirebase();
		super.onDestroy();
	}
}

function describe(status: Outcome): string {
	switch (status) {
		case "done":
			return l("PRODUCTS-STATE-PAGE->TITLE_DONE");
		case "pending":
			return l("PRODUCTS-STATE-PAGE->TITLE_PENDING");
		case "fail":
			return l("PRODUCTS-STATE-PAGE->TITLE_FAIL");
		// Only "delivered" is left here.
		default:
			return l("PRODUCTS-STATE-PAGE->TITLE_DELIVERED");
	}
}
