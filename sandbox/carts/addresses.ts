import type { Address } from "../customers/Customer";
import type { Sandbox } from "../sandbox";
import type { Cart } from "./Cart";

/** The addresses that a cart's goods and its invoice are sent to. */
export function addressesOf(sandbox: Sandbox, cart: Cart) {
	return {
		deliveryAddress: findAddress(sandbox, cart, cart.shippingAddress),
		paymentAddress: findAddress(sandbox, cart, cart.billingAddress),
	};
}

/** Reads the address from the address book each time, because the customer may change it there. */
export function findAddress(
	{ customers }: Sandbox,
	cart: Cart,
	id?: string,
): Address | undefined {
	const addresses = customers.find(cart.owner)?.addresses ?? cart.addresses;
	return addresses.find((address) => address.id === id);
}
