import type Address from "../addresses/Address";
import type Cart from "../cart/Cart";
import type CartAddress from "../cart/CartAddress";
import { answerOf } from "../core/requests/promises";

/** Sends the goods and their invoice where the customer wants them, unless they go there already. */
export async function changeAddresses(
	cart: Cart,
	shipping: Address,
	invoice?: Address,
): Promise<void> {
	const { shippingAddress, billingAddress } = cart;
	if (isAt(shippingAddress, shipping) && isAt(billingAddress, invoice)) return;
	const later = { reloadCart: false };
	await answerOf((done) =>
		cart.changeShippingAddress(toChoice(shipping), later, done),
	);
	await answerOf((done) =>
		cart.changeBillingAddress(toChoice(invoice), later, done),
	);
	await answerOf((done) => cart.reload(done));
}

/** An address that she has edited since is another one. */
function isAt(target: CartAddress, address: Address | undefined): boolean {
	if (!address) return target.isNew();
	return (
		target.id === address.id &&
		String(target) === String(address) &&
		target.isEqualTo(address)
	);
}

/** What the address book has goes by its id. */
function toChoice(address: Address | undefined): Address | string | null {
	if (!address) return null;
	return address.isNew() ? address : String(address.id);
}
