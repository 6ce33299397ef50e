/*
 * Tests how classes are registered, found, replaced and created by name. The table is global and
 * keeps its entries from one test to the next, so the second test uses names that are never
 * registered.
 */
import { expect, test } from "vitest";
import factory, {
	create,
	getClass,
	override,
	register,
	requireClass,
} from "./factory";

class Box {
	constructor(readonly size = 0) {}
}
class BigBox extends Box {}

/**
 * These declarations only satisfy the compiler; "Absent" and "constructor" get no entry in the
 * table.
 */
declare module "./factory" {
	interface Classes {
		Box: typeof Box;
		Absent: typeof Box;
		constructor: typeof Box;
	}
}

test("a class can be found and instantiated by its name, until another class replaces it", () => {
	// The empty name is skipped without an error.
	register({ Box, "": Box });
	expect(getClass("Box")).toBe(Box);
	expect(factory("Box", 3)).toEqual(create("Box", 3));
	expect(() => register("Box", BigBox)).toThrow(
		"Class name Box already registered!",
	);
	override("Box", BigBox);
	expect(create("Box")).toBeInstanceOf(BigBox);
});

test("only registered names are known, not those that every record inherits", () => {
	const message = "Class name Absent is not registered!";
	expect(() => create("Absent")).toThrow(message);
	expect(() => requireClass("Absent")).toThrow(message);
	expect(getClass("Absent")).toBeUndefined();
	expect(getClass("constructor")).toBeUndefined();
});
