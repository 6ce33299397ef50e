import context from "ambientbox";
import { create } from "classbin";
import Address from "../../addresses/Address";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import { getCountryCode } from "../../core/country/countries";
import { answerOf, request } from "../../core/requests/promises";
import type Cart from "../Cart";
import { STORE_ADDRESS } from "../pickUp";
import { findOrAddStore } from "../storeInBook";

/**
 * The settings key of the store where a guest wanted to collect the order. It is set from the
 * merge of the guest's cart until the customer's cart is sent to that store. Without it, the shop
 * would send the merged cart to the customer's home.
 */
const MERGED_STORE = "cart:mergedStoreAddress";

export function keepGuestStore(): void {
	const address = context.settings.get(STORE_ADDRESS);
	if (address) context.settings.set(MERGED_STORE, address);
}

export function forgetGuestStore(): void {
	context.settings.remove(MERGED_STORE);
}

export function isGuestStoreKept(): boolean {
	return findGuestStore()?.country === getCountryCode();
}

/**
 * Sends the customer's cart to the store that was chosen before the sign-in. The caller must run it
 * inside `cart.turns.take`.
 */
export async function collectInGuestStore(cart: Cart): Promise<void> {
	const { auth, user } = context;
	// The new address needs the customer's name.
	if (!user) await answerOf((done) => auth.fetchUser(done));
	const store = new Address(findGuestStore(), { type: "shipping" });
	const { id } = await findOrAddStore(store);
	const code = env.CLICK_AND_COLLECT_METHOD;
	const method = create("CartDeliveryMethod", { code }, { parent: cart });
	await answerOf((done) => method.setToCart(done));
	const address = cart.shippingAddress.clear({ silent: true });
	await request((handlers) =>
		address.save({ id: String(id) }, { validate: false, ...handlers }),
	);
}

function findGuestStore(): AddressAttributes | undefined {
	return context.settings.get<AddressAttributes>(MERGED_STORE) ?? undefined;
}
