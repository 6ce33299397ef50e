import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { loadTexts, loadViews } from "shelfora";
import { Product } from "vendora";
import { expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { fillConfiguration } from "../../../../../app/configuration";
import {
	enterCountry,
	openScreen,
	startServices,
} from "../../../../../tests/support/services";

test("sizes that a broken line has kept away can be looked up again", async () => {
	fillConfiguration();
	await startServices();
	await loadTexts("en");
	await loadViews();
	enterCountry();
	const state = openScreen();
	const find = vi.spyOn(Product, "createFromSKU");
	find.mockImplementationOnce((sku, done) => {
		const failure = new Error("Offline", { cause: "timeout" });
		if (typeof done === "function") setTimeout(done, 100, failure);
		return new Product({ sku });
	});
	const collection = create("Products", [{ sku: "62213030000414" }]);
	find.mockImplementationOnce((sku) => new Product({ sku, name: "Positano" }));
	const page = create("ProductsStatePage", {
		collection,
		status: "pending",
		state,
	});
	context.viewstack.pushView(page);
	await screen.getByRole("button", { name: "Try again" }).click();
	await expect.element(screen.getByText("Positano")).toBeVisible();
});
