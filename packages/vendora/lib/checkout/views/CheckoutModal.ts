import context from "ambientbox";
import { create } from "classbin";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
	type PageView,
} from "paneworks";
import type Cart from "../../cart/Cart";
import CheckoutController from "../CheckoutController";
import type PlaceOrder from "../PlaceOrder";
import ThankYouPage from "./ThankYouPage";
import "./CheckoutModal.css";

interface CheckoutModalOptions extends NavigationModalViewOptions {
	/** What is bought. */
	model: Cart;
	/** What was bought already: its page is all that shows. */
	order?: PlaceOrder;
}

type CheckoutCallback = (error: unknown, isPurchased: boolean) => void;

/**
 * The whole checkout, over the app. The pages in it close it by "purchase" or "cancel" on
 * its state, which it raises, too.
 */
export default class CheckoutModal extends NavigationModalView<CheckoutModalOptions> {
	/** Whether there is an order. */
	isPurchased = false;
	#firstPage: PageView;

	constructor(options: CheckoutModalOptions) {
		if (!options?.model)
			throw new Error("Cannot initialize CheckoutModal without cart");
		super(options);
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

	/** Calls back once with whether the cart was bought, whichever way the customer leaves. */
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

	/** The Escape key goes a step back, as the phone's back button does. */
	override onCancel(): void {
		if (context.loadingScreen?.isVisible()) return;
		if (this.#pages?.canGoBack())
			this.#pages.popView(undefined, { animated: true });
		else this.close();
	}

	/**
	 * What was wrong with a page doesn't cover the next one. No way leads from an order back
	 * to its payment.
	 */
	onPushed(page: unknown): void {
		context.notificationCenter?.hide();
		if (!(page instanceof ThankYouPage)) return;
		this.isPurchased = true;
		this.requestAnimationFrame(() => {
			for (;;) {
				const step = this.#pages?.getViewAtIndex(0);
				if (!step || step === page) return;
				this.#pages?.popView(step);
			}
		});
	}

	get #pages(): ViewStack | undefined {
		return this.getSubView<ViewStack>("viewstack");
	}
}

/** Who has a favourite card needs one page alone; a guest is asked who she is. */
function getFirstPage() {
	if (!context.auth.isLoggedIn()) return "AnonymousCheckoutPage";
	return CheckoutController.isFastCheckoutAvailable()
		? "FastCheckoutPage"
		: "ShippingCheckoutPage";
}
