/*
 * Takes a guest from the address forms to the payment page. The forms, the store and the consents
 * are checked in this order, and the first failure stops the step before anything is sent. Then
 * the guest is saved, the cart is read again, and the payment page opens only if the cart is still
 * as the customer saw it.
 */
import { create } from "classbin";
import type { Markup } from "paneworks";
import { readTwice } from "../../cart/changes/makeChange";
import { l } from "../../core/country/localizations";
import { request } from "../../core/requests/promises";
import CheckoutController from "../CheckoutController";
import { isCollected } from "../payment/delivery";
import AddressStepPage, {
	type AddressStepPageOptions,
} from "./AddressStepPage";
import anonymous_checkout from "./anonymous_checkout";
import GuestForms from "./GuestForms";

/** Asks guests for their name, and where their goods and their invoice go. */
export default class AnonymousCheckoutPage extends AddressStepPage {
	/**
	 * Set after the base constructors have run, so methods that they call, such as `getTitle` and
	 * `getConsentIds`, must not use it.
	 */
	#forms = new GuestForms(this.model);

	constructor(options: AddressStepPageOptions) {
		super(options);
		this.addSubView("shippingAddressFormView", this.#forms.shipping);
		this.addSubView("billingAddressFormView", this.#forms.billing);
	}

	override defaults() {
		const { model } = this.options;
		return {
			...super.defaults(),
			privacy: true,
			termAndConditions: true,
			billingAddressVisible: model.billingAddress.isBilling(),
		};
	}

	override getName(): string {
		return "checkout_anonymous";
	}

	override addClass(): string {
		return "anonymous-checkout-page";
	}

	/** Asks for the consents last, when nothing else is missing. */
	override proceedWithCheckout(): void {
		const { model } = this;
		// Read once, so that the forms, the saved guest and the clearing of the cart's invoice
		// address follow the same answer.
		const needInvoice = this.isBillingAddressRequired();
		const addresses = this.#forms.read(needInvoice);
		if (!addresses) {
			// Without a reason no message is raised; this only ends the pause of the button.
			this.showProblem();
			return;
		}
		if (isCollected(model) && !model.shippingAddress.storeModel.get("code")) {
			this.showProblem(l("CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED"));
			return;
		}
		if (!this.checkConsents()) return;
		const guestUser = create("GuestUser", {
			...addresses,
			needInvoice,
			anonymousCart: model.getCode(),
			privacy: true,
			conditions: true,
		});
		const { id: former } = model.shippingAddress;
		this.send(
			async () => {
				await request((handlers) => guestUser.save(null, handlers)).catch(
					(failure) => {
						this.#forms.showFailure(failure);
						// Thrown again so that `send` takes its failure path. Swallowed here, the
						// failure would count as a saved guest.
						throw failure;
					},
				);
				// A cart without an invoice is read without an invoice address, which leaves the last one.
				if (!needInvoice) model.billingAddress.clear();
				// The shop gives the guest's address a new id each time.
				await readTwice(model, () => model.shippingAddress.id !== former);
			},
			() => {
				const state = this.getState();
				// Both consents were given on this page, so the next one is told not to ask for
				// them.
				const consents = { privacy: false, termAndConditions: false };
				const step = { state, model, guestUser, ...consents };
				CheckoutController.openCheckoutPaymentPage(step);
			},
		);
	}

	protected override getTitle(): string {
		return this.model.isDigitalCart()
			? l("CHECKOUT_ANONYMOUS->CONTACT_TITLE")
			: l("CHECKOUT_ANONYMOUS->TITLE");
	}

	protected override getTemplate(): Markup {
		return anonymous_checkout();
	}

	protected override getConsentIds() {
		return {
			privacy: "anonymousPrivacy",
			termAndConditions: "anonymousTermAndConditions",
		};
	}
}
