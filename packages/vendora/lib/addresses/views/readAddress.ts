import type { FieldValues } from "paneworks";
import dayjs from "../../core/helpers/dates";
import type { AddressAttributes } from "../AddressAttributes";
import {
	type AddressType,
	AddressTypes,
	CustomerTypes,
	Defaults,
} from "../addressValues";

const { CustomerTypePrivate, CustomerTypeVatNumber, CustomerTypeCompany } =
	CustomerTypes;

type Name = keyof AddressAttributes;

/** The fields that each billing type leaves out. */
export const NOT_ASKED: Record<string, readonly Name[]> = {
	[CustomerTypePrivate]: ["companyName"],
	[CustomerTypeVatNumber]: ["companyName", "birthDate", "gender"],
	[CustomerTypeCompany]: ["firstName", "lastName", "birthDate", "gender"],
};
/** The fields that only an address for invoices has. */
export const INVOICE_FIELDS: readonly Name[] = [
	"companyName",
	"birthDate",
	"gender",
	"sdi",
	"pec",
];

interface Reading {
	type: AddressType | undefined;
	/** All field names of the form begin with it. */
	prefix: string;
	country: string;
}

/** Turns the values of the form into the attributes of an address. */
export function readAddress(
	fields: FieldValues,
	{ type, prefix, country }: Reading,
): FieldValues {
	const isBilling = type === AddressTypes.AddressTypeBilling;
	const isShipping = type === AddressTypes.AddressTypeShipping;
	const values: FieldValues = {
		...clean(fields, prefix),
		billingAddress: isBilling,
		shippingAddress: isShipping,
		country,
	};
	const { addressToggle, birthDate, customerBillingType, fiscalCode } = values;
	if (typeof fiscalCode === "string")
		values.fiscalCode = fiscalCode.replace(/\s/g, "").toUpperCase();
	if (addressToggle !== undefined)
		values.addressToggle = String(addressToggle) === "true";
	if (birthDate !== undefined) {
		const day = dayjs(String(birthDate));
		if (day.isValid()) values.birthDate = day.toHybrisString();
		else delete values.birthDate;
	}
	if (isBilling) {
		if (customerBillingType === CustomerTypePrivate)
			values.sdi = Defaults.DefaultSDI;
		drop(values, NOT_ASKED[String(customerBillingType)]);
	}
	if (isShipping) drop(values, INVOICE_FIELDS);
	return values;
}

/**
 * Drops the prefix of the names, and the blanks around the texts. Keyboards put a blank behind a word
 * that they complete, and the customer can't see why the shop refuses such a postal code.
 */
function clean(fields: FieldValues, prefix: string): FieldValues {
	const strip = (name: string) =>
		name.startsWith(prefix) ? name.slice(prefix.length) : name;
	return Object.fromEntries(
		Object.entries(fields).map(([name, value]) => [
			strip(name),
			typeof value === "string" ? value.trim() : value,
		]),
	);
}

function drop(values: FieldValues, names: readonly string[] = []): void {
	for (const name of names) delete values[name];
}
