import { create } from "classbin";
import type User from "../account/User";
import type Address from "../addresses/Address";
import { AddressTypes } from "../addresses/addressValues";
import type FormAddressView from "../addresses/views/FormAddressView";
import type Cart from "../cart/Cart";
import { l } from "../core/country/localizations";
import { request } from "../core/requests/promises";
import { isCollected } from "./payment/delivery";

/**
 * Creates the form for the person who collects the goods in a store, filled from the customer's
 * profile. Returns undefined when the goods are sent.
 */
export function createContactForm(
	cart: Cart,
	{ attributes }: User,
): FormAddressView | undefined {
	if (!isCollected(cart)) return undefined;
	const { line1, line2, town, province, postalCode } = attributes;
	const phoneNumber = attributes.mobilePhone || attributes.phoneNumber;
	const type = AddressTypes.AddressTypeShipping;
	const model = create(
		"Address",
		{ phoneNumber, line1, line2, town, province, postalCode },
		{ type },
	);
	const options = { label: false, saveButton: false };
	return create("FormAddressView", { model, type, ...options });
}

/**
 * Reads that form, and saves the phone number and the home address in the customer's profile. When
 * something is missing, the form marks it, and this function throws.
 */
export async function keepContact(
	form: FormAddressView,
	user: User,
): Promise<Address> {
	const { model: contact } = form;
	contact.set(form.getFieldsValue());
	if (!contact.isValid())
		throw new Error(l("CHECKOUT_SHIPPING->CONTACT_INCOMPLETE"));
	const { phoneNumber, line1, line2, town, province, postalCode, country } =
		contact.attributes;
	const values = {
		mobilePhone: String(phoneNumber),
		line1,
		line2,
		town,
		province,
		postalCode,
		country: String(country),
	};
	const copy = user.clone().set(values);
	const [fault] = copy.validate(copy.attributes) ?? [];
	if (fault) throw new Error(fault.message);
	await request((handlers) => copy.save(values, { ...handlers }));
	user.set(values).trigger("user:changed");
	return contact;
}

/**
 * Turns the contact into a billing address. For an order without an invoice, the shop expects the
 * person who collects the goods there.
 */
export function toInvoiceContact({ attributes }: Address): Address {
	const type = AddressTypes.AddressTypeBilling;
	const uses = {
		shippingAddress: false,
		billingAddress: false,
		contactAddress: true,
		visibleInAddressBook: false,
	};
	return create("Address", { ...attributes, ...uses }, { type });
}
