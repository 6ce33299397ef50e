/*
 * Saves new addresses through `saveOnce` while the shop loses or spoils its answers, and checks
 * that the shop ends up with one record, under the id that the address holds. The first test
 * repeats the save as a customer would, for each mishap and for both kinds of address. The second
 * turns the ids in the parsed book into numbers. Both destroy what they made, because the search
 * goes by street and would count leftovers.
 */
import context from "ambientbox";
import { beforeAll, expect, test, vi } from "vitest";
import { bareAnswers } from "../../../../tests/support/bareAnswers";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { allAnswered } from "../../../../tests/support/requests";
import { useApp } from "../../../../tests/support/useApp";
import { pause } from "../core/helpers/pause";
import { request } from "../core/requests/promises";
import Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";
import { saveOnce } from "./saveOnce";

/** When the gateway has given up a request, the shop still finishes it within this time. */
const BETWEEN_TAPS_MS = 100;

const shop = useApp({ customer: true });

/* An address book that was read before tells which addresses are new. */
beforeAll(() =>
	vi.waitFor(() => expect(context.user?.addresses.fetched).toBe(true)),
);

const place: AddressAttributes = {
	line1: "Via Zamboni 33",
	town: "Bologna",
	province: "BO",
	postalCode: "40126",
	phoneNumber: "+39 347 555 0142",
	country: "it",
};
const parcels = { ...place, shippingAddress: true };
const invoices = {
	...place,
	billingAddress: true,
	customerBillingType: "COMPANY",
} as const;

/** The ids of the addresses that the shop has in this street. */
async function findInStreet(): Promise<unknown[]> {
	// A book of its own, so that the ids come from the shop and not from records already in
	// memory.
	const book = new Addresses();
	await request((handlers) => book.fetch(handlers));
	return book.where({ line1: place.line1 }).map(({ id }) => id);
}

/** A customer taps "Save" again and again until it is done. */
async function save(address: Address): Promise<void> {
	try {
		await saveOnce(address);
	} catch {
		await pause(BETWEEN_TAPS_MS);
		// The same object goes in again, because `saveOnce` remembers unanswered saves by object.
		await save(address);
	}
}

test.each([
	["no answer", { loseAnswer: true }],
	...Object.entries(bareAnswers),
	...Object.entries(gatewayMishaps),
])("a new address is saved once in spite of %s", async (_, mishap) => {
	for (const attributes of [parcels, invoices]) {
		const address = new Address(attributes);
		await shop.misbehave({ method: "POST", path: "/addresses", ...mishap });
		await save(address);
		await allAnswered();
		// `saveOnce` doesn't wait for the removal of a twin, so the street can hold two addresses
		// for a moment.
		await expect.poll(findInStreet).toEqual([address.id]);
		await request((handlers) => address.destroy(handlers));
	}
});

test("a new address stays when the shop writes its id as a number in the address book", async () => {
	const { parse } = Addresses.prototype;
	const read = vi
		.spyOn(Addresses.prototype, "parse")
		.mockImplementation(function withNumbers(this: Addresses, ...answer) {
			const book = parse.apply(this, answer) as AddressAttributes[];
			return book.map((address) => ({ ...address, id: Number(address.id) }));
		});
	const address = new Address(parcels);
	await saveOnce(address);
	// The search for twins goes on after `saveOnce` has returned, and it is what reads the book
	// here.
	await vi.waitFor(() => expect(read).toHaveBeenCalled());
	await allAnswered();
	expect(await findInStreet()).toEqual([address.id]);
	read.mockRestore();
	await request((handlers) => address.destroy(handlers));
});
