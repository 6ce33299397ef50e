/*
 * Lets customers list, add, change and delete their own addresses. `ownRecordsOf` finds the
 * customer before a handler runs, and the handlers for one address change the stored list or
 * object in place.
 */
import {
	addAddress,
	checkAddress,
	UNKNOWN_ADDRESS,
} from "../customers/addressBook";
import type { Address, Customer } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

/** The customers' address books. */
export default function addresses(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	own("GET /addresses", ({ addresses }) => ({ addresses }));

	own("POST /addresses", (customer, call) => addAddress(customer, call));

	own("PATCH /addresses/:id", (customer, call, { id }) => {
		const address = findAddress(customer, call, id);
		checkAddress(customer, call, address);
		// The id comes last, so that one in the body can't replace it.
		return Object.assign(address, call.body, { id });
	});

	own("DELETE /addresses/:id", (customer, call, { id }) => {
		const address = findAddress(customer, call, id);
		// `findAddress` returns the stored object itself, so `indexOf` finds it. With -1, `splice`
		// would remove the last address.
		customer.addresses.splice(customer.addresses.indexOf(address), 1);
	});
}

function findAddress({ addresses }: Customer, call: Call, id: string): Address {
	const address = addresses.find((address) => address.id === id);
	if (address) return address;
	throw refusal(call, 404, {
		type: "AddressError",
		reason: "notFound",
		subject: "id",
		message: UNKNOWN_ADDRESS,
	});
}
