/*
 * Checks how `Categories` sorts its records, finds parents and children, and turns paths and codes
 * into categories and names. One small tree serves all the tests.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeAll, expect, test } from "vitest";
import { setCurvy } from "../core/device/curvy";
import Categories from "./Categories";

let categories: Categories;

beforeAll(() => {
	localStorage.clear();
	context.settings = new Settings();
	// The records are out of order on purpose. "Altro" would sort first by name, but its code puts
	// it last. A parent of 0 is still a parent, so the category "1" isn't a root.
	categories = new Categories([
		{ code: "200", name: "Outlet" },
		{ code: "102", name: "Cappotti  & Giacche", supercategories: "100" },
		{ code: "101", name: "Abiti", supercategories: "100" },
		{ code: "109", name: "Curvy", supercategories: "100", curvy: true },
		{ code: "100", name: "Donna" },
		{ code: "unknown", name: "Altro" },
		{ code: "1", name: "Of none", supercategories: 0 },
	]);
	// The names for the analysts are looked up in this shared collection, not in the instance that
	// is asked.
	context.collections = {
		analyticsCategories: categories,
	} as typeof context.collections;
});

const codes = (list: Categories) => list.pluck("code").join();

test("the menu has the categories below the first root, and the curvy ones for customers of that size range", () => {
	expect(codes(categories.getRootCategories())).toBe("100,200,unknown");
	expect(codes(categories.getMainCategories())).toBe("101,102");
	context.pubsub = { trigger() {} } as unknown as typeof context.pubsub;
	setCurvy(true);
	expect(codes(categories.getMainCategories())).toBe("101,102,109");
	expect(codes(new Categories().getMainCategories())).toBe("");
	expect(categories.hasChildCategories("100")).toBe(true);
	expect(categories.hasChildCategories("101")).toBe(false);
});

// The name of 102 has two spaces in a row, and each becomes a hyphen. "abiti" alone finds nothing,
// since the path of a child starts with its parent.
test.each([
	["/DONNA/abiti/", "101"],
	["donna/cappotti--&-giacche", "102"],
	["donna", "100"],
	["abiti", undefined],
	["", undefined],
])("%s leads to category %s", (path, code) => {
	expect(categories.getCategoryByUrl(path)?.id).toBe(code);
});

test.each([
	["101", "Donna/Abiti"],
	["100", "Donna"],
	["999", ""],
	[null, ""],
])("the analysts get for %s the name %s", (code, name) => {
	expect(categories.getAnalyticsCategory(code)).toBe(name);
});
