/*
 * Checks that `findCategory` gets over a tree that didn't load, using a shop that spoils an answer
 * on demand.
 */
import context from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { findCategory } from "./findCategory";

const shop = useApp();

beforeEach(() => {
	// A new, empty collection for each test, or the tree of the previous one would answer.
	context.collections = { categories: create("Categories") };
});

const find = () =>
	new Promise<unknown[]>((resolve) =>
		findCategory("102", (category, failure) =>
			resolve([category?.id, Boolean(failure)]),
		),
	);

test("a category is found also when the tree was lost at the start", async () => {
	await shop.misbehave({ path: "/categories", drop: true });
	context.collections.categories?.load("en");
	expect(await find()).toEqual(["102", false]);
});

test("without the tree, the caller gets the failure, and the next one the category", async () => {
	// An answer without categories counts as a failure, not as an empty tree. The next call asks
	// again.
	await shop.misbehave({ path: "/categories", body: {} });
	expect(await find()).toEqual([undefined, true]);
	expect(await find()).toEqual(["102", false]);
});
