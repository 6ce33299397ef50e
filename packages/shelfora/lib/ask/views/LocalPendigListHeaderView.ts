/*
 * Counts today's requests by outcome, shows a row for each outcome that occurs, and opens a page
 * with the products of a tapped row. The markup is put in once; later renders only show, hide and
 * rewrite its parts. A tap finds its outcome in the row's `data-status`, takes the matching
 * collection from the list, and hands it to the new page before it is fetched.
 */
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	type BaseViewOptions,
	type Content,
	debounceTrailing,
	html,
	setContent,
} from "paneworks";
import { CoreView, utils } from "vendora";
import { l } from "../../core/texts";
import type ProductsRequestedPicking from "../../follow/ProductsRequestedPicking";
import type { Outcome } from "../../follow/views/ProductsStatePage";
import local_pendig_list_header from "./local_pendig_list_header";
import "./LocalPendigListHeaderView.css";

interface ListHeaderOptions extends Omit<BaseViewOptions, "collection"> {
	collection?: ProductsRequestedPicking;
}

/** Changes within this time lead to one render. */
const CHANGE_WAIT_MS = 100;

/** The outcomes in the order of their rows. */
const OUTCOMES: Outcome[] = ["done", "pending", "fail", "delivered"];

/**
 * There is no entry for "delivered", because `describe` returns before it reads this table. That
 * early return also narrows the type, so a new outcome needs a label here or a branch there.
 */
const LABELS = {
	done: "LOCAL_PENDING_LIST_HEADER->LABEL_DONE",
	pending: "LOCAL_PENDING_LIST_HEADER->LABEL_PENDING",
	fail: "LOCAL_PENDING_LIST_HEADER->LABEL_FAIL",
} as const;

/**
 * Shows the outcomes of today's requests, each in a row of its own. Misspelt on purpose: the
 * class is created by this name.
 */
export default class LocalPendigListHeaderView extends CoreView<ListHeaderOptions> {
	declare collection: ProductsRequestedPicking | undefined;
	readonly #parts = new utils.ViewParts(this.el);

	constructor(options: ListHeaderOptions) {
		super(options);
		this.debounce("onClickDetail");
		const change = debounceTrailing(() => this.onChange(), CHANGE_WAIT_MS);
		// Unlike the footer, this view also listens to "change": the counts can shift between the
		// rows while the number of products stays the same.
		if (this.collection)
			this.listenTo(this.collection, "add remove reset change", change);
	}

	override addClass(): string {
		return "local-pending-list-header size-request-point-header";
	}

	override events(): EventTable {
		return { "click .js-detail": "onClickDetail" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, local_pendig_list_header());
		const { collection: list } = this;
		// This hides the whole block of rows when there are no requests, and the method then
		// stops, so the rows keep their former contents unseen.
		this.#parts.show("requested", Boolean(list?.length));
		if (!list?.length) return;
		const counts: Record<Outcome, number> = {
			done: list.countProductsDone(),
			pending: list.countRequestPending(),
			fail: list.countProductsFail(),
			delivered: list.countProductsDelivered(),
		};
		// The last visible row gets no line below it. With 2 done, 1 pending and 0 for the others,
		// `last` is "pending", although two hidden rows follow it. If all counts are 0, it is
		// undefined and no row is marked.
		const last = OUTCOMES.findLast((outcome) => counts[outcome] > 0);
		for (const outcome of OUTCOMES) {
			const count = counts[outcome];
			this.#parts.show(outcome, count > 0);
			this.#parts.write(`${outcome}-label`, describe(outcome, count));
			this.#parts.mark(outcome, "no-border", outcome === last);
		}
	}

	onChange(): void {
		this.render();
	}

	/** The page opens at once, and its products come later. */
	onClickDetail({ currentTarget }: JQuery.TriggeredEvent): void {
		// `currentTarget` is the button even if the tap hit the icon or label inside it. The type
		// is only asserted: the text comes from the template, whose statuses must match `Outcome`.
		const status: Outcome | undefined = currentTarget.dataset.status;
		const collection = status && this.#getProducts(status);
		if (!collection) return;
		const state = this.getState();
		const page = create("ProductsStatePage", { collection, status, state });
		page.open();
		collection.fetch();
	}

	#getProducts(status: Outcome) {
		const { collection: list } = this;
		switch (status) {
			case "done":
				return list?.getProductsDone();
			case "pending":
				return list?.getProductsPending();
			case "fail":
				return list?.getProductsFail();
			// Takes "delivered", and also any status without a case of its own, so a new outcome
			// would end up here without a type error.
			default:
				return list?.getProductsDelivered();
		}
	}
}

/**
 * Delivered products get a plain label; the other outcomes have the number in bold before a label
 * that receives the same number.
 */
function describe(outcome: Outcome, products: number): Content {
	if (outcome === "delivered")
		return l("LOCAL_PENDING_LIST_HEADER->LABEL_DELIVERED");
	return html`<b>${products}</b> ${l(LABELS[outcome], { products })}`;
}
