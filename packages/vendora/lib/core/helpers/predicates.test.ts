/*
 * Feeds each predicate the values that it must accept, then those that it must refuse.
 */
import { expect, test } from "vitest";
import { isIdFriendly } from "./isIdFriendly";
import { Number_isNegative } from "./Number_isNegative";
import { toBoolean } from "./toBoolean";

// The same -0 that is negative here is refused as an id below, while 0 is a valid id.
test.each([
	["negative", Number_isNegative, [-0, -1, Number.NEGATIVE_INFINITY]],
	["an id", isIdFriendly, ["0", " ", 0, 12]],
	["true", toBoolean, ["true", true, 1, "1", "3", -1]],
])("these values count as %s", (_name, accepts, values) => {
	for (const value of values) expect(accepts(value)).toBe(true);
});

// "TRUE" and "yes" become NaN as numbers, hence false; the text "true" is matched by its exact
// case.
test.each([
	["negative", Number_isNegative, [0, Number.POSITIVE_INFINITY, NaN, "-5"]],
	["an id", isIdFriendly, [-0, -1, 1.5, "", null, undefined, NaN]],
	["true", toBoolean, ["false", "TRUE", "yes", "0", "", 0, null, undefined]],
])("these values don't count as %s", (_name, accepts, values) => {
	for (const value of values) expect(accepts(value)).toBe(false);
});
