import type { Address } from "../customers/Customer";
import type { Sandbox } from "../sandbox";
import type { Cart } from "./Cart";

/** Whom a cart's goods and its invoice go to. */
export function addressesOf(sandbox: Sandbox, cart: Cart) {
	return {
		deliveryAddress: findAddress(sandbox, cart, cart.shippingAddress),
		paymentAddress: findAddress(sandbox, cart, cart.billingAddress),
	};
}

/** An address as it stands now: customers may have changed it in their address book. */
export function findAddress(
	{ customers }: Sandbox,
	cart: Cart,
	id?: string,
): Address | undefined {
	const addresses = customers.find(cart.owner)?.addresses ?? cart.addresses;
	return addresses.find((address) => address.id === id);
}
