/*
 * Checks how counts are written, which plural form they take, and how a catalogue loads and gives
 * its messages. The languages are tested side by side, since they differ in their marks and in
 * what counts as one. The last test is for the type checker: its wrong calls matter when
 * compiling, not when running.
 */
import { describe, expect, test, vi } from "vitest";
import {
	type Count,
	createCatalogue,
	english,
	italian,
	spanish,
	type Translation,
	ungrouped,
} from "./phrasebook";

describe("number", () => {
	// Texts are converted as Number does it: spaces around are ignored, an empty text is 0, and
	// "many" is NaN. Fractions are rounded to three decimals, so 0.0004 leaves a plain 0.
	test.each<[Count, string, string]>([
		[0, "0", "0"],
		[1000, "1,000", "1.000"],
		[1234567, "1,234,567", "1.234.567"],
		[2.5, "2.5", "2,5"],
		[1.23456, "1.235", "1,235"],
		[1.0005, "1.001", "1,001"],
		[0.0004, "0", "0"],
		[" 3 ", "3", "3"],
		["", "0", "0"],
		["many", "NaN", "NaN"],
		[Number.POSITIVE_INFINITY, "+∞", "+∞"],
	])("%j is written %s, in Italian and Spanish %s", (count, en, others) => {
		expect(english.number(count)).toBe(en);
		expect(italian.number(count)).toBe(others);
		expect(spanish.number(count)).toBe(others);
	});
});

describe("plural", () => {
	// "1.0" separates the languages: English and Italian see the decimal in the text, while
	// Spanish compares the value with 1. The counts 11 and 1000000 begin with a 1 but are read
	// whole.
	test.each<[Count, string, string]>([
		[1, "one", "one"],
		["1", "one", "one"],
		["1.0", "other", "one"],
		[1.5, "other", "other"],
		[0, "other", "other"],
		[11, "other", "other"],
		[1_000_000, "other", "other"],
		["many", "other", "other"],
	])("%j takes the form '%s', in Spanish '%s'", (count, others, es) => {
		expect(english.plural(count, "one", "other")).toBe(others);
		expect(italian.plural(count, "one", "other")).toBe(others);
		expect(spanish.plural(count, "one", "other")).toBe(es);
	});

	test.each(["1.000", "1,000", "1.000.000"])(
		"%s takes the form for more than one",
		(count) => {
			for (const language of [english, italian, spanish]) {
				// Without ungrouped, English would read "1,000" as 1 and Spanish would do so with
				// "1.000". Once the marks are gone, both are 1000.
				expect(language.plural(ungrouped(count), "one", "other")).toBe("other");
			}
		},
	);
});

describe("catalogue", () => {
	// One message of each kind: a text, an empty text, a function that gives a text, and one that
	// gives an object, for which a URL serves here.
	const en = {
		"CART->TITLE": "Shopping cart",
		"CART->EMPTY": "",
		"CART->ADDED": ({ name }: { name: string }) => `${name} added`,
		"CART->RULES": ({ link }: { link: URL }) => link,
	};
	const it: Translation<typeof en> = {
		"CART->TITLE": "Carrello",
		"CART->EMPTY": "",
		"CART->ADDED": ({ name }) => `${name}: aggiunto`,
		"CART->RULES": ({ link }) => link,
	};

	test("gives the texts of loaded languages, and loads no other language", async () => {
		// The spy shows whether the Italian loader was called.
		const importItalian = vi.fn(async () => it);
		const { load, messagesFor } = createCatalogue<typeof en>({
			en: async () => en,
			it: importItalian,
		});
		await load("en");

		const l = messagesFor("en");
		expect(l("CART->TITLE")).toBe("Shopping cart");
		// An empty text is a valid message and must not turn into a marker.
		expect(l("CART->EMPTY")).toBe("");
		expect(l("CART->ADDED", { name: "<b>Coat</b>" })).toBe("<b>Coat</b> added");
		expect(importItalian).not.toHaveBeenCalled();

		await load("it");
		expect(messagesFor("it")("CART->TITLE")).toBe("Carrello");
		// A getter stays with the language it was made for, even after another one is loaded.
		expect(l("CART->TITLE")).toBe("Shopping cart");
	});

	test("shows a marker for a missing key", async () => {
		const { load, messagesFor } = createCatalogue<Record<string, string>>({
			en: async () => ({ "CART->TITLE": "Shopping cart" }),
		});
		await load("en");
		// Keys are case-sensitive, and names that every object inherits, such as toString, must
		// count as missing too.
		for (const key of ["cart->title", "toString", "constructor", "__proto__"]) {
			expect(messagesFor("en")(key)).toBe(`KEY_NOT_IN_LOCALIZATIONS: ${key}`);
		}
	});

	test("shows a marker for every key of a missing language", async () => {
		const { load, messagesFor } = createCatalogue<Record<string, string>>({
			en: async () => ({ "CART->TITLE": "Shopping cart" }),
		});
		// Loading an unknown language does nothing and doesn't fail. The marker names the
		// language, as that is checked before the key.
		for (const language of ["EN", "de", "", "constructor"]) {
			await load(language);
			expect(messagesFor(language)("NO->KEY")).toBe(
				`LANGUAGE_NOT_IN_LOCALIZATIONS: ${language}`,
			);
		}
	});

	test("wrong keys, arguments and translations don't compile", () => {
		// No language is loaded, so at run time these calls just return markers. Each expected
		// error below makes the type check fail if its line ever compiles.
		const l = createCatalogue<typeof en>({ en: async () => en }).messagesFor(
			"en",
		);
		// @ts-expect-error: no such key
		l("CART->TITEL");
		// @ts-expect-error: the message reads a name
		l("CART->ADDED");
		// @ts-expect-error: the message reads another name
		l("CART->ADDED", { title: "Coat" });
		// @ts-expect-error: either key may come, and one of them reads a name
		l("CART->ADDED" as "CART->ADDED" | "CART->TITLE");

		// @ts-expect-error: a key is missing
		const missing: Translation<typeof en> = {
			"CART->TITLE": "",
			"CART->EMPTY": "",
			"CART->RULES": it["CART->RULES"],
		};
		// @ts-expect-error: a key too many
		const surplus: Translation<typeof en> = { ...it, "CART->TOTAL": "" };
		const other: Translation<typeof en> = {
			...it,
			// @ts-expect-error: English reads no title
			"CART->ADDED": ({ title }) => title,
			// @ts-expect-error: English gives markup, here an address stands for it
			"CART->RULES": ({ link }) => link.href,
		};
		// Uses the three constants, which otherwise nothing would read.
		expect([missing, surplus, other]).toBeDefined();
	});
});
