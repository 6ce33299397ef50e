import context from "ambientbox";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import type Cart from "../../cart/Cart";
import type CartDeliveryMethod from "../../cart/CartDeliveryMethod";
import { STORE_ADDRESS } from "../../cart/pickUp";

/** Whether the customer collects the goods in a store. Gift cards alone are sent by e-mail. */
export function isCollected(cart: Cart): boolean {
	return !cart.isDigitalCart() && cart.deliveryMethod.isClickAndCollectMethod();
}

/** Whether the customer has chosen a store. A guest's store is known to the device alone. */
export function hasStore({ shippingAddress }: Cart): boolean {
	const { auth, settings } = context;
	const kept = auth.isLoggedIn()
		? undefined
		: settings.get<AddressAttributes>(STORE_ADDRESS);
	return Boolean(shippingAddress.get("storeCode") || kept?.storeCode);
}

/** The delivery method for goods that are collected; null for all others. */
export function getCollection(cart: Cart): CartDeliveryMethod | null {
	return isCollected(cart) ? cart.deliveryMethod : null;
}
