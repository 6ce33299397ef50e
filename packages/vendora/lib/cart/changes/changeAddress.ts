import Address from "../../addresses/Address";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import { type AddressType, AddressTypes } from "../../addresses/addressValues";
import { readAddressBook } from "../../addresses/readAddressBook";
import { saveOnce } from "../../addresses/saveOnce";
import { replaceAttributes } from "../../core/records/replaceAttributes";
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import type CartAddress from "../CartAddress";
import { type ChangeOptions, makeChange } from "./makeChange";

/** An address, or the id of one in the address book. Null and undefined remove the cart's address. */
export type ChosenAddress = Address | string | null | undefined;

/** Sets the cart's address for the delivery or the invoice. The caller must run it inside `cart.turns.take`. */
export async function changeAddress(
	cart: Cart,
	type: AddressType,
	address: ChosenAddress,
	options?: ChangeOptions,
): Promise<void> {
	const isInvoice = type === AddressTypes.AddressTypeBilling;
	const target = isInvoice ? cart.billingAddress : cart.shippingAddress;
	const isCollected = cart.deliveryMethod.isClickAndCollectMethod();
	if (isInvoice && isCollected && isNewContact(address))
		await saveContact(address);
	const wanted =
		typeof address === "string" ? { id: address } : address?.attributes;
	const former = { ...target.attributes };
	const change = {
		async send() {
			try {
				if (wanted) await replace(target, wanted);
				else await remove(target);
			} catch (failure) {
				// When the shop's cart has no address, reading the cart keeps the address on the screen. So
				// the former address is put back here.
				replaceAttributes(target, former);
				throw failure;
			}
		},
		isShown: () => hasAddress(target, wanted),
	};
	await makeChange(cart, change, options);
	// An outdated answer can bring a removed address back, and a later one doesn't take it away.
	if (!wanted) empty(target);
}

function isNewContact(address: ChosenAddress): address is Address {
	return address instanceof Address && address.isNew() && address.isContact();
}

/** Saves the customer's contact. The address book has one contact at most, so the new contact replaces the old one. */
async function saveContact(address: Address): Promise<void> {
	const book = await readAddressBook();
	const known = book.find((other) => other.isContact());
	if (known) address.set("id", String(known.id));
	await saveOnce(address);
}

function replace(target: CartAddress, wanted: AddressAttributes) {
	target.clear({ silent: true });
	return request((handlers) =>
		target.save({ ...wanted }, { validate: false, ...handlers }),
	);
}

async function remove(target: CartAddress): Promise<void> {
	await request((handlers) => target.destroy({ ...handlers }));
	empty(target);
}

function empty(address: CartAddress): void {
	address.clear().refreshStoreInfo();
}

/** Whether the shop has made the change. An address of the address book is known by its id alone. */
function hasAddress(target: CartAddress, wanted?: AddressAttributes): boolean {
	if (!wanted) return target.isNew();
	if (wanted.id) return String(target.id) === String(wanted.id);
	return !target.isNew() && target.isEqualTo(new Address(wanted));
}
