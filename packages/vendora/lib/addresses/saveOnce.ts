import context from "ambientbox";
import { judge } from "../core/requests/failures";
import { request } from "../core/requests/promises";
import type Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";
import { toDialled } from "./toDialled";

/** Addresses that were sent without an answer, each with the values that it was sent with. */
const unanswered = new WeakMap<Address, AddressAttributes>();

/** Two addresses with the same values in these fields, and the same telephone number, are the same. */
const COMPARED_FIELDS = [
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
 * Saves an address, and makes sure that a new one isn't saved twice. When the save fails, the
 * address can have arrived at the shop all the same, so the shop's address book is searched for
 * it.
 */
export async function saveOnce(address: Address): Promise<unknown> {
	if (address.isNew() && unanswered.has(address)) await findUnanswered(address);
	if (!address.isNew()) return save(address);
	const sent = { ...address.attributes };
	const book = context.user?.addresses;
	const known = book?.fetched ? book.pluck("id") : undefined;
	try {
		const answer = await save(address);
		if (known) removeTwins(address, sent, known).catch(() => {});
		return answer;
	} catch (failure) {
		const verdict = judge(failure);
		if (verdict === "cancelled") throw failure;
		unanswered.set(address, sent);
		// After a request that timed out, the customer has waited long enough. The address book is then
		// searched only at the next try.
		if (verdict !== "silent") await findUnanswered(address).catch(() => {});
		if (address.isNew()) throw failure;
		return {};
	}
}

function save(address: Address): Promise<unknown> {
	return request((handlers) =>
		address.save(null, { validate: false, patch: true, ...handlers }),
	);
}

/** Gives the address its id, if it has arrived at the shop. */
async function findUnanswered(address: Address): Promise<void> {
	const found = await findAtShop(unanswered.get(address) ?? {});
	// The newest one, because the customer may have had the same address before.
	const id = found.at(-1)?.id;
	if (id) address.set({ id: String(id) });
}

/** When a request arrives twice, the shop makes a second address. This removes it. */
async function removeTwins(
	address: Address,
	sent: AddressAttributes,
	known: unknown[],
): Promise<void> {
	for (const twin of await findAtShop(sent))
		if (twin.id !== address.id && !known.includes(twin.id)) twin.destroy();
}

async function findAtShop(sent: AddressAttributes): Promise<Address[]> {
	const book = new Addresses();
	await request((handlers) => book.fetch(handlers));
	return book.filter(({ attributes }) => isSame(attributes, sent));
}

function isSame(one: AddressAttributes, other: AddressAttributes): boolean {
	const keyOf = (address: AddressAttributes) =>
		[
			...COMPARED_FIELDS.map((name) => String(address[name] || "").trim()),
			toDialled(address.phoneNumber ?? ""),
		].join("\n");
	return keyOf(one) === keyOf(other);
}
