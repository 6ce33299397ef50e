/*
 * Offers one list of addresses for the goods and one for the invoice, stores the choice in the
 * cart and opens the payment page. Both lists come from `#createSelector`, which ties them to the
 * customer's address book. `proceedWithCheckout` reads the selections, has them checked, and hands
 * `send` two callbacks: one that saves the contact and the addresses, and one that moves on.
 */
import { create } from "classbin";
import type { Markup } from "paneworks";
import type Addresses from "../../addresses/Addresses";
import { type AddressType, AddressTypes } from "../../addresses/addressValues";
import type AddressesSelectorView from "../../addresses/views/AddressesSelectorView";
import { l } from "../../core/country/localizations";
import CheckoutController from "../CheckoutController";
import { changeAddresses } from "../changeAddresses";
import { createContactForm, keepContact, toInvoiceContact } from "../contact";
import { getCollection, isCollected } from "../payment/delivery";
import AddressStepPage, {
	type AddressStepPageOptions,
	findCustomer,
} from "./AddressStepPage";
import shipping_checkout from "./shipping_checkout";

const { AddressTypeBilling, AddressTypeShipping } = AddressTypes;

/** Lets a customer choose the addresses for the goods and the invoice from the address book. */
export default class ShippingCheckoutPage extends AddressStepPage {
	/**
	 * Must stay above the other fields: their initialisers read `#user`, and reading a private
	 * field before it is set throws a TypeError.
	 */
	#user = findCustomer("ShippingCheckoutPage");
	#shipping = this.#createSelector(
		AddressTypeShipping,
		this.#getShippingAddresses(),
	);
	#billing = this.#createSelector(
		AddressTypeBilling,
		this.#user.addresses.getBillingAddresses(),
	);
	#contactForm = createContactForm(this.model, this.#user);

	constructor(options: AddressStepPageOptions) {
		super(options);
		this.addSubView("shippingAddressesSelectorView", this.#shipping);
		this.addSubView("billingAddressesSelectorView", this.#billing);
		if (this.#contactForm)
			this.addSubView("contactAddressForm", this.#contactForm);
	}

	override defaults() {
		const address = CheckoutController.getSelectedBillingAddress();
		return {
			...super.defaults(),
			billingAddressVisible: address !== undefined,
		};
	}

	override getName(): string {
		return "checkout_shipping";
	}

	override addClass(): string {
		return "shipping-checkout-page";
	}

	getSelectedShippingAddressId(): string | null {
		return this.#shipping.getSelectedAddressId();
	}

	getSelectedBillingAddressId(): string | null {
		return this.#billing.getSelectedAddressId();
	}

	override proceedWithCheckout(): void {
		const { model } = this;
		const shipping = findSelected(this.#shipping);
		// A selection left in the billing list doesn't count when no invoice address is required.
		const invoice = this.isBillingAddressRequired()
			? findSelected(this.#billing)
			: undefined;
		if (!this.checkChoice(shipping, invoice)) return;
		this.send(
			async () => {
				const form = this.#contactForm;
				// Comes before the change of addresses, because its result can serve as the
				// invoice address. If it rejects, the addresses stay unchanged. Without a form,
				// `contact` is undefined.
				const contact = form && (await keepContact(form, this.#user));
				await changeAddresses(
					model,
					shipping,
					invoice ?? (contact && toInvoiceContact(contact)),
				);
			},
			() => {
				const state = this.getState();
				CheckoutController.openCheckoutPaymentPage({ state, model });
			},
		);
	}

	protected override getTitle(): string {
		return this.model.isDigitalCart()
			? l("CHECKOUT_SHIPPING->CONTACT_TITLE")
			: l("CHECKOUT_SHIPPING->TITLE");
	}

	protected override getTemplate(): Markup {
		return shipping_checkout({
			isDigital: this.model.isDigitalCart(),
			isCollected: isCollected(this.model),
		});
	}

	#getShippingAddresses(): Addresses {
		const { addresses } = this.#user;
		const code = this.model.shippingAddress.get("storeCode");
		// Three cases: a delivery lists the shipping addresses, a collection with a store code
		// lists the addresses for that store, and a collection without a code gets an empty list.
		if (!isCollected(this.model)) return addresses.getShippingAddresses();
		return code ? addresses.getStoreAddresses(code) : create("Addresses");
	}

	/** Selects the cart's address only if the list shows it. */
	#createSelector(
		type: AddressType,
		collection: Addresses,
	): AddressesSelectorView {
		const { billingAddress, shippingAddress } = this.model;
		const isInvoice = type === AddressTypeBilling;
		const { id } = isInvoice ? billingAddress : shippingAddress;
		const { addresses } = this.#user;
		// The list and the address book are linked in one direction each: an address added to the
		// list also enters the book, and one removed from the book leaves the list.
		this.listenTo(collection, "add", (address) => addresses.add(address));
		this.listenTo(addresses, "remove", (address) => collection.remove(address));
		// The selector works with ids as text or null: a cart address with the id 42 gives "42" if
		// it is in the list, and null if it isn't.
		return create("AddressesSelectorView", {
			state: this.getState(),
			type,
			collection,
			selectedAddressId: id && collection.get(id) ? String(id) : null,
			deliveryMethod: isInvoice ? null : getCollection(this.model),
			canSelectItems: true,
		});
	}
}

/**
 * Looks in the selector's own collection and not in the whole address book, so an address outside
 * that list can't be chosen.
 */
function findSelected({
	collection,
	selectedAddressId,
}: AddressesSelectorView) {
	return collection.get(selectedAddressId ?? "");
}
