import type Address from "../addresses/Address";
import { readAddressBook } from "../addresses/readAddressBook";
import { l } from "../core/country/localizations";
import { request } from "../core/requests/promises";

/** Returns a store's address from the customer's address book. If the book doesn't have it yet, it is added. */
export async function findOrAddStore(address: Address): Promise<Address> {
	const book = await readAddressBook();
	const known = book.findWhere({ storeCode: address.get("storeCode") });
	if (known) return known;
	if (address.validate(address.attributes))
		throw new Error(l("CART->SET_STORE_NEW_ADDRESS_INVALID"));
	await request((handlers) => address.save(null, { ...handlers }));
	return address;
}
