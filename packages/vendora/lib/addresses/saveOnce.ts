import context from "ambientbox";
import { sanitizeTel } from "../core/helpers/sanitizeTel";
import { judge, NO_CONTENT } from "../core/requests/failures";
import { hasArrived } from "../core/requests/hasArrived";
import { request } from "../core/requests/promises";
import type Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";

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
 * it. The book also gives the id when the shop's answer lacks it.
 */
export async function saveOnce(address: Address): Promise<unknown> {
	if (address.isNew() && unanswered.has(address)) await findUnanswered(address);
	if (!address.isNew()) return save(address);
	const sent = { ...address.attributes };
	const book = context.user?.addresses;
	const known = book?.fetched ? book.pluck("id").map(String) : undefined;
	try {
		const answer = await save(address);
		unanswered.set(address, sent);
		if (address.isNew())
			await hasArrived(NO_CONTENT, () => findUnanswered(address));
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

/** Gives the address its id, if it has arrived at the shop. Returns whether it has. */
async function findUnanswered(address: Address): Promise<boolean> {
	const found = await findAtShop(unanswered.get(address) ?? {});
	// The newest one, because the customer may have had the same address before.
	const id = found.at(-1)?.id;
	if (id) address.set({ id: String(id) });
	return !address.isNew();
}

/**
 * When a request arrives twice, the shop makes a second address. This removes it, but only if the
 * book also has the one that stays. Ids are compared as texts, because services write the same id as
 * a number or as a text.
 */
async function removeTwins(
	address: Address,
	sent: AddressAttributes,
	known: string[],
): Promise<void> {
	const isSaved = ({ id }: Address) => String(id) === String(address.id);
	const added = (await findAtShop(sent)).filter(
		(other) =>
			!known.includes(String(other.id)) &&
			other.isContact() === address.isContact(),
	);
	if (!added.some(isSaved)) return;
	for (const twin of added) if (!isSaved(twin)) twin.destroy();
}

async function findAtShop(sent: AddressAttributes): Promise<Address[]> {
	const book = new Addresses();
	await request((handlers) => book.fetch(handlers));
	return book.filter(({ attributes }) => isSame(attributes, sent));
}

/** Only letters and digits count: a shop may write an address in capitals, or with other commas. */
function isSame(one: AddressAttributes, other: AddressAttributes): boolean {
	const keyOf = (address: AddressAttributes) =>
		[
			...COMPARED_FIELDS.map((name) => String(address[name] || "")),
			sanitizeTel(address.phoneNumber),
		]
			.map((text) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, ""))
			.join("\n");
	return keyOf(one) === keyOf(other);
}
