import context from "ambientbox";
import { create } from "classbin";
import { type FieldValues, isShown } from "paneworks";
import { omit } from "underscore";
import type Address from "../../addresses/Address";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import {
	AddressActions,
	type AddressType,
	AddressTypes,
} from "../../addresses/addressValues";
import type FormAddressView from "../../addresses/views/FormAddressView";
import type Cart from "../../cart/Cart";
import { CONTACT_ADDRESS } from "../../cart/pickUp";
import { l } from "../../core/country/localizations";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import { type FieldFault, readFaults } from "../../core/records/faults";
import { isCollected } from "../payment/delivery";
import AnonymousShippingStoreAddressForm, {
	type Collection,
} from "./AnonymousShippingStoreAddressForm";

/** The guest's addresses, as the shop expects them. */
interface GuestAddresses extends Partial<Collection> {
	shippingAddress: AddressAttributes;
	/** Only for a guest who wants an invoice. */
	billingAddress?: AddressAttributes;
}

const { AddressTypeBilling, AddressTypeShipping } = AddressTypes;
const FOR_CHECKOUT = { action: AddressActions.AddressActionCheckout };

/** The forms that ask a guest for addresses, with the records that check the answers. */
export default class GuestForms {
	/** The person who gets the goods, at home or in a store. */
	readonly recipient: Address;
	readonly invoice: Address;
	readonly shipping: FormAddressView;
	readonly billing: FormAddressView;
	#isCollected: boolean;

	constructor(cart: Cart) {
		this.#isCollected = isCollected(cart);
		this.recipient = createAddress(
			AddressTypeShipping,
			this.#isCollected ? recallContact() : recallHome(cart),
		);
		// After a failed payment, the cart can have the delivery address as its invoice address.
		const invoice = cart.billingAddress.isBilling()
			? cart.billingAddress
			: undefined;
		const isElsewhere = invoice?.isEqualTo(this.recipient) === false;
		this.invoice = createAddress(AddressTypeBilling, {
			...invoice?.attributes,
			addressToggle: isElsewhere,
		});
		this.shipping = this.#isCollected
			? new AnonymousShippingStoreAddressForm({
					...describe(this.recipient),
					addressTitle: l("CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_STORE_TITLE"),
					storeModel: cart.shippingAddress.getStoreModel(),
					deliveryMethod: cart.deliveryMethod,
				})
			: create("FormAddressView", {
					...describe(this.recipient),
					addressTitle: cart.isDigitalCart()
						? l("CHECKOUT_ANONYMOUS->CONTACT_ADDRESS_TITLE")
						: l("CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_TITLE"),
				});
		this.billing = create("FormAddressView", {
			...describe(this.invoice),
			addressToggle: l("CHECKOUT_ANONYMOUS->TOGGLE_BILLING_ADDRESS"),
			addressToggleChecked: isElsewhere,
		});
	}

	/** Reads the answers. If one is missing or wrong, the forms mark it, and the result is undefined. */
	read(needInvoice: boolean): GuestAddresses | undefined {
		const { recipient, invoice } = this;
		const values = this.shipping.getFieldsValue();
		const collection = this.#isCollected
			? (values as unknown as Collection)
			: undefined;
		fill(recipient, collection ? toRecipient(collection) : values);
		const isReachable = recipient.isValid(FOR_CHECKOUT);
		const isBillable = !needInvoice || this.#checkInvoice(isReachable);
		if (!isReachable || !isBillable) return undefined;
		return {
			shippingAddress: toSent(recipient.attributes),
			...collection,
			...(needInvoice && { billingAddress: toSent(invoice.attributes) }),
		};
	}

	/**
	 * Marks the fields that the shop refuses. When both forms have the field, it marks the one for
	 * the delivery.
	 */
	showFailure(failure: unknown): void {
		const { shipping, billing } = this;
		const faults = readFaults(Object(failure));
		const findForm = ({ field }: FieldFault) => {
			const [input] = shipping.findField(shipping.getPrefix() + field);
			return input && isShown(input) ? shipping : billing;
		};
		for (const fault of faults)
			findForm(fault).invalidateField(fault.field, fault.message);
		const [first] = faults;
		if (first) findForm(first).scrollToFirstInvalidField();
	}

	/** The invoice goes to the recipient's home, unless the guest has entered another address. */
	#checkInvoice(canScroll: boolean): boolean {
		const { recipient, invoice, billing } = this;
		const values = billing.getFieldsValue();
		fill(invoice, values);
		if (!values.addressToggle) recipient.copyTo(invoice);
		billing.enableScrollToInvalidField(canScroll);
		return invoice.isValid(FOR_CHECKOUT);
	}
}

/** Leaves out the id, so that the record doesn't change the cart's own address. */
function createAddress(type: AddressType, attributes: AddressAttributes) {
	const options = { type, prefix: type, parse: true };
	return create("Address", omit(attributes, "id"), options);
}

function describe(model: Address) {
	const { addressType: type, prefix } = model;
	const isParcel = type === AddressTypeShipping;
	return {
		model,
		type,
		prefix,
		email: isParcel,
		label: false,
		saveButton: false,
	};
}

/** Takes only the name from the address of a store: the guest doesn't live there. */
function recallHome({ shippingAddress }: Cart): AddressAttributes {
	return shippingAddress.isClickAndCollectAddress()
		? shippingAddress.pick("firstName", "lastName", "email")
		: shippingAddress.attributes;
}

/** The contact that a guest has last entered on this device. */
function recallContact(): AddressAttributes {
	const contact = context.settings.get<AddressAttributes>(CONTACT_ADDRESS);
	return omit(contact ?? {}, "country");
}

/** Turns the guest's own address into a delivery address, to check it in the same way. */
function toRecipient({ contactAddress }: Collection): AddressAttributes {
	const country = contactAddress.country.isocode.toLowerCase();
	return { ...contactAddress, country, shippingAddress: true };
}

function toSent(address: AddressAttributes): AddressAttributes {
	const phoneNumber = sanitizeTel(address.phoneNumber);
	return { ...omit(address, "addressToggle"), phoneNumber };
}

function fill(address: Address, values: AddressAttributes | FieldValues): void {
	address.clear({ silent: true }).set(values);
}
