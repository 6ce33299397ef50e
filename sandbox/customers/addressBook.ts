/*
 * Checks the addresses that a customer enters, and adds new ones to the customer's list. The check
 * comes before the change, so an address that makes `checkForm` throw is never stored.
 */
import { randomInt } from "node:crypto";
import type { Call } from "../http/call";
import type { Address, Customer } from "./Customer";
import { checkForm } from "./refuse";

export const UNKNOWN_ADDRESS = {
	en: "This address is no longer in your address book",
	it: "Questo indirizzo non è più nella tua rubrica",
	es: "Esta dirección ya no está en tu libreta",
};

const NOT_ITALIAN = {
	en: "An Italian postcode has 5 digits",
	it: "Il CAP ha 5 cifre",
	es: "Un código postal italiano tiene 5 cifras",
};

const TYPE_EXISTS = {
	en: "You already have an invoice address of this kind",
	it: "Hai già un indirizzo di fatturazione di questo tipo",
	es: "Ya tienes una dirección de facturación de este tipo",
};

export function addAddress(customer: Customer, call: Call): Address {
	checkAddress(customer, call);
	// The id comes after the spread, so that an id in the request can't replace the new one.
	const address = { ...call.body, id: newAddressId() };
	customer.addresses.push(address);
	return address;
}

export function newAddressId(): string {
	// The upper limit of `randomInt` is excluded, so the random part has 8 digits and the whole id
	// 13.
	return `88012${randomInt(1e7, 1e8)}`;
}

/**
 * `changed` is the saved address that the customer edits. It doesn't count as another invoice
 * address.
 */
export function checkAddress(
	{ addresses }: Customer,
	call: Call,
	changed?: Address,
): void {
	const { country, postalCode, billingAddress, customerBillingType } =
		call.body;
	const isItalian = String(country).toUpperCase() === "IT";
	const digits = String(postalCode ?? "").trim();
	// A field is `false` when it is fine, and otherwise holds the text to show. For Italy, "4012"
	// is refused and "40125" passes, while an empty postcode isn't judged here. `changed` is
	// compared by identity, so it must be the very object from `addresses`: a copy would count as
	// another invoice address.
	checkForm(call, {
		postalCode:
			isItalian && digits !== "" && !/^\d{5}$/.test(digits) && NOT_ITALIAN,
		customerBillingType:
			billingAddress === true &&
			addresses.some(
				(other) =>
					other !== changed &&
					other.billingAddress &&
					other.customerBillingType === customerBillingType,
			) &&
			TYPE_EXISTS,
	});
}
