/*
 * Checks how codes for one size turn into a label for each language, and how such a label is
 * recognised.
 */
import { expect, test } from "vitest";
import {
	getUniqueSizeAbbreviationForLanguage,
	isUniqueSizeByLanguage,
} from "./size";

// Codes are matched by exact case, so "uni" comes back as it is.
test.each([
	["UNI", "it", "TU"],
	["-", "en", "U"],
	["SIZ0", "es", "TÙ"],
	["uni", "es", "uni"],
	["XS", "fr", "XS"],
])("size %s is shown in %s as %s", (size, language, label) => {
	expect(getUniqueSizeAbbreviationForLanguage(size, language)).toBe(label);
});

test("the size of one-size articles has a name in the languages of the app only", () => {
	// "XS" passes in French above, because an ordinary size is returned before the language is
	// looked up.
	expect(() => getUniqueSizeAbbreviationForLanguage("U", "fr")).toThrow(
		"Unique size abbreviation not found for language fr",
	);
	expect(isUniqueSizeByLanguage("TÙ", "es")).toBe(true);
	expect(isUniqueSizeByLanguage("TU", "es")).toBe(false);
});
