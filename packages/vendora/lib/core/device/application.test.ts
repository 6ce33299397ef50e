/*
 * Covers the flags that the app keeps between starts, together with two small helpers for
 * identifiers and phone numbers. The flags are written through `context.settings` and end up in
 * localStorage, so each test begins with both renewed.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeEach, expect, test } from "vitest";
import { guid } from "../helpers/guid";
import { sanitizeTel } from "../helpers/sanitizeTel";
import {
	appRunned,
	getCountryLanguageInitialized,
	hasBeenStarted,
	isUatEnv,
	setCountryLanguageInitialized,
} from "./application";

beforeEach(() => {
	localStorage.clear();
	context.settings = new Settings();
});

test("after the installation, neither onboarding nor the choice of a language is done", () => {
	expect([hasBeenStarted(), getCountryLanguageInitialized()]).toEqual([
		false,
		false,
	]);
	appRunned();
	expect([hasBeenStarted(), getCountryLanguageInitialized()]).toEqual([
		true,
		false,
	]);
	setCountryLanguageInitialized();
	expect(getCountryLanguageInitialized()).toBe(true);
	// The raw text matters, because `index.html` reads this entry without the settings object. A
	// stored boolean carries the prefix "b|".
	expect(localStorage.getItem("app:started")).toBe("b|true");
});

// `isUatEnv` reads the storage directly, so it takes the plain and the prefixed form, and is
// strict about case.
test.each([
	["true", true],
	["b|true", true],
	["false", false],
	["TRUE", false],
	["", false],
	[null, false],
])("the switch %j means the test environment: %s", (uat, isUat) => {
	// Null leaves the entry out; `setItem` would store it as the text "null".
	if (uat !== null) localStorage.setItem("uat", uat);
	expect(isUatEnv()).toBe(isUat);
});

test("an identifier is new each time", () => {
	expect(guid()).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
	expect(guid()).not.toBe(guid());
});

test.each([
	["+39 02-123_45\t67", "+39021234567"],
	[undefined, ""],
	[null, ""],
])("%j is dialled as %j", (number, dialled) => {
	expect(sanitizeTel(number)).toBe(dialled);
});
