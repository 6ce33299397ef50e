import { create } from "classbin";
import type { EventTable } from "modelbase";
import { type BaseViewOptions, debounceTrailing, setContent } from "paneworks";
import { CoreView } from "vendora";
import { l } from "../../core/texts";
import type ProductsRequestedPicking from "../../follow/ProductsRequestedPicking";
import type { Outcome } from "../../follow/views/ProductsStatePage";
import local_pendig_list_header from "./local_pendig_list_header";
import "./LocalPendigListHeaderView.css";

interface ListHeaderOptions extends Omit<BaseViewOptions, "collection"> {
	collection?: ProductsRequestedPicking;
}

/** Many changes at once are one. */
const CHANGE_WAIT_MS = 100;

/** What became of the products that were asked for today. So written by everybody who makes it by name. */
export default class LocalPendigListHeaderView extends CoreView<ListHeaderOptions> {
	declare collection: ProductsRequestedPicking | undefined;

	constructor(options: ListHeaderOptions) {
		super(options);
		this.debounce("onClickDetail");
		const change = debounceTrailing(() => this.onChange(), CHANGE_WAIT_MS);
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
		const hasAny = Boolean(list?.length);
		this.$(".js-requested").prop("hidden", !hasAny);
		if (!list || !hasAny) return;
		const [done, pending, fail] = [
			list.countProductsDone(),
			list.countRequestPending(),
			list.countProductsFail(),
		];
		this.#show(
			"done",
			done,
			l("LOCAL_PENDING_LIST_HEADER->LABEL_DONE", { products: done }),
		);
		this.#show(
			"pending",
			pending,
			l("LOCAL_PENDING_LIST_HEADER->LABEL_PENDING", { products: pending }),
		);
		this.#show(
			"fail",
			fail,
			l("LOCAL_PENDING_LIST_HEADER->LABEL_FAIL", { products: fail }),
		);
		const delivered = list.countProductsDelivered();
		this.$('[data-status="delivered"]').prop("hidden", delivered === 0);
		this.$(".js-detail").removeClass("no-border");
		this.$(".js-detail:not([hidden])").last().addClass("no-border");
	}

	onChange(): void {
		this.render();
	}

	/** The page is there before its products. */
	onClickDetail({ currentTarget }: JQuery.TriggeredEvent): void {
		const status: Outcome | undefined = currentTarget.dataset.status;
		const collection = status && this.#getProducts(status);
		if (!collection) return;
		const state = this.getState();
		const page = create("ProductsStatePage", { collection, status, state });
		state?.get("viewstack")?.pushView(page, { animated: true });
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
			default:
				return list?.getProductsDelivered();
		}
	}

	#show(status: Outcome, count: number, label: string): void {
		const $row = this.$(`[data-status="${status}"]`).prop("hidden", !count);
		$row.find("b").text(count);
		$row.find(".js-label").text(label);
	}
}
