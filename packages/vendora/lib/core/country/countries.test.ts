/*
 * Checks the choice of a country, the lists of countries and the lookups by code. The tests build
 * on each other: the first stores Italy as the current country and the second leaves the language
 * Italian, which the table at the end relies on.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { load } from "../../../localizations";
import {
	currentCountryIsItaly,
	getCountriesArray,
	getCountryCode,
	getCountryName,
	getWhitelistedCountryCode,
	isWhitelistCountry,
	setCountryCode,
} from "./countries";
import { setLanguage } from "./languages";

beforeAll(async () => {
	fillConfiguration();
	// The storage is emptied before `Settings` is made, so that the first test finds no country.
	localStorage.clear();
	context.settings = new Settings();
	await Promise.all(["en", "it"].map(load));
});

test("there is no country before the first choice, which is then stored", () => {
	expect(getCountryCode()).toBeUndefined();
	expect(currentCountryIsItaly()).toBe(false);
	expect(getCountryName()).toBeNull();
	setCountryCode("it");
	expect(currentCountryIsItaly()).toBe(true);
	expect(localStorage.getItem("countryCode")).toBe("s|it");
});

test("the lists have one order in every language, and the shop serves 27 of 31", () => {
	const codes = (list: { value: string }[]) =>
		list.map(({ value }) => value).join(" ");
	setLanguage("en");
	const all = getCountriesArray();
	expect(codes(all)).toBe(
		"at be bg hr cy cz dk ee fi fr de gr hu ie it jp kr lv lt lu mt nl pl pt ro sk si es se gb us",
	);
	expect(all.at(-2)).toEqual({ value: "gb", label: "United Kingdom" });
	setLanguage("it");
	expect(getCountriesArray().at(-2)?.label).toBe("Regno Unito");
	// The four countries left out are `jp`, `kr`, `gb` and `us`.
	expect(codes(getCountriesArray({ whitelist: true }))).toBe(
		"at be bg hr cy cz dk ee fi fr de gr hu ie it lv lt lu mt nl pl pt ro sk si es se",
	);
});

// `FR` has a name but no shop because only `isWhitelistCountry` compares the code as it stands.
// `constructor` must not match a property that objects inherit. An empty text finds nothing, while
// `undefined` means the current country.
test.each([
	["FR", "Francia", false, "fr"],
	["fr", "Francia", true, "fr"],
	["gb", "Regno Unito", false, "it"],
	["constructor", null, false, "it"],
	["", null, false, "it"],
	[undefined, "Italia", false, "it"],
])(
	"the country %j is called %s, has a shop: %s, and gets the shop of %s",
	(code, name, served, whitelisted) => {
		expect(getCountryName(code)).toBe(name);
		expect(isWhitelistCountry(code ?? "")).toBe(served);
		expect(getWhitelistedCountryCode(code)).toBe(whitelisted);
	},
);
