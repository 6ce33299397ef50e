/*
 * Checks the two codes that end in a check character, then the simple checks with one right and
 * one wrong text each.
 */
import { expect, test } from "vitest";
import { validator } from "./validator";

// The first 15 characters of the first code weigh 122 in all; 122 % 26 is 18, the place of S
// counted from 0.
test.each([
	["RSSMRA85T10A562S", true],
	["rssmra85t10a562s", true],
	["RSSMRA85T10A562T", false],
	["RSSMRA85T10A5628", false],
	["RSSMRA85T10A562", false],
	["RSSMRA85T10A562SS", false],
	["RSSMRA85T10A-62S", false],
	[" SSMRA85T10A562S", false],
	["", ""],
])("the fiscal code %j is valid: %j", (code, valid) => {
	expect(validator.isTaxCode(code)).toBe(valid);
});

// For the first number the digits in even places, counted from 0, add up to 25 and the doubled
// ones to 22. The sum 47 needs 3 to reach the next ten.
test.each([
	["12345678903", true],
	["00743110157", true],
	["12345678904", false],
	["1234567890", false],
	["IT12345678903", false],
	["", ""],
])("the VAT number %j is valid: %j", (number, valid) => {
	expect(validator.isVatCode(number)).toBe(valid);
});

test.each([
	["isEmail", "anna.b+shop@mail.example", "anna@mail"],
	["isAlphanumeric", "SW1A1AA", "SW1A 1AA"],
	["isHexColor", "FECB37", "yellow"],
	["isNumeric", "012", "1e2"],
] as const)("%s", (name, right, wrong) => {
	expect(validator[name](right)).toBe(true);
	expect(validator[name](wrong)).toBe(false);
	// These give false for an empty text, unlike the two code checks, which give the empty text
	// back.
	expect(validator[name]("")).toBe(false);
});
