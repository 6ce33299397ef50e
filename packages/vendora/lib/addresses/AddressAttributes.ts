import type { Attributes } from "../core/records/CoreModel";
import type { CustomerType } from "./addressValues";

/** An address as the back end keeps it. */
export interface AddressAttributes extends Attributes {
	id?: string;
	addressId?: string;
	/** The customer's own title, or the name of the store. */
	label?: string;
	firstName?: string;
	lastName?: string;
	companyName?: string;
	email?: string;
	phoneNumber?: string | number;
	/** Street and number. */
	line1?: string;
	line2?: string;
	town?: string;
	postalCode?: string;
	province?: string;
	state?: string;
	/** In lower case here, in upper case on its way; an order has a record. */
	country?: string | { isocode: string };
	/** Only in the invoice address of an order. */
	countryIso?: string;

	customerBillingType?: CustomerType;
	/** The tax code or VAT number, as typed. */
	fiscalCode?: string;
	/** The back end's own tax code of a private person; so written. */
	fiscaCode?: string;
	/** The back end's own VAT number. */
	vatCode?: string;
	/** Where electronic invoices are sent, by code or by certified e-mail. */
	sdi?: string;
	pec?: string;
	gender?: "MALE" | "FEMALE";
	birthDate?: string;

	shippingAddress?: boolean;
	billingAddress?: boolean;
	/** Of whoever collects an order in a store. */
	contactAddress?: boolean;
	defaultAddress?: boolean;
	/** Of the store where an order is collected. */
	storeAddress?: boolean;
	storeCode?: string;
	visibleInAddressBook?: boolean;
	/** The app's own: where a purchase with a saved card goes. */
	selectedForFastCheckout?: boolean;
	/** The app's own: it was taken from an order. */
	_fromOrder?: boolean;
}
