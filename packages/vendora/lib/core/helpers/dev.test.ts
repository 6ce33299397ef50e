/*
 * Pins down the edge cases of the small helpers that `dev` exports: arithmetic without binary
 * rounding errors, the tests for kinds of values, the search by criteria and the deep copy.
 */
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import {
	isIdFriendly,
	JSON_clone,
	Number_isNegative,
	type Operator,
	safeMathOperation,
	toBoolean,
	whereIncludes,
} from "./dev";

beforeAll(() => {
	fillConfiguration();
});

// Sums come out in whole cents, so 1.005 plus 0 gives 1.01, whereas the quotient of 10 and 3 keeps
// its decimals. An unknown operator gives 0.
test.each<[number, Operator, number, number]>([
	[0.1, "+", 0.2, 0.3],
	[1.005, "+", 0, 1.01],
	[616.3, "-", 25, 591.3],
	[19.99, "*", 3, 59.97],
	[10, "/", 3, 3.3333333333333335],
	[10, "%", 3, 1],
	[0.0000001, "+", 5, 5],
	[12345678901.23, "*", 1000, 12345678901230],
	[5, "x" as Operator, 3, 0],
])("%d %s %d is %d", (a, operator, b, result) => {
	expect(safeMathOperation(a, b, operator)).toBe(result);
});

test.each([
	["negative", Number_isNegative, [-0, -1, Number.NEGATIVE_INFINITY]],
	["an id", isIdFriendly, ["0", " ", 0, 12]],
	["true", toBoolean, ["true", true, 1, "1", "3", -1]],
])("what counts as %s", (_name, accepts, values) => {
	for (const value of values) expect(accepts(value)).toBe(true);
});

// Negative zero counts as negative and therefore not as an id, though plain zero is one. For
// `toBoolean`, "3" is true but "yes" is not.
test.each([
	["negative", Number_isNegative, [0, Number.POSITIVE_INFINITY, NaN, "-5"]],
	["an id", isIdFriendly, [-0, -1, 1.5, "", null, undefined, NaN]],
	["true", toBoolean, ["false", "TRUE", "yes", "0", "", 0, null, undefined]],
])("what doesn't count as %s", (_name, accepts, values) => {
	for (const value of values) expect(accepts(value)).toBe(false);
});

test("items are found by a value or by one of several", () => {
	const items = [
		{ code: "a", inUse: true },
		{ code: "b", inUse: false },
		{ code: "c", inUse: true },
	];
	const codesOf = (criteria: Parameters<typeof whereIncludes>[1]) =>
		whereIncludes(items, criteria).map(({ code }) => code);
	// Matches keep the order of the items, not that of the listed codes. Several criteria must all
	// hold, and an empty set keeps every item.
	expect(codesOf({ code: ["c", "b"] })).toEqual(["b", "c"]);
	expect(codesOf({ code: ["c", "b"], inUse: true })).toEqual(["c"]);
	expect(codesOf({})).toEqual(["a", "b", "c"]);
});

test("a copy shares nothing with its source", () => {
	const source = { list: [{ code: "a" }] };
	const copy = JSON_clone(source);
	expect(copy).toEqual(source);
	expect(copy.list[0]).not.toBe(source.list[0]);
});
