import { randomInt } from "node:crypto";
import type { Address, Customer } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { checkForm, refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

const NOT_ITALIAN = {
	en: "An Italian postcode has 5 digits",
	it: "Il CAP ha 5 cifre",
	es: "Un código postal italiano tiene 5 cifras",
};

const HAS_ONE = {
	en: "You already have an invoice address of this kind",
	it: "Hai già un indirizzo di fatturazione di questo tipo",
	es: "Ya tienes una dirección de facturación de este tipo",
};

const UNKNOWN = {
	en: "This address is no longer in your address book",
	it: "Questo indirizzo non è più nella tua rubrica",
	es: "Esta dirección ya no está en tu libreta",
};

/** The customers' address books. */
export default function addresses(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	own("GET /addresses", ({ addresses }) => ({ addresses }));

	own("POST /addresses", (customer, call) => addAddress(customer, call));

	own("PATCH /addresses/:id", (customer, call, { id }) => {
		const address = findAddress(customer, call, id);
		check(customer, call, address);
		return Object.assign(address, call.body, { id });
	});

	own("DELETE /addresses/:id", (customer, call, { id }) => {
		const address = findAddress(customer, call, id);
		customer.addresses.splice(customer.addresses.indexOf(address), 1);
	});
}

export function addAddress(customer: Customer, call: Call): Address {
	check(customer, call);
	const address = { ...call.body, id: newAddressId() };
	customer.addresses.push(address);
	return address;
}

export function newAddressId(): string {
	return `88012${randomInt(1e7, 1e8)}`;
}

function findAddress({ addresses }: Customer, call: Call, id: string): Address {
	const address = addresses.find((address) => address.id === id);
	if (address) return address;
	throw refusal(call, 404, {
		type: "AddressError",
		reason: "notFound",
		subject: "id",
		message: UNKNOWN,
	});
}

function check({ addresses }: Customer, call: Call, changed?: Address): void {
	const { country, postalCode, billingAddress, customerBillingType } =
		call.body;
	const isItalian = String(country).toUpperCase() === "IT";
	const digits = String(postalCode ?? "").trim();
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
			HAS_ONE,
	});
}
