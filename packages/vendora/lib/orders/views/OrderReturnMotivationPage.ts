import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type Product from "../../products/Product";
import type OrderReturnEntry from "../OrderReturnEntry";
import FormReturnMotivationView from "./FormReturnMotivationView";
import type { Motivation } from "./OrderReturnMotivationModal";
import ProductExchangePage from "./ProductExchangePage";

interface OrderReturnMotivationPageOptions extends CorePageOptions {
	model: OrderReturnEntry;
	isExchange?: boolean;
	product?: Product;
	images?: string[];
}

/** The reason why a piece goes back. Raises "close", or "confirm" (what she has said). */
export default class OrderReturnMotivationPage extends CorePage<OrderReturnMotivationPageOptions> {
	declare model: OrderReturnEntry;
	override bar = new CoreBarView({
		title: l("ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE"),
		addClass: "order-return-motivation-bar back-bar",
		back: false,
		left: html`<i class="icon-cross"></i>`,
		popViewOnBackButton: false,
	});
	#form = new FormReturnMotivationView({
		state: this.getState(),
		model: this.options.model,
		isExchange: this.options.isExchange,
		photos: [...(this.options.images ?? [])],
	});

	constructor(options: OrderReturnMotivationPageOptions) {
		super(options);
		this.debounce("onConfirm");
		this.listenTo(this.bar, "leftClick", this.onNavigationLeftSideClick);
		this.listenTo(this.#form, "confirm", (values) => this.onConfirm(values));
	}

	override addClass(): string {
		return "order-return-motivation-page";
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onNavigationLeftSideClick(): void {
		this.trigger("close");
	}

	/** An exchange goes on with the choice of what she wants instead. */
	onConfirm(values: Motivation): void {
		const { isExchange, product } = this.options;
		if (!isExchange || !product) {
			this.trigger("confirm", values);
			return;
		}
		const state = this.getState();
		const page = new ProductExchangePage({
			state,
			model: product,
			selectedSKU: this.model.get("requestedSku"),
		});
		this.listenToOnce(page, "confirm-selected", (requestedSku, chosen) =>
			this.trigger("confirm", { ...values, requestedSku, product: chosen }),
		);
		state?.get("viewstack")?.pushView(page, { animated: true });
	}
}
