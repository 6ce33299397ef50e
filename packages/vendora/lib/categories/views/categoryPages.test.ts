/*
 * Walks through the category pages in a real browser, from the menu down to the products. The shop
 * is off and the tree is fixed, so the calls to `openProductsPage` are the result to check.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { register } from "classbin";
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import { setCurvy } from "../../core/device/curvy";
import ProductsController from "../../products/ProductsController";
import Categories from "../Categories";
import CategoriesController from "../CategoriesController";
import * as views from ".";

const tree = new Categories([
	{ code: "1", name: "Women" },
	{ code: "10", name: "Coats", supercategories: "1" },
	{ code: "11", name: "Bags", supercategories: "1" },
	{ code: "12", name: "Curvy coats", supercategories: "1", curvy: true },
	{ code: "100", name: "Trench coats", supercategories: "10" },
]);

useApp({ shop: "none" });

beforeAll(() => {
	// The pages and lists create one another by registered name, so the views have to be
	// registered first.
	register(views);
	Object.assign(context, { collections: { categories: tree } });
	document.body.style.cssText = "position: fixed; inset: 0";
});

test("a category leads to those below it, and in the end to its products", async () => {
	const state = openScreen();
	const open = vi.spyOn(ProductsController, "openProductsPage");
	open.mockImplementation(() => {});
	// The match is exact because "Coats" is also part of "Trench coats" and "Curvy coats".
	const tap = (name: string) => page.getByText(name, { exact: true }).click();

	CategoriesController.openCategoriesPage(state);
	await tap("Bags");
	const curvy = page.getByText("Curvy coats");
	await expect.element(curvy).not.toBeInTheDocument();
	// The open page has to add the curvy row by itself, without being opened again.
	setCurvy(true);
	await expect.element(curvy).toBeVisible();

	await tap("Coats");
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(2));
	await tap("Trench coats");
	// The name also stands on the page below and in the bar. The last match is the header row,
	// which opens the products of 10.
	await page.getByText("Coats", { exact: true }).last().click();
	expect(open.mock.calls).toEqual([
		["11", {}, state],
		["100", {}, state],
		["10", {}, state],
	]);
});
