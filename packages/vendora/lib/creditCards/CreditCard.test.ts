/*
 * Checks which type and gateway code belong to a card number, and which form fields the check of a
 * new card reports. The second table changes one complete card per case and runs it through
 * `CreditCard`, which hands the values to `CreditCardCyberSource` for the actual rules.
 */
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import CreditCard from "./CreditCard";
import type { CardEntry } from "./CreditCardCyberSource";
import { findCardType, toGatewayCode } from "./cardTypes";

/**
 * Two years ahead, so the complete card is valid whenever the tests run; `year - 3` is then last
 * year.
 */
const year = new Date().getFullYear() + 2;

useApp({ shop: "none", views: true });

// A lone 4 fits several types, so none is chosen. UnionPay is recognised, but has no gateway code.
test.each([
	["visa", "4111111111111111", "001"],
	["visa-electron", "4026000000000002", "033"],
	["mastercard", "5555555555554444", "002"],
	["maestro", "6759649826438453", "042"],
	["american-express", "378282246310005", "003"],
	["unionpay", "6212345678901232", null],
	[undefined, "4", null],
	[undefined, "", null],
])("the type %s is found by the number %s", (name, number, code) => {
	const type = findCardType(number);
	expect([type?.type, toGatewayCode(type)]).toEqual([name, code]);
});

const complete = {
	cardNumber: "5555555555554444",
	nameOnCard: "Giulia",
	surnameOnCard: "Ferri",
	expiryMonth: "09",
	expiryYear: String(year),
	issueNumber: "737",
};

test.each<[string, object, (keyof CardEntry)[]]>([
	["is complete", {}, []],
	["has a wrong digit", { cardNumber: "5555555555554445" }, ["card_number"]],
	["lacks digits", { cardNumber: "555555555555" }, ["card_number"]],
	[
		"is of a type that the gateway doesn't take",
		{ cardNumber: "6212345678901232" },
		["card_number"],
	],
	[
		"has expired",
		{ expiryMonth: "12", expiryYear: String(year - 3) },
		["card_expiry_date"],
	],
	["expires in 2812", { expiryYear: "2812" }, ["card_expiry_date"]],
	["has a 13th month", { expiryMonth: "13" }, ["card_expiry_date"]],
	["lacks a digit of its code", { issueNumber: "73" }, ["card_cvn"]],
	[
		"has no holder",
		{ nameOnCard: " ", surnameOnCard: undefined },
		["bill_to_forename", "bill_to_surname"],
	],
])(
	"the check of a new card finds the wrong fields: a card that %s",
	(_, change, fields) => {
		// Without a `cardPk` the card counts as new; `validate` would skip a saved one.
		const card = new CreditCard({ ...complete, ...change });
		const faults = card.isValid() ? [] : card.validationError;
		expect(faults.map(({ field }: { field: string }) => field)).toEqual(fields);
	},
);
