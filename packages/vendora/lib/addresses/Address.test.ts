/*
 * Checks single addresses outside an address book: the faults that `validate` finds, the text
 * form, the choice of tax code, the comparison of places and the reading of prefixed names. Two
 * samples feed the tests: `place` has only a location and a telephone number, and `invoice` adds
 * the billing fields of a private person. Variants are spread into new objects, so the samples
 * stay as they are for the next test.
 */
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import Address from "./Address";
import type { AddressAttributes } from "./AddressAttributes";

useApp({ shop: "none" });

const place: AddressAttributes = {
	line1: "Via Galliera 12",
	town: "Bologna",
	province: "BO",
	postalCode: "40121",
	phoneNumber: "+39 347 555 0142",
	country: "it",
};

const invoice: AddressAttributes = {
	...place,
	firstName: "Giulia",
	lastName: "Ferri",
	billingAddress: true,
	customerBillingType: "PRIVATE",
	gender: "FEMALE",
	birthDate: "1986-04-17",
	sdi: "0000000",
	fiscalCode: "FRRGLI86D57A944O",
};

/**
 * `as const` keeps the type "COMPANY" instead of `string`, which `AddressAttributes` wouldn't
 * accept.
 */
const company = { ...invoice, customerBillingType: "COMPANY" } as const;

// Each row has a name, an address and a part of each expected field name, in the order of the
// faults.
test.each<[string, AddressAttributes, string[]]>([
	["all that a place needs", place, []],
	["no values", {}, ["country", "line1", "town", "province", "postalCode"]],
	[
		"no recipient",
		{ ...place, shippingAddress: true },
		["firstName", "lastName"],
	],
	["all that a private invoice needs", invoice, []],
	["no billing type", { ...place, billingAddress: true }, ["customerBi"]],
	[
		"no company name",
		{ ...company, fiscalCode: "12345678903" },
		["companyName"],
	],
	[
		"a tax code of 14 digits",
		{ ...invoice, fiscalCode: "1".repeat(14) },
		["fiscalCode"],
	],
	[
		"a wrong tax code",
		{ ...invoice, fiscalCode: "1".repeat(13) },
		["fiscalCode"],
	],
	["a wrong certified email", { ...invoice, pec: "giulia" }, ["pec"]],
	["a street of blanks", { ...place, line1: " " }, ["line1"]],
	[
		"brackets and dots in the telephone number",
		{ ...place, phoneNumber: "+39 (095) 555.01.87" },
		[],
	],
	[
		"a telephone number of 16 digits",
		{ ...place, phoneNumber: 1e15 },
		["phoneNumber"],
	],
])("an address with %s is checked field by field", (_name, address, faulty) => {
	const faults = new Address().validate(address) ?? [];
	const fields = faults.map(({ field }) => field);
	// Compares the first five faults at most, so an empty address may have more. A row with an
	// empty list still demands no faults.
	expect(fields.slice(0, 5)).toEqual(
		faulty.map((name) => expect.stringContaining(name)),
	);
	// The space tells a sentence from a bare text key: "ADDRESS->X" begins with a capital, too,
	// but would fail.
	for (const { message } of faults) expect(message).toMatch(/^[A-Z].* /);
});

test("only a checkout asks for the recipient's email address", () => {
	const address = { ...invoice, billingAddress: false, shippingAddress: true };
	expect(new Address().validate(address)).toBeUndefined();
	expect(new Address().validate(address, { action: "checkout" })).toEqual([
		{ field: "email", message: "The email address must be provided" },
	]);
});

// The one row is spread into `codes`, so the title shows just "1010". The country stays "it" for
// every code.
test.each([
	["1010", "LV-1010", "SW1A 1AA", "123 45", "00-950", "1234 AB", "D02 X285"],
])("the postal codes of all countries on sale are right: %s", (...codes) => {
	for (const postalCode of codes)
		expect(new Address().validate({ ...place, postalCode })).toBeUndefined();
	for (const postalCode of ["40121,", "-", "Bologna!"])
		expect(new Address().validate({ ...place, postalCode })).toHaveLength(1);
});

test("an address reads as on an envelope, with its billing type on an invoice", () => {
	const address = new Address({ ...invoice, line2: "Scala B" });
	expect(`${address}`.split("\n")).toEqual([
		"Private",
		"Giulia Ferri",
		"Via Galliera 12",
		"Scala B",
		"40121 Bologna",
		"FRRGLI86D57A944O",
	]);
	address.unset("fiscalCode");
	// With a billing label the last line stays, though empty, so unsetting the tax code still
	// leaves six lines.
	expect(address.getAddressLineCount()).toBe(6);
	address.set({ billingAddress: false, companyName: "Ferri srl" });
	expect(`${address}`).toBe(
		"Ferri srl\nVia Galliera 12\nScala B\n40121 Bologna",
	);
});

test("the tax code that the shop gives back counts more than the typed one", () => {
	const address = new Address(invoice);
	expect(address.getFiscalCode()).toBe("FRRGLI86D57A944O");
	// Both codes are set, so from here the billing type decides: PRIVATE picks "A", COMPANY picks
	// "B".
	address.set({ fiscaCode: "A", vatCode: "B" });
	expect(address.getFiscalCode()).toBe("A");
	address.set("customerBillingType", "COMPANY");
	expect(address.getFiscalCode()).toBe("B");
	address.set("billingAddress", false);
	expect(address.getFiscalCode()).toBeUndefined();
});

test("two addresses are the same place whatever names they have", () => {
	// The number 51555 and the text "51555" must count as the same telephone number.
	const one = new Address({ ...place, phoneNumber: 51555, firstName: "Anna" });
	const other = new Address({ phoneNumber: "51555" });
	expect(one.isEqualTo(other)).toBe(false);
	one.copyTo(other);
	expect(one.isEqualTo(other)).toBe(true);
	expect(other.get("firstName")).toBeUndefined();
});

test("an address with a prefix answers to prefixed field names", () => {
	const address = new Address(place, { type: "shipping", prefix: "shipping" });
	const read = (name: string) => address.get(name as "town");
	expect(read("shipping_town")).toBe("Bologna");
	// The prefix is cut off only together with its underscore, so this name is looked up whole.
	// The option `type` sets `addressType`, not this field.
	expect(read("shippingAddress")).toBeUndefined();
});

test("a misspelt field of an address doesn't compile", () => {
	// @ts-expect-error It is called `line1`.
	const address = new Address({ lin1: "Via Galliera 12" });
	// @ts-expect-error It is called `town`.
	expect(address.get("twon")).toBeUndefined();
});
