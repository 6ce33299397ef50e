import type { CustomerType } from "./addressValues";

/** An address as the back end keeps it. */
export interface AddressAttributes {
	id?: string;
	addressId?: string;
	/** The title that the customer gave the address, or the name of the store. */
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
	/**
	 * A code in lower case, which is sent in upper case. In the addresses of an order it is a
	 * record.
	 */
	country?: string | { isocode: string };
	/** Comes only with the invoice address of an order. */
	countryIso?: string;

	customerBillingType?: CustomerType;
	/** The tax code or VAT number, as typed. */
	fiscalCode?: string;
	/** The tax code of a private person from the shop. Misspelt on purpose: the shop uses this name. */
	fiscaCode?: string;
	/** The VAT number from the shop. */
	vatCode?: string;
	/** Electronic invoices are sent to this code, or to this certified email address. */
	sdi?: string;
	pec?: string;
	gender?: "MALE" | "FEMALE";
	birthDate?: string;

	shippingAddress?: boolean;
	billingAddress?: boolean;
	/** Whether it is the address of the person who collects an order in a store. */
	contactAddress?: boolean;
	defaultAddress?: boolean;
	/** Whether it is the address of a store where orders are collected. */
	storeAddress?: boolean;
	storeCode?: string;
	visibleInAddressBook?: boolean;
	/**
	 * These four are compared with the billing address of a saved card. If the whole address is the
	 * same, the card needs no security code.
	 */
	title?: string;
	firstNameKana?: string;
	lastNameKana?: string;
	region?: string | { isocode?: string };

	/** Only in a guest's form: whether the invoice goes to another address than the parcel. */
	addressToggle?: boolean;
	/** Only in the app: fast checkout sends parcels here. */
	selectedForFastCheckout?: boolean;
	/** Only in the app: the address was taken from an order. */
	_fromOrder?: boolean;
}
