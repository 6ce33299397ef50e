import context from "ambientbox";
import { create } from "classbin";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
	type PageView,
} from "paneworks";
import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import CheckoutController from "../CheckoutController";
import type PlaceOrder from "../PlaceOrder";
import { ARRIVAL_MS } from "../payment/showOrder";
import ThankYouPage from "./ThankYouPage";
import "./CheckoutModal.css";

interface CheckoutModalOptions extends NavigationModalViewOptions {
	/** The cart that is bought. */
	model: Cart;
	/** An order that was placed already. The dialog then only shows its page. */
	order?: PlaceOrder;
}

type CheckoutCallback = (error: unknown, isPurchased: boolean) => void;

/**
 * The dialog that holds the whole checkout. A page closes the dialog by raising "purchase" or
 * "cancel" on the state. Then the dialog raises the same event.
 */
export default class CheckoutModal extends NavigationModalView<CheckoutModalOptions> {
	/** Whether the cart was bought. */
	isPurchased = false;
	#firstPage: PageView;

	constructor(options: CheckoutModalOptions) {
		if (!options?.model)
			throw new Error("Cannot initialize CheckoutModal without cart");
		super(options);
		// The pages have different titles, so the dialog has a name of its own.
		this.el.ariaLabel = l("CHECKOUT->TITLE");
		const { model, order } = options;
		const state = this.getState()?.set("main", true);
		const how = { state, swipeBack: false, animated: false };
		this.#firstPage = order
			? new ThankYouPage({ ...how, model: order })
			: create(getFirstPage(), { ...how, model });
		this.addSubView("firstPage", this.#firstPage);
		if (state) {
			this.listenTo(state, "purchase", this.onPurchase);
			this.listenTo(state, "cancel", this.onLeave);
		}
		if (this.#pages) this.listenTo(this.#pages, "pushed", this.onPushed);
	}

	/** Calls back once, when the dialog has closed, with whether the cart was bought. */
	static showModal(
		{ state = context.state, ...options }: CheckoutModalOptions,
		done: CheckoutCallback = () => {},
	): CheckoutModal {
		const modal = new CheckoutModal({ ...options, state });
		return modal.open(() => done(null, modal.isPurchased));
	}

	/** Every page brings a bar of its own. */
	override defaults(): NavigationModalViewOptions {
		return { ...super.defaults(), navigationViewClass: null, buttons: {} };
	}

	override addClass(): string {
		return "checkout-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.#pages?.pushView(this.#firstPage);
		return this;
	}

	onPurchase(): void {
		this.isPurchased = true;
		this.trigger("purchase");
		this.close();
	}

	onLeave(): void {
		this.trigger("cancel");
		this.close();
	}

	/** The Escape key goes one page back, like the phone's back button. */
	override onCancel(): void {
		if (context.loadingScreen?.isVisible()) return;
		if (this.#pages?.canGoBack())
			this.#pages.popView(undefined, { animated: true });
		else this.close();
	}

	/**
	 * Hides the toast of the last page. When the page of the order opens, nothing leads back to the
	 * payment any more. The other pages are removed when it has covered them.
	 */
	onPushed(page: unknown): void {
		context.notificationCenter?.hide();
		if (!(page instanceof ThankYouPage)) return;
		this.isPurchased = true;
		this.#pages?.initStack();
		setTimeout(() => this.#removeAllBelow(page), ARRIVAL_MS);
	}

	#removeAllBelow(page: ThankYouPage): void {
		for (;;) {
			const step = this.#pages?.getViewAtIndex(0);
			if (!step || step === page) return;
			this.#pages?.popView(step);
		}
	}

	get #pages(): ViewStack | undefined {
		return this.getSubView<ViewStack>("viewstack");
	}
}

/** Customers with a favourite card buy on one page. Guests are asked for their name and address first. */
function getFirstPage() {
	if (!context.auth.isLoggedIn()) return "AnonymousCheckoutPage";
	return CheckoutController.isFastCheckoutAvailable()
		? "FastCheckoutPage"
		: "ShippingCheckoutPage";
}
