import { isUnclear, judge } from "../core/requests/failures";
import { request } from "../core/requests/promises";
import type Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";
import { toDialled } from "./toDialled";

/** Addresses that were sent without an answer, each with the values that it was sent with. */
const lost = new WeakMap<Address, AddressAttributes>();

/** Two addresses with the same values in these fields, and the same telephone number, are the same. */
const WORDS = [
	"label",
	"firstName",
	"lastName",
	"companyName",
	"line1",
	"line2",
	"town",
	"postalCode",
	"province",
	"state",
	"customerBillingType",
	"fiscalCode",
	"billingAddress",
] as const;

/**
 * Saves an address, and a new one only once: when the answer gets lost, it looks in the
 * shop's address book whether the address has arrived.
 */
export async function saveOnce(address: Address): Promise<unknown> {
	if (address.isNew() && lost.has(address)) await findLost(address);
	const isNew = address.isNew();
	const sent = { ...address.attributes };
	try {
		return await request((handlers) =>
			address.save(null, { validate: false, patch: true, ...handlers }),
		);
	} catch (failure) {
		if (!isNew || !isUnclear(failure)) throw failure;
		lost.set(address, sent);
		// After a request that timed out the customer has waited long enough: the next try looks.
		if (judge(failure) === "unclear") await findLost(address).catch(() => {});
		if (address.isNew()) throw failure;
		return {};
	}
}

/** Gives the address its id, if it has arrived at the shop. */
async function findLost(address: Address): Promise<void> {
	const sent = lost.get(address) ?? {};
	const book = new Addresses();
	await request((handlers) => book.fetch(handlers));
	lost.delete(address);
	// The newest one, because the customer may have had the same address before.
	const found = book.models.findLast(({ attributes }) =>
		isSame(attributes, sent),
	);
	if (found) address.set({ id: String(found.id) });
}

function isSame(one: AddressAttributes, other: AddressAttributes): boolean {
	const wordsOf = (address: AddressAttributes) =>
		[
			...WORDS.map((name) => String(address[name] || "").trim()),
			toDialled(address.phoneNumber ?? ""),
		].join("\n");
	return wordsOf(one) === wordsOf(other);
}
