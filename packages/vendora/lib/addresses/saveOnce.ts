import { isUnclear, judge } from "../core/requests/failures";
import { request } from "../core/requests/promises";
import type Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";
import { toDialled } from "./toDialled";

/** What an address was sent with when its answer got lost. */
const lost = new WeakMap<Address, AddressAttributes>();

/** What tells two addresses of one book apart. */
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
 * Saves an address, a new one only once: when nobody knows whether the shop has it, the
 * address book tells.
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
		// On a silent line she has waited long enough.
		if (judge(failure) === "unclear") await findLost(address).catch(() => {});
		if (address.isNew()) throw failure;
		return {};
	}
}

/** Gives the address its id if the shop has it. */
async function findLost(address: Address): Promise<void> {
	const sent = lost.get(address) ?? {};
	const book = new Addresses();
	await request((handlers) => book.fetch(handlers));
	lost.delete(address);
	// The newest one: she may have had the same before.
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
