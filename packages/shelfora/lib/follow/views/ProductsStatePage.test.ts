/*
 * Checks in a browser that a page whose only product failed to load offers a button that loads it
 * again. The lookup of products is replaced for two calls: the first one fails, the second one
 * succeeds.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { loadTexts, loadViews } from "shelfora";
import { Product } from "vendora";
import { beforeAll, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";

useApp({ shop: "none", country: {} });

beforeAll(async () => {
	await Promise.all([loadTexts("en"), loadViews()]);
});

test("products that failed to load can be loaded again", async () => {
	const state = openScreen();
	const find = vi.spyOn(Product, "createFromSKU");
	find.mockImplementationOnce((sku, ...args) => {
		const failure = new Error("Offline", { cause: "timeout" });
		const done = args.at(-1);
		// The product is returned at once and the failure follows 100 ms later.
		if (typeof done === "function") setTimeout(done, 100, failure);
		return new Product({ sku });
	});
	const collection = create("Products", [{ sku: "62213030000414" }]);
	// A name is enough for a row to count as loaded, so this product needs no fetch.
	find.mockImplementationOnce(
		(sku, ..._args) => new Product({ sku, name: "Positano" }),
	);
	const page = create("ProductsStatePage", {
		collection,
		status: "pending",
		state,
	});
	context.viewstack.pushView(page);
	await screen.getByRole("button", { name: "Try again" }).click();
	await expect.element(screen.getByText("Positano")).toBeVisible();
});
