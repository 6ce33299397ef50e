/** What an address is used for. In the checkout, a delivery address also needs an email. */
export const AddressActions = Object.freeze({
	AddressActionCheckout: "checkout",
});

/** Whether parcels or invoices go to an address. */
export const AddressTypes = Object.freeze({
	AddressTypeShipping: "shipping",
	AddressTypeBilling: "billing",
});

/** The kinds of customers that an invoice can be made out to. */
export const CustomerTypes = Object.freeze({
	CustomerTypePrivate: "PRIVATE",
	/** A professional with a VAT number. */
	CustomerTypeVatNumber: "VATNUMBER",
	CustomerTypeCompany: "COMPANY",
});

/** How a country's address form asks for the province or state: not at all, as text, or by a list. */
export const FieldStatuses = Object.freeze({
	FieldStatusHidden: "hidden",
	FieldStatusOptional: "optional",
	FieldStatusSelect: "select",
});

export const Defaults = Object.freeze({
	/** The SDI code that stands in every electronic invoice to a private person. */
	DefaultSDI: "0000000",
});

type ValueOf<T> = T[keyof T];
export type AddressAction = ValueOf<typeof AddressActions>;
export type AddressType = ValueOf<typeof AddressTypes>;
export type CustomerType = ValueOf<typeof CustomerTypes>;
