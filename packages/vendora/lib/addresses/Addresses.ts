import CoreCollection from "../core/records/CoreCollection";
import { readRecords } from "../core/records/readRecords";
import { renew } from "../core/records/renew";
import { trackRemovals } from "../core/records/trackRemovals";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import { type CustomerType, CustomerTypes } from "./addressValues";

/**
 * The address book of a customer. The methods that pick some of its addresses give a new
 * list, which holds the same records.
 */
export default class Addresses extends CoreCollection<Address> {
	/** The ids of removed addresses. */
	declare removed: Set<string>;

	override get model() {
		return Address;
	}

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/addresses`;
	}

	params() {
		return { fields: "FULL" };
	}

	override onInit(): void {
		this.removed ??= trackRemovals(this);
	}

	override parse(
		answer: { addresses?: unknown } | unknown[] | null,
		options?: unknown,
	): unknown {
		super.parse(answer, options);
		const book = Array.isArray(answer) ? answer : answer?.addresses;
		return readRecords<AddressAttributes>(book)
			.filter(({ id }) => !this.removed.has(String(id)))
			.map((address) => complete(this, address));
	}

	getDefaultAddress(): Address | undefined {
		return this.at(0);
	}

	getDefaultShippingAddress(): Address | undefined {
		const homes = this.#getHomes();
		return homes.find(isDefault) ?? homes[0];
	}

	/** The store where the customer last collected an order. */
	getDefaultShippingStoreAddress(): Address | undefined {
		const stores = this.#getStores();
		return (
			stores.find((address) => isDefault(address) && address.isShipping()) ??
			stores[0]
		);
	}

	getDefaultBillingAddress(): Address | undefined {
		return this.find(isForInvoices);
	}

	/** Leaves out the stores where the customer collects orders. */
	getShippingAddresses(): Addresses {
		return new Addresses(this.#getHomes());
	}

	getBillingAddresses(): Addresses {
		return new Addresses(this.filter(isForInvoices));
	}

	/** All stores where the customer collects orders, or only the one with this code. */
	getStoreAddresses(code?: string): Addresses {
		const isWanted = (address: Address) => address.get("storeCode") === code;
		return new Addresses(
			code ? this.filter(isWanted).slice(0, 1) : this.#getStores(),
		);
	}

	/**
	 * Whether the customer already has an invoice address of this type, since there can be only one
	 * of each. Without a type: whether there is one of every type.
	 */
	isBillingTypeLimitReached(type?: CustomerType): boolean {
		const used = new Set(
			this.filter(isForInvoices).map((address) =>
				address.get("customerBillingType"),
			),
		);
		const types = Object.values(CustomerTypes);
		if (!type) return types.every((known) => used.has(known));
		return used.has(type) || !types.includes(type);
	}

	/** Chooses the address to which fast checkout sends parcels. */
	setForFastCheckout(address: Address): void {
		this.getForFastCheckout()?.set("selectedForFastCheckout", false);
		address.set("selectedForFastCheckout", true);
	}

	getForFastCheckout(): Address | undefined {
		return this.find(
			(address) => address.get("selectedForFastCheckout") === true,
		);
	}

	#getHomes(): Address[] {
		return this.filter(
			(address) => address.isShipping() && !address.isClickAndCollectAddress(),
		);
	}

	#getStores(): Address[] {
		return this.filter(
			(address) =>
				address.isClickAndCollectAddress() && Boolean(address.get("storeCode")),
		);
	}
}

/** A field that was emptied on another device is missing in the answer, and is emptied here, too. */
function complete(
	book: Addresses,
	address: AddressAttributes,
): AddressAttributes {
	const known = book.get(address.id ?? "");
	if (!known) return address;
	const whole = { ...known.defaults(), ...address };
	return renew(known.attributes, whole, ["selectedForFastCheckout"]);
}

function isForInvoices(address: Address): boolean {
	return address.get("billingAddress") === true;
}

function isDefault(address: Address): boolean {
	return Boolean(address.get("defaultAddress"));
}
