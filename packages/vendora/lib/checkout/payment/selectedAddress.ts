import context from "ambientbox";
import type Address from "../../addresses/Address";
import { isFastCheckoutAvailable } from "./fastCheckout";

/** Where the goods go, out of the customer's address book, unless she chooses otherwise. */
export function getSelectedShippingAddress(): Address | undefined {
	const { cart, user } = context;
	const { addresses } = user ?? {};
	if (!addresses) return undefined;
	const isCollected = cart.deliveryMethod.isClickAndCollectMethod();
	if (isCollected && !cart.shippingAddress.get("storeCode")) return undefined;
	const candidates = isCollected
		? addresses.getStoreAddresses(cart.shippingAddress.get("storeCode"))
		: addresses.getShippingAddresses();
	const id = getWantedId(isCollected);
	return (
		(id ? candidates.get(id) : undefined) ??
		candidates.find((address) => Boolean(address.get("defaultAddress"))) ??
		candidates.at(0)
	);
}

export function getSelectedBillingAddress(): Address | undefined {
	const { id } = context.cart.billingAddress;
	const address = id ? context.user?.addresses?.get(id) : undefined;
	return address?.get("billingAddress") === true ? address : undefined;
}

/** The one for purchases with a saved card comes first; a store where she collects is no home. */
function getWantedId(isCollected: boolean) {
	const { shippingAddress } = context.cart;
	if (!isCollected && isFastCheckoutAvailable())
		return context.user?.addresses.getForFastCheckout()?.id;
	const isStore = shippingAddress.isClickAndCollectAddress();
	return isCollected || !isStore ? shippingAddress.id : undefined;
}
