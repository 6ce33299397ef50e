import type Address from "../addresses/Address";
import type Cart from "../cart/Cart";
import type CartAddress from "../cart/CartAddress";
import { l } from "../core/country/localizations";
import { answerOf } from "../core/requests/promises";
import { fetchAddressBook } from "./payment/fetchAddressBook";
import { PaymentError } from "./payment/PaymentError";

/**
 * Gives the cart the chosen addresses for the goods and for the invoice, unless it has them already.
 * Throws when the goods or the invoice would go to another place than the page shows, because another
 * device has edited the address.
 */
export async function changeAddresses(
	cart: Cart,
	shipping: Address,
	invoice?: Address,
): Promise<void> {
	const { shippingAddress, billingAddress } = cart;
	const isInvoiceDue = !hasAddress(billingAddress, invoice);
	// The cart is read once, after the last change.
	const options = { reloadCart: !isInvoiceDue };
	if (!hasAddress(shippingAddress, shipping))
		await answerOf((done) =>
			cart.changeShippingAddress(toChoice(shipping), options, done),
		);
	if (isInvoiceDue)
		await answerOf((done) =>
			cart.changeBillingAddress(toChoice(invoice), done),
		);
	const isInvoiceKnown = !invoice?.id || hasAddress(billingAddress, invoice);
	if (hasAddress(shippingAddress, shipping) && isInvoiceKnown) return;
	const shown = `${shipping}${invoice}`;
	await fetchAddressBook();
	if (`${shipping}${invoice}` !== shown)
		throw new PaymentError(l("CHECKOUT->DELIVERY_CHANGED"));
}

/** Whether the cart has this address, and it wasn't edited since. */
function hasAddress(
	target: CartAddress,
	address: Address | undefined,
): boolean {
	if (!address) return target.isNew();
	return (
		String(target.id) === String(address.id) &&
		String(target) === String(address) &&
		target.isEqualTo(address)
	);
}

/** An address of the address book is sent as its id alone. */
function toChoice(address: Address | undefined): Address | string | null {
	if (!address) return null;
	return address.isNew() ? address : String(address.id);
}
