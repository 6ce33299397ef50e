/*
 * Shows the ways to pay, the gift cards and the progress of the checkout, and turns the customer's
 * choice into a payment. `onProceed` leads to `proceedWithPayment`, which checks the consents and
 * hands `#payForCart` to the inherited `send`. `#payForCart` settles the payment method and passes
 * it to the inherited `pay`, together with the state and the guest from the options.
 */
import { create } from "classbin";
import type { Markup } from "paneworks";
import { omit } from "underscore";
import { l } from "../../core/country/localizations";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CheckoutController from "../CheckoutController";
import type GuestUser from "../GuestUser";
import { isPaidByGiftCards } from "../payment/priceOf";
import { type Seen, summarizeCart } from "../payment/seen";
import CheckoutPage, { type CheckoutPageOptions } from "./CheckoutPage";
import payment_checkout from "./payment_checkout";
import "./PaymentCheckoutPage.css";

interface PaymentCheckoutPageOptions extends CheckoutPageOptions {
	/** The guest, who has given the consents on the page before. */
	guestUser?: GuestUser | null;
}

/** The page on which the customer chooses how to pay. */
export default class PaymentCheckoutPage extends CheckoutPage<PaymentCheckoutPageOptions> {
	override bar = new MenuBarView({
		title: l("CHECKOUT_PAYMENT->TITLE"),
		hideMenuButton: true,
	});
	// The customer can use and remove gift cards here. Each way to pay shows the amount once more.
	protected readonly seen: Seen = omit(summarizeCart(this.model), "due");
	/**
	 * Fields are set when `super(options)` has returned, so the model is there to read, and the
	 * constructor body can already add this view.
	 */
	#methods = create("CartPaymentMethodsSelectorView", {
		state: this.getState(),
		collection: this.model.paymentMethods,
	});

	constructor(options: PaymentCheckoutPageOptions) {
		super(options);
		const { giftCards: collection } = this.model;
		const contact = this.model.isDigitalCart();
		this.addSubView("navigationBarView", this.bar)
			.addSubView(
				"checkoutStepsView",
				create("CheckoutStepsView", { step: 2, contact }),
			)
			.addSubView(
				"cartGiftCardsListView",
				create("CartGiftCardsListView", { collection }),
			)
			.addSubView("cartPaymentMethodsSelectorView", this.#methods);
	}

	override defaults() {
		return {
			...super.defaults(),
			privacy: true,
			termAndConditions: true,
			giftCard: true,
			guestUser: null,
		};
	}

	override getName(): string {
		return "checkout_payment";
	}

	override addClass(): string {
		return "payment-checkout-page";
	}

	override onProceed(): void {
		this.proceedWithPayment();
	}

	proceedWithPayment(): void {
		if (!this.checkConsents()) return;
		// This page has nothing to store before the payment, so the first callback is empty. The
		// address pages save the addresses there.
		this.send(
			async () => {},
			() => this.#payForCart(),
		);
	}

	protected override getStep(): number {
		return 3;
	}

	protected override getTemplate(): Markup {
		const { privacy, termAndConditions } = this.options;
		// One of the two consents is enough: with `privacy` false and `termAndConditions` true,
		// `hasConsents` is true.
		return payment_checkout({ hasConsents: privacy || termAndConditions });
	}

	#payForCart(): void {
		// If the gift cards pay for the cart, the selection isn't read, so the customer needn't
		// choose a method.
		const paymentMethod = isPaidByGiftCards(this.model)
			? CheckoutController.CHECKOUT_PAYMENT_METHOD_GIFTCARD
			: this.#methods.getSelectedPaymentMethodId();
		if (!paymentMethod) {
			this.showProblem(l("CHECKOUT_PAYMENT->NO_PAYMENT_METHOD_SELECTED"));
			return;
		}
		const { guestUser } = this.options;
		const state = this.getState();
		// This page doesn't show the saved card, so it mustn't be charged.
		const payment = { state, guestUser, paymentMethod, asksForCard: true };
		this.pay(payment, (error) => {
			this.cache.content.scrollTop = 0;
			this.showFailure(error);
		});
	}
}
