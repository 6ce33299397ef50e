/*
 * Checks that JSON_clone copies nested objects too, not just the outermost one.
 */
import { expect, test } from "vitest";
import { JSON_clone } from "./JSON_clone";

test("a copy shares nothing with its source", () => {
	const source = { list: [{ code: "a" }] };
	const copy = JSON_clone(source);
	expect(copy).toEqual(source);
	expect(copy.list[0]).not.toBe(source.list[0]);
});
