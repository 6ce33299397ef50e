import type Address from "../addresses/Address";
import { readAddressBook } from "../addresses/readAddressBook";
import { saveOnce } from "../addresses/saveOnce";
import { l } from "../core/country/localizations";

/** Returns a store's address from the customer's address book. If the book doesn't have it yet, it is added. */
export async function findOrAddStore(address: Address): Promise<Address> {
	const book = await readAddressBook();
	const codeOf = (store: Address) => String(store.get("storeCode"));
	const known = book.find((store) => codeOf(store) === codeOf(address));
	if (known) return known;
	if (address.validate(address.attributes))
		throw new Error(l("CART->SET_STORE_NEW_ADDRESS_INVALID"));
	await saveOnce(address);
	return address;
}
