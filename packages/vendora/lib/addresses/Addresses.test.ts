/*
 * Runs the address book against the test shop: picking addresses by use, saving, removing and
 * reading again. Before each test `book` is made anew and filled by a read, and the helpers turn
 * the callbacks of `fetch` and `save` into promises that reject on an error. Changes to a separate
 * record or a copy show up in `book` only after another `fetch`, which is why the tests read again
 * before they look.
 */
import context from "ambientbox";
import { Model } from "modelbase";
import { beforeEach, expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";
import Addresses from "./Addresses";

const shop = useApp({ customer: true });
let book: Addresses;

// The calls are forgotten last, so that `shop.calls()` doesn't include this first read.
beforeEach(async () => {
	book = new Addresses();
	await fetch();
	await shop.forgetCalls();
});

const fetch = () =>
	new Promise((success, error) => book.fetch({ success, error }));

const save = (address: Address, options = {}) =>
	new Promise((success, error) =>
		address.save(null, { ...options, success, error }),
	);

const labelsOf = (addresses: Addresses) => addresses.pluck("label");

const home: AddressAttributes = {
	firstName: "Anna",
	lastName: "Conti",
	line1: "Calle Mayor 3",
	town: "Madrid",
	province: "Madrid",
	postalCode: "28013",
	phoneNumber: "+34 600 555 01 23",
	country: "es",
	shippingAddress: true,
};

test("the book finds the addresses for parcels, invoices and collections", () => {
	expect(labelsOf(book.getShippingAddresses())).toEqual(["Casa", "Ufficio"]);
	expect(book.getDefaultShippingAddress()?.get("label")).toBe("Casa");
	expect(book.getDefaultShippingStoreAddress()?.get("storeCode")).toBe("1024");
	expect(book.getStoreAddresses("1")).toHaveLength(0);
	expect(book.getBillingAddresses()).toHaveLength(1);
	expect(book.isBillingTypeLimitReached("PRIVATE")).toBe(true);
	expect(book.isBillingTypeLimitReached("COMPANY")).toBe(false);
	expect(book.isBillingTypeLimitReached()).toBe(false);
	// Casa is measured against the default for parcels and the last address against the one for
	// invoices, so two can be true at once.
	expect(book.map((address) => address.isDefault())).toEqual([
		true,
		false,
		false,
		true,
	]);
});

test("an address is added, changed on a copy, and removed", async () => {
	const address = new Address(home);
	await save(address);
	// `toBody` puts the upper-case code into a new object for the request, and the record keeps
	// its lower case.
	expect(address.get("country")).toBe("es");
	await fetch();
	const added = book.get(address.id);
	const copy = added?.clone(true);
	copy?.set({ town: "Toledo" });
	if (copy) await save(copy, { patch: true });
	// The copy has its own attributes, so the record in the book keeps the old town until the next
	// read.
	expect(added?.get("town")).toBe("Madrid");
	await fetch();
	expect(book.get(address.id)?.get("town")).toBe("Toledo");

	const changes = (await shop.calls()).filter(({ method }) =>
		["POST", "PATCH"].includes(method),
	);
	// Only the town was changed, but the PATCH has these fields, too: `save` gets null, and `sync`
	// falls back on `toJSON()`.
	expect(changes.map(({ body }) => [body.country, body.phoneNumber])).toEqual([
		["ES", "+346005550123"],
		["ES", "+346005550123"],
	]);
	await new Promise((success, error) =>
		book.get(address.id)?.destroy({ wait: true, success, error }),
	);
	await fetch();
	expect(book).toHaveLength(4);
});

test("a field that was emptied on another device is emptied here, too", async () => {
	const { id, line1, line2 } = book.at(0).attributes;
	// Without a second line to begin with, the check below would prove nothing.
	expect(line2).toBeDefined();
	await shop.misbehave({ body: { addresses: [{ id, line1 }] } });
	await fetch();
	expect(book.pluck("line2")).toEqual([undefined]);
});

test("fast checkout sends to one address at a time", () => {
	expect(book.getForFastCheckout()).toBeUndefined();
	for (const address of book.models.slice(0, 2))
		book.setForFastCheckout(address);
	// The second choice sets the first address to false. The other two were never touched and stay
	// undefined.
	expect(book.pluck("selectedForFastCheckout")).toEqual([
		false,
		true,
		undefined,
		undefined,
	]);
});

test("a new address begins with the customer's name, a copy has only the values of its original", () => {
	const user = new Model({ firstName: "Giulia", lastName: "Ferri" });
	Object.assign(context, { user });
	// There is no `sdi` here, because the constructor stores the option `type` only after
	// `super()` has filled in the defaults.
	expect(new Address({}, { type: "billing" }).attributes).toEqual({
		firstName: "Giulia",
		lastName: "Ferri",
	});
	// With `parse`, the billing type is read from the record before the defaults are asked for, so
	// `sdi` is filled in.
	const company = new Address(
		{ companyName: "Ferri srl", billingAddress: true },
		{ parse: true },
	);
	expect(company.get("sdi")).toBe("0000000");
	// A clone that kept the defaults of its constructor would get "Giulia" back.
	company.unset("firstName");
	expect(company.clone().attributes).toEqual(company.attributes);
});

test("a removed address doesn't come back with a read that began before", async () => {
	const office = book.at(1);
	await shop.misbehave({ lagBehind: true, path: "/addresses" });
	await new Promise((success, error) => office.destroy({ success, error }));
	await fetch();
	// `parse` drops the ids in `removed`, even if the answer still lists them.
	expect(labelsOf(book)).not.toContain("Ufficio");
	expect(book).toHaveLength(3);
});

test("an answer without a list of addresses is an empty book", async () => {
	// `fetch` rejects on an error, so each of these answers must also count as a successful read.
	for (const addresses of [undefined, null, { line1: "Via Galliera 12" }]) {
		await shop.misbehave({ body: { addresses } });
		await fetch();
		expect(book).toHaveLength(0);
	}
});
