import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import order_return_thank_you_page from "./order_return_thank_you_page";
import "./OrderReturnPages.css";

/** The editors' page about returns. */
const HELP_PATH = "/orders-return-help";

/** Thanks for the request, tells what happens next, and leads to the list of orders. */
export default class OrderReturnThankYouPage extends CorePage {
	#help = create("BannersView", {
		state: this.getState(),
		collection: create("Banners", [], { path: HELP_PATH }),
	});

	/** Whether the customer has gone on to the list of orders. */
	#isRead = false;

	constructor(options?: CorePageOptions) {
		super(options);
		this.debounce("onClickBackToOrdersList");
	}

	override addClass(): string {
		return "order-return-thank-you-page";
	}

	override events(): EventTable {
		return { "click .js-back-to-orders": "onClickBackToOrdersList" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/**
	 * The list of orders is in another tab. When the customer comes back to this tab, this page
	 * closes and the order below it shows.
	 */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (this.#isRead) this.getState()?.get("viewstack")?.popView(this);
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		setContent(this.cache.content, order_return_thank_you_page());
		this.showSubView("bannersView", this.#help, this.cache.content);
		return this;
	}

	onClickBackToOrdersList(): void {
		this.#isRead = true;
		context.page.navigate("my-account/orders", { trigger: true });
	}
}
