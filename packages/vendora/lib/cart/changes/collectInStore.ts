import context from "ambientbox";
import Address from "../../addresses/Address";
import { getCountryCode } from "../../core/country/countries";
import type Store from "../../stores/Store";
import type Cart from "../Cart";
import { ensureCart } from "../flow/findCart";
import { STORE_ADDRESS } from "../pickUp";
import { findOrAddStore } from "../storeInBook";
import { changeAddress } from "./changeAddress";

/**
 * Sets the store where the order will be collected. A guest's store is kept on the device. A
 * customer's store becomes an address of the address book, once, and the cart is sent there.
 */
export async function collectInStore(
	cart: Cart,
	store: Store,
): Promise<Address> {
	const address = toAddress(store);
	if (!context.auth.isLoggedIn()) {
		context.settings.set(STORE_ADDRESS, address.attributes);
		cart.shippingAddress.refreshStoreInfo(true);
		return address;
	}
	return cart.turns.take(async () => {
		await ensureCart(cart);
		const known = await findOrAddStore(address);
		await changeAddress(cart, "shipping", known);
		return known;
	});
}

function toAddress(store: Store): Address {
	const { line1, line2, postalCode, province, town, phoneNumber } =
		store.getAddress();
	return new Address(
		{
			label: store.get("name"),
			billingAddress: false,
			shippingAddress: true,
			country: getCountryCode(),
			line1,
			line2,
			postalCode,
			province,
			town,
			phoneNumber: (phoneNumber ?? "").replace(/[\s()]/g, ""),
			visibleInAddressBook: true,
			storeCode: store.get("code"),
			storeAddress: true,
		},
		{ type: "shipping" },
	);
}
