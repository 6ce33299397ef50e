import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { CheckboxField, FormView, type Markup, setContent } from "paneworks";
import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { covered } from "../../core/requests/covered";
import { answerOf, callBack } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import CheckoutController, { type PaymentRequest } from "../CheckoutController";
import { expectGoods } from "../payment/checkPrice";
import { isPaidByGiftCards } from "../payment/priceOf";
import { isInDoubt } from "../payment/unclear";
import { privacyLabel, termsLabel } from "./consentLabels";
import "./CheckoutPage.css";

export interface CheckoutPageOptions extends CorePageOptions {
	/** What is bought. */
	model: Cart;
	/** Whether these consents are asked for here. */
	privacy?: boolean;
	termAndConditions?: boolean;
	/** Whether the gift cards that pay are listed. */
	giftCard?: boolean;
}

/**
 * A page on the way from the cart to the order: what it asks, what it all costs, and the
 * button that leads on. Its children show where the template has a place of their name.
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
				createConsent("privacy", ids.privacy, () => this.getPrivacyLabel()),
			);
		if (termAndConditions)
			this.addSubView(
				"termAndConditionsCheckboxField",
				createConsent("termAndConditions", ids.termAndConditions, () =>
					this.getTermAndConditionsLabel(),
				),
			);
	}

	protected abstract getTemplate(): Markup;

	/** The customer wants to go on. */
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
		// She has come back to go on from here once more.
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
		this.#openContent("/legal/privacy");
	}

	onTermsAndConditionsButtonClick(): void {
		this.#openContent("/legal/terms-conditions");
	}

	onGiftCardRulesButtonClick(): void {
		this.#openContent("/info/faq-giftcard");
	}

	/** By which the analysts count. */
	protected getStep(): number {
		return 2;
	}

	protected getConsentIds() {
		return {
			privacy: "checkoutPrivacy",
			termAndConditions: "termAndConditions",
		};
	}

	/** Whether she has given all consents that are asked for here; otherwise she hears of the first. */
	protected checkConsents(): boolean {
		const isMissing = (name: string) =>
			this.getSubView<CheckboxField>(name)?.getValue() === false;
		if (isMissing("privacyCheckboxField"))
			this.holdUp(l("CHECKOUT_PAYMENT->PRIVACY_NOT_CHECKED"));
		else if (isMissing("termAndConditionsCheckboxField"))
			this.holdUp(l("CHECKOUT_PAYMENT->TERMS_AND_CONDITIONS_NOT_CHECKED"));
		else return true;
		return false;
	}

	/** Tells what she has to put right first. Then the button takes her next tap. */
	protected holdUp(reason?: unknown): void {
		this.#summary.endPause();
		if (reason) context.pubsub.trigger("error", reason);
	}

	/** The first answer tells what became of the payment. That a new cart is late is no failure of hers. */
	protected pay(payment: PaymentRequest, fail: (error: unknown) => void): void {
		let isOver = false;
		CheckoutController.payCart(payment, (error) => {
			this.holdUp();
			if (error && !isOver) fail(error);
			isOver = true;
		});
	}

	/**
	 * A payment has come to nothing. The cart may have another gift card by now, another
	 * price, or be sold out in parts.
	 */
	protected async showFailure(error?: unknown): Promise<void> {
		const { model } = this;
		const code = model.getCode();
		const reload = () => answerOf((done) => model.reload(done));
		await covered(reload).catch(() => {});
		if (error) context.pubsub.trigger("error", error);
		this.#leaveWithoutGoods(code);
	}

	/** Covers the app while something is sent, and goes on unless she has left meanwhile. */
	protected send(work: () => Promise<unknown>, goOn: () => void): void {
		const { model } = this;
		const code = model.getCode();
		const workAndLook = async () => {
			await work();
			expectGoods(model);
		};
		sendCovered(
			(_handlers, done) => callBack(workAndLook(), done),
			() => {
				if (!this.isDestroyed()) goOn();
			},
			() => {
				this.holdUp();
				this.#leaveWithoutGoods(code);
			},
		);
	}

	/** There is nothing left to pay for, unless an order is about to show. */
	#leaveWithoutGoods(code: string | undefined): void {
		if (this.model.isEmpty() && !isInDoubt(code))
			this.getState()?.trigger("cancel");
	}

	/** What gift cards pay for needs no other way to pay. */
	#showIfPaid(): void {
		this.el.classList.toggle("is-paid", isPaidByGiftCards(this.model));
	}

	#openContent(path: string): void {
		const state = this.getState() ?? undefined;
		requireClass("BannersController").openBannersPage({ state, path });
	}
}

function createConsent(
	field: string,
	fieldId: string,
	label: () => Markup,
): CheckboxField {
	const values = { trueValue: true, falseValue: false };
	return new CheckboxField({ field, fieldId, label, ...values });
}
