import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { CheckboxField, FormView, type Markup, setContent } from "paneworks";
import type Cart from "../../cart/Cart";
import { readTwice } from "../../cart/changes/makeChange";
import { l } from "../../core/country/localizations";
import { covered } from "../../core/requests/covered";
import { judge } from "../../core/requests/failures";
import { callBack } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import PrivacyCheck, { openPrivacyPolicy } from "../../core/views/PrivacyCheck";
import CheckoutController from "../CheckoutController";
import { fetchAddressBook } from "../payment/fetchAddressBook";
import type { PaymentRequest } from "../payment/payCart";
import { isPaidByGiftCards } from "../payment/priceOf";
import {
	acceptPrice,
	expectSeen,
	isOutdated,
	type Seen,
} from "../payment/seen";
import { mayBeOrdered } from "../payment/sentPayment";
import { privacyLabel, termsLabel } from "./consentLabels";
import "./CheckoutPage.css";

export interface CheckoutPageOptions extends CorePageOptions {
	/** The cart that is bought. */
	model: Cart;
	/** Whether the page asks for these consents. */
	privacy?: boolean;
	termAndConditions?: boolean;
	/** Whether the page lists the gift cards that pay. */
	giftCard?: boolean;
}

/**
 * A page between the cart and the order: its questions, the total, and the button to the next step.
 * A child view named "x" is shown in the element `.js-x` of the template.
 */
export default abstract class CheckoutPage<
	Options extends CheckoutPageOptions = CheckoutPageOptions,
