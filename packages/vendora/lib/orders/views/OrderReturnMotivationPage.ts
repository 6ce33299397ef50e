/*
 * Runs the first step of a return request: it loads the possible reasons if they are missing,
 * shows the form for them and passes the answer on as an event. A plain return ends with the
 * form's values, while an exchange opens a second page and waits for its choice before "confirm"
 * is raised. The page doesn't close itself; whoever listens to "close" and "confirm" does that.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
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

/** Asks for the reason of a return. Raises "close", or "confirm" (a `Motivation`). */
export default class OrderReturnMotivationPage extends CorePage<OrderReturnMotivationPageOptions> {
	declare model: OrderReturnEntry;
	override bar = new CoreBarView({
		title: l("ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE"),
		addClass: "order-return-motivation-bar back-bar",
		back: false,
		left: html`<i class="icon-cross"></i>`,
		popViewOnBackButton: false,
	});

	constructor(options: OrderReturnMotivationPageOptions) {
		super(options);
		this.debounce("onConfirm");
		this.listenTo(this.bar, "leftClick", this.onNavigationLeftSideClick);
	}

	override addClass(): string {
		return "order-return-motivation-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/** The reasons come at the sign-in. When they got lost, they are read now. */
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		// A missing list and an empty one are treated alike: both lead to a request instead of a
		// form without reasons.
		if (context.collections.returnReasons?.length) this.#showForm();
		else this.onRetry();
		return this;
	}

	/**
	 * Serves both the first load and the retry button. The answer may come after the page was
	 * closed, so both callbacks check for that before they touch the view.
	 */
	onRetry(): void {
		this.hideLoadFailure();
		sendCovered(
			(_handlers, done) =>
				requireClass("OrdersController").fetchReturnReasons(context, done),
			() => !this.isDestroyed() && this.#showForm(),
			() => !this.isDestroyed() && this.showLoadFailure(),
		);
	}

	/** Ends the connection of the product to the live database, also when the customer leaves the exchange here. */
	override onDestroy(): void {
		this.options.product?.releaseFirebase();
		super.onDestroy();
	}

	onNavigationLeftSideClick(): void {
		this.trigger("close");
	}

	/** For an exchange the choice of a colour and a size comes next. */
	onConfirm(values: Motivation): void {
		// An exchange without a product has nothing to choose from, so it is confirmed at once
		// like a return, with no `requestedSku`.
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
		// The chosen product replaces the one in the options, as another colour may be another
		// product. Values with `motivationCode` "A" and a choice of "S1" are raised as one object
		// that holds both.
		this.listenToOnce(page, "confirm-selected", (requestedSku, chosen) =>
			this.trigger("confirm", { ...values, requestedSku, product: chosen }),
		);
		page.open();
	}

	#showForm(): void {
		// The form gets a copy of the images, so adding or removing photos there leaves the
		// caller's array as it was.
		const { model, isExchange, images = [] } = this.options;
		const form = new FormReturnMotivationView({
			state: this.getState(),
			model,
			isExchange,
			photos: [...images],
		});
		this.listenTo(form, "confirm", (values) => this.onConfirm(values));
		this.showSubView("form", form, this.cache.content);
	}
}
