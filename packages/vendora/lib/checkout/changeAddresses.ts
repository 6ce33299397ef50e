import type Address from "../addresses/Address";
import type Cart from "../cart/Cart";
import type CartAddress from "../cart/CartAddress";
import { answerOf } from "../core/requests/promises";

/** Gives the cart the chosen addresses for the goods and for the invoice, unless it has them already. */
export async function changeAddresses(
	cart: Cart,
	shipping: Address,
	invoice?: Address,
): Promise<void> {
	if (!hasAddress(cart.shippingAddress, shipping))
		await answerOf((done) =>
			cart.changeShippingAddress(toChoice(shipping), done),
		);
	if (!hasAddress(cart.billingAddress, invoice))
		await answerOf((done) =>
			cart.changeBillingAddress(toChoice(invoice), done),
		);
}

/** Whether the cart has this address, and it wasn't edited since. */
function hasAddress(
	target: CartAddress,
	address: Address | undefined,
): boolean {
	if (!address) return target.isNew();
	return (
		target.id === address.id &&
		String(target) === String(address) &&
		target.isEqualTo(address)
	);
}

/** An address of the address book is sent as its id alone. */
function toChoice(address: Address | undefined): Address | string | null {
	if (!address) return null;
	return address.isNew() ? address : String(address.id);
}
