/*
 * Checks how typed expiry dates are completed and when a card number counts as whole, for types
 * with different groups.
 */
import { expect, test } from "vitest";
import { completeExpiry, isWholeNumber } from "./typing";

test.each([
	["1/30", "01-2030"],
	["12/30", "12-2030"],
	["9 2030", "09-2030"],
	["0130", "01-2030"],
	["1", "1"],
])("the expiry date %s is completed to %s", (typed, date) => {
	expect(completeExpiry(typed)).toBe(date);
});

test.each([
	["Visa", "4111 1111 1111 1111"],
	["American Express", "3782 822463 10005"],
	["Diners Club", "3600 000000 0008"],
	["Carte Blanche", "3000 000000 0004"],
])("a number of the type %s is complete with its last digit", (_, number) => {
	expect(isWholeNumber(number)).toBe(true);
	// One digit less must not count: "3782 822463 1000" has 14 digits instead of 15.
	expect(isWholeNumber(number.slice(0, -1))).toBe(false);
});
