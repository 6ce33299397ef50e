import context from "ambientbox";
import { create } from "classbin";
import type { Markup } from "paneworks";
import { omit } from "underscore";
import { AddressTypes } from "../../addresses/addressValues";
import { l } from "../../core/country/localizations";
import { CANCELLED } from "../../core/requests/failures";
import type CreditCard from "../../creditCards/CreditCard";
import CheckoutController from "../CheckoutController";
import { changeAddresses } from "../changeAddresses";
import { createContactForm, keepContact } from "../contact";
import { getCollection } from "../payment/delivery";
import { isPaidByGiftCards } from "../payment/priceOf";
import { type Seen, summarizeCart } from "../payment/seen";
import AddressSelectedItemView from "./AddressSelectedItemView";
import AddressStepPage, {
	type AddressStepPageOptions,
	findCustomer,
} from "./AddressStepPage";
import fast_checkout from "./fast_checkout";
import "./FastCheckoutPage.css";

const SECURITY_CODE = /^\d{3,}$/;
/** The code of a failure about which `payBySavedCard` has already told the customer. */
const CARD_FAILURE = "CYBERSOURCE_PAYMENT_ERROR";

/** The whole checkout on one page: the address, the saved card and the button. */
export default class FastCheckoutPage extends AddressStepPage {
	// Delivery to another address can cost more than the page has shown.
	protected override readonly seen: Seen = omit(
		summarizeCart(this.model),
		"address",
		"invoice",
	);
	#user = findCustomer("FastCheckoutPage");
	#address = new AddressSelectedItemView({
		state: this.getState(),
		type: AddressTypes.AddressTypeShipping,
		model: CheckoutController.getSelectedShippingAddress(),
		deliveryMethod: getCollection(this.model),
	});
	#card = create("CreditCardFavoriteView", {
		state: this.getState(),
		model: context.collections.creditCards?.getFavorite(),
	});
	#contactForm = createContactForm(this.model, this.#user);
	/** The address for the invoice, until the customer has read that it is gone. */
	#invoice = CheckoutController.getSelectedBillingAddress();

	constructor(options: AddressStepPageOptions) {
		super(options);
		const { creditCards } = context.collections;
		const { addresses } = this.#user;
		this.addSubView("addressSelectedItemView", this.#address);
		this.addSubView("creditCardFavoriteView", this.#card);
		if (this.#contactForm)
			this.addSubView("contactAddressForm", this.#contactForm);
		// Whether the security code is needed depends on the address.
		this.listenTo(this.#address, "address:choose", () => this.#card.render());
		this.listenTo(addresses, "update reset", () => this.#address.followBook());
		if (!creditCards) return;
		const showFavorite = () => this.#card.setModel(creditCards.getFavorite());
		this.listenTo(creditCards, "update reset change", showFavorite);
		this.listenTo(context.pubsub, "creditcards:silentupdate", showFavorite);
	}

	override defaults() {
		const address = CheckoutController.getSelectedBillingAddress();
		return {
			...super.defaults(),
			privacy: true,
			termAndConditions: true,
			// The page lists the gift cards, and the saved card pays the rest.
			giftCard: true,
			billingAddressVisible: address !== undefined,
		};
	}

	override getName(): string {
		return "checkout_fast";
	}

	override addClass(): string {
		return "fast-checkout-page";
	}

	/**
	 * Another device may have removed the invoice meanwhile. It isn't required then, because this page
	 * has no place to choose an address for it.
	 */
	override isBillingAddressRequired(): boolean {
		const address = CheckoutController.getSelectedBillingAddress();
		return super.isBillingAddressRequired() && address !== undefined;
	}

	override proceedWithCheckout(): void {
		if (!this.checkConsents()) return;
		const { model: shipping } = this.#address;
		const invoice = this.isBillingAddressRequired()
			? CheckoutController.getSelectedBillingAddress()
			: undefined;
		if (!this.checkChoice(shipping, invoice)) return;
		if (this.#isInvoiceLost()) {
			this.#invoice = undefined;
			this.showProblem(l("FAST_CHECKOUT->INVOICE_LOST"));
			return;
		}
		const card = this.#card.model;
		this.send(
			async () => {
				const form = this.#contactForm;
				if (form) await keepContact(form, this.#user);
				await changeAddresses(this.model, shipping, invoice);
				// The shop has refused the choice of a card. The customer has been told, and another card shows now.
				if (this.#card.model?.id !== card?.id) throw CANCELLED;
			},
			() => this.#payForCart(card),
		);
	}

	protected override getTitle(): string {
		return l("FAST_CHECKOUT->TITLE");
	}

	protected override getTemplate(): Markup {
		return fast_checkout({
			isDigital: this.model.isDigitalCart(),
			isCollected: this.#contactForm !== undefined,
		});
	}

	/** Whether another device has removed the address for the invoice from the address book. */
	#isInvoiceLost(): boolean {
		const { id } = this.#invoice ?? {};
		const isWanted = super.isBillingAddressRequired() && id !== undefined;
		return isWanted && !this.#user.addresses.get(id);
	}

	#payForCart(card: CreditCard | undefined): void {
		const { model } = this;
		const isPaid = isPaidByGiftCards(model);
		// Without a saved card, the customer is asked for one.
		const isSaved =
			!isPaid &&
			card !== undefined &&
			CheckoutController.isFastCheckoutAvailable();
		const mustCheck = isSaved && CheckoutController.serverMustValidateCVV(card);
		const cvv = mustCheck ? this.#card.getCVV() : undefined;
		if (cvv !== undefined && !SECURITY_CODE.test(cvv)) {
			this.#card.markCode();
			this.showProblem(l("FAST_CHECKOUT->CVV_ERROR"));
			return;
		}
		const state = this.getState();
		const paymentMethod = isPaid
			? CheckoutController.CHECKOUT_PAYMENT_METHOD_GIFTCARD
			: CheckoutController.CHECKOUT_PAYMENT_METHOD_CREDITCARD;
		const payment = { state, paymentMethod, card, cvv, asksForCard: !isSaved };
		this.pay(payment, (error) => {
			const isTold = isSaved && Object(error).code === CARD_FAILURE;
			this.showFailure(isTold ? undefined : error);
		});
	}
}
