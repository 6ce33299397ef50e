import context from "ambientbox";
import type Address from "../../addresses/Address";
import { isCollected } from "./delivery";
import { isFastCheckoutAvailable } from "./fastCheckout";

/**
 * The address in the customer's address book to which the goods go. For goods that the customer
 * collects, it is the address of the store in the cart, or undefined when no store is chosen.
 */
export function getSelectedShippingAddress(): Address | undefined {
	const { cart, user } = context;
	const { addresses } = user ?? {};
	if (!addresses) return undefined;
	const { id, storeCode } = cart.shippingAddress.attributes;
	if (isCollected(cart))
		return storeCode ? addresses.getStoreAddresses(storeCode).at(0) : undefined;
	const homes = addresses.getShippingAddresses();
	const wanted = isFastCheckoutAvailable()
		? addresses.getForFastCheckout()?.id
		: id;
	return (
		homes.get(wanted ?? "") ??
		homes.find((address) => Boolean(address.get("defaultAddress"))) ??
		homes.at(0)
	);
}

export function getSelectedBillingAddress(): Address | undefined {
	const { id } = context.cart.billingAddress;
	const address = id ? context.user?.addresses?.get(id) : undefined;
	return address?.get("billingAddress") === true ? address : undefined;
}