> extends CorePage<Options> {
	declare model: Cart;
	#summary = create("CartSummaryView", {
		state: this.getState(),
		model: this.options.model,
		collection: this.options.model.entries,
		giftCard: this.options.giftCard,
	});

	/**
	 * What the customer has seen of the cart when the page opened, without what can be changed on the
	 * page itself.
	 */
	protected abstract readonly seen: Seen;

	constructor(options: Options) {
		super(options);
		this.debounce("onPrivacyButtonClick");
		this.debounce("onTermsAndConditionsButtonClick");
		this.debounce("onGiftCardRulesButtonClick");
		this.addSubView("cartSummaryView", this.#summary);
		this.listenTo(this.#summary, "checkout", this.onProceed);
		this.listenTo(this.model, "change:remainingToPay", this.#showIfPaid);
		const { privacy, termAndConditions } = this.options;
		const ids = this.getConsentIds();
		if (privacy)
			this.addSubView(
				"privacyCheckboxField",
				new PrivacyCheck({
					fieldId: ids.privacy,
					label: () => this.getPrivacyLabel(),
				}),
			);
		if (termAndConditions)
			this.addSubView(
				"termAndConditionsCheckboxField",
				new CheckboxField({
					field: "termAndConditions",
					fieldId: ids.termAndConditions,
					label: () => this.getTermAndConditionsLabel(),
					trueValue: true,
					falseValue: false,
				}),
			);
	}

	protected abstract getTemplate(): Markup;

	/** Called when the customer taps the button to the next step. */
	abstract onProceed(): void;

	override events(): EventTable {
		return {
			"click .js-privacy-button": "onPrivacyButtonClick",
			"click .js-terms-and-conditions-button":
				"onTermsAndConditionsButtonClick",
			"click .js-giftcards-rules-button": "onGiftCardRulesButtonClick",
		};
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		const step = this.getStep();
		// The customer has come back from the next page: the button works again.
		this.#summary.endPause();
		if (firstTime) CheckoutController.trackCheckoutStep({ step });
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		this.#showIfPaid();
		if (rendered) return this;
		const { content } = this.cache;
		setContent(content, this.getTemplate());
		const [wrapper = content] = this.$(".content-wrapper");
		for (const [name, view] of Object.entries(this.views)) {
			if (view instanceof FormView) view.setContainer(wrapper);
			const [place] = this.$(`.js-${name}`);
			if (place) this.showSubView(name, view, place);
		}
		return this;
	}

	getPrivacyLabel(): Markup {
		return privacyLabel();
	}

	getTermAndConditionsLabel(): Markup {
		return termsLabel(context.cart.entries.someGiftCard());
	}

	onPrivacyButtonClick(): void {
		openPrivacyPolicy(this.getState());
	}

	onTermsAndConditionsButtonClick(): void {
		const title = l("COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS");
		this.#openContent("/legal/terms-conditions", title);
	}

	onGiftCardRulesButtonClick(): void {
		this.#openContent("/info/faq-giftcard", l("GIFTCARD->GIFTCARD_TITLE"));
	}

	/** The number of the step in the reports to the analysts. */
	protected getStep(): number {
		return 2;
	}

	protected getConsentIds() {
		return {
			privacy: "checkoutPrivacy",
			termAndConditions: "termAndConditions",
		};
	}

	/**
	 * Whether the customer has given all consents of this page. If not, tells the customer which
	 * one is missing.
	 */
	protected checkConsents(): boolean {
		const isMissing = (name: string) =>
			this.getSubView<CheckboxField>(name)?.getValue() === false;
		if (isMissing("privacyCheckboxField"))
			this.showProblem(l("CHECKOUT_PAYMENT->PRIVACY_NOT_CHECKED"));
		else if (isMissing("termAndConditionsCheckboxField"))
			this.showProblem(l("CHECKOUT_PAYMENT->TERMS_AND_CONDITIONS_NOT_CHECKED"));
		else return true;
		return false;
	}

	/** Tells the customer why the checkout can't go on yet, and lets the button work again at once. */
	protected showProblem(reason?: unknown): void {
		this.#summary.endPause();
		if (reason) context.pubsub.trigger("error", reason);
	}

	/**
	 * Pays, and calls `fail` when the payment fails. After a purchase, `payCart` calls back a second
	 * time when there is a new cart. An error of this second call is ignored, because the payment has
	 * succeeded.
	 */
	protected pay(payment: PaymentRequest, fail: (error: unknown) => void): void {
		const { model } = this;
		let isOver = false;
		CheckoutController.payCart({ ...payment, model }, (error) => {
			this.showProblem();
			if (error && !isOver) fail(error);
			isOver = true;
		});
	}

	/**
	 * After a failed payment: reads the cart and the address book again, because the shop may
	 * have refused something that has changed, and then tells the customer.
	 */
	protected async showFailure(error?: unknown): Promise<void> {
		const { model } = this;
		const code = model.getCode();
		const isShown = () => !isOutdated(model, this.seen);
		const reload = () =>
			Promise.all([readTwice(model, isShown), fetchAddressBook()]);
		await covered(reload).catch(() => {});
		if (error) context.pubsub.trigger("error", error);
		this.#followCart(code);
	}

	/**
	 * Covers the app while something is sent. Then calls `goOn`, unless the customer has left the page,
	 * or the cart isn't as the page has shown it.
	 */
	protected send(work: () => Promise<unknown>, goOn: () => void): void {
		const { model } = this;
		const code = model.getCode();
		const workAndLook = async () => {
			expectSeen(model, this.seen);
			await work();
			expectSeen(model, this.seen);
		};
		sendCovered(
			(_handlers, done) => callBack(workAndLook(), done),
			() => {
				if (!this.isDestroyed()) goOn();
			},
			(error) => {
				this.showProblem();
				const follow = () => this.#followCart(code);
				// The cart is gone at the shop, but the app doesn't know yet.
				if (judge(error) === "gone") model.reload(follow);
				else follow();
				// The shop may have refused an address that another device has removed.
				if (!(error instanceof Error)) fetchAddressBook().catch(() => {});
			},
		);
	}

	/**
	 * Called after a failure. Closes the checkout when the goods or their delivery have changed: the
	 * customer can see and change them in the cart. After an unclear payment the checkout stays open,
	 * because an order may appear soon. The page itself shows a new price, which counts as seen now.
	 */
	#followCart(code: string | undefined): void {
		const { model, seen } = this;
		if (isOutdated(model, seen) && !mayBeOrdered(code))
			this.getState()?.trigger("cancel");
		acceptPrice(model, seen);
	}

	/** Hides the ways to pay when gift cards pay for everything. */
	#showIfPaid(): void {
		this.el.classList.toggle("is-paid", isPaidByGiftCards(this.model));
	}

	#openContent(path: string, title: string): void {
		const state = this.getState();
		requireClass("BannersController").openBannersPage({ state, path, title });
	}
}
