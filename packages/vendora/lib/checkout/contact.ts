import { create } from "classbin";
import type User from "../account/User";
import type Address from "../addresses/Address";
import { AddressTypes } from "../addresses/addressValues";
import type FormAddressView from "../addresses/views/FormAddressView";
import type Cart from "../cart/Cart";
import { l } from "../core/country/localizations";
import { request } from "../core/requests/promises";

/**
 * Asks who fetches the goods from the store, if they aren't sent. It begins with what the
 * customer's profile has.
 */
export function createContactForm(
	{ deliveryMethod }: Cart,
	{ attributes }: User,
): FormAddressView | undefined {
	if (!deliveryMethod.isClickAndCollectMethod()) return undefined;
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
 * Reads who fetches the goods from the store, and where she lives, which her profile keeps.
 * It throws for what is missing, and the form marks it.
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
		...{ line1, line2, town, province, postalCode },
		country: String(country),
	};
	const copy = user.clone().set(values);
	const [fault] = copy.validate(copy.attributes) ?? [];
	if (fault) throw new Error(fault.message);
	await request((handlers) => copy.save(values, { ...handlers }));
	user.set(values);
	return contact;
}

/** Who isn't sent an invoice is in the cart's books as a contact. */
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
