/*
 * Checks how amounts and plain numbers are written: symbol, separators, rounding and sign.
 * Currency and country come from the arguments or else from the current country, and options
 * override both. Italy is set before each test, so rows without codes expect "€" and a decimal
 * comma.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeEach, expect, test } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { setCountryCode } from "../country/countries";
import {
	formatMoney,
	formatNumber,
	getCurrencySettings,
	type MoneyArguments,
	type NumberArguments,
} from "./currency";

beforeEach(() => {
	fillConfiguration();
	context.settings = new Settings();
	setCountryCode("it");
	Object.assign(context, { countrySettings: undefined });
});

// Rounding moves the point in the number's text: 1.005 becomes 100.5, then 101, then 1.01. The
// sign goes on afterwards, and is dropped when nothing but zero is left, as with -0.001. CHF has
// no listed symbol and falls back to "€", and "$&" must come out literally, not as a replacement
// pattern.
test.each<[string, number | undefined, MoneyArguments]>([
	["€ 1.234,50", 1234.5, ["EUR", "it"]],
	["£ 1,234.50", 1234.5, ["GBP", "gb"]],
	["Ft 1.234,50", 1234.5, ["HUF", "hu"]],
	["€ 1.234,50", 1234.5, ["CHF", "de"]],
	["€ 999,99", 999.99, []],
	["€ 1.000,00", 999.995, []],
	["€ 1,01", 1.005, []],
	["€ 1.234.567,89", 1234567.89, []],
	["€ -5,00", -5, []],
	["€ -1,01", -1.005, []],
	["€ 0,00", -0.001, []],
	["€ 0,00", undefined, [null, null]],
	["€ 25", 25, [{ precision: 0 }]],
	["€ 25,00", 25, [{ precision: undefined }]],
	["zł 25", 25, ["PLN", { precision: 0 }]],
	["€ 1,234.5", 1234.5, ["EUR", "gb", { precision: 1 }]],
	["1 234,50 $&", 1234.5, [{ symbol: "$&", format: "%v %s", thousand: " " }]],
])("%s", (text, amount, args) => {
	expect(formatMoney(amount, ...args)).toBe(text);
});

// JavaScript writes 0.0000001 as "1e-7", so this row also covers moving the point of a number with
// an exponent.
test.each<[string, number, NumberArguments]>([
	["1.234,50", 1234.5, []],
	["1,234.50", 1234.5, ["gb"]],
	["1.235", 1234.5, [{ precision: 0 }]],
	["-250", -250, [{ precision: 0 }]],
	["0", Number.NaN, [{ precision: 0 }]],
	["0,00", 0.0000001, []],
])("%s", (text, value, args) => {
	expect(formatNumber(value, ...args)).toBe(text);
});

test("amounts are written as in the current country", () => {
	// The currency comes from the country settings, the separators from the country code, so both
	// are changed.
	Object.assign(context, { countrySettings: { getCurrency: () => "GBP" } });
	setCountryCode("gb");
	expect(formatMoney(1234.5)).toBe("£ 1,234.50");
	expect(getCurrencySettings()).toEqual({
		symbol: "£",
		format: "%s %v",
		precision: 2,
	});
});
