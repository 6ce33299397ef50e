/*
 * Filters one small list by single values, by lists of values and by both together.
 */
import { expect, test } from "vitest";
import { whereIncludes } from "./whereIncludes";

test("items are found by a value or by one of several", () => {
	const items = [
		{ code: "a", inUse: true },
		{ code: "b", inUse: false },
		{ code: "c", inUse: true },
	];
	const codesOf = (criteria: Parameters<typeof whereIncludes>[1]) =>
		whereIncludes(items, criteria).map(({ code }) => code);
	// The result keeps the order of the items, not that of the wanted values.
	expect(codesOf({ code: ["c", "b"] })).toEqual(["b", "c"]);
	expect(codesOf({ code: ["c", "b"], inUse: true })).toEqual(["c"]);
	// Without criteria there is nothing to fail, so each item stays.
	expect(codesOf({})).toEqual(["a", "b", "c"]);
});
