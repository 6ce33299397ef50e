/** What an address is validated for. */
export const AddressActions = Object.freeze({
	AddressActionCheckout: "checkout",
});

/** What an address serves for. */
export const AddressTypes = Object.freeze({
	AddressTypeShipping: "shipping",
	AddressTypeBilling: "billing",
});

/** Who an invoice is for. */
export const CustomerTypes = Object.freeze({
	CustomerTypePrivate: "PRIVATE",
	/** A professional with a VAT number. */
	CustomerTypeVatNumber: "VATNUMBER",
	CustomerTypeCompany: "COMPANY",
});

/** Whether a country's addresses have a field, and in which form. */
export const FieldStatuses = Object.freeze({
	FieldStatusHidden: "hidden",
	FieldStatusOptional: "optional",
	FieldStatusSelect: "select",
});

export const Defaults = Object.freeze({
	/** Where the electronic invoices of private people go. */
	DefaultSDI: "0000000",
});

type ValueOf<T> = T[keyof T];
export type AddressAction = ValueOf<typeof AddressActions>;
export type AddressType = ValueOf<typeof AddressTypes>;
export type CustomerType = ValueOf<typeof CustomerTypes>;
