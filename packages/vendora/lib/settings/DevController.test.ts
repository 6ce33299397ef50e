/*
 * Calls the console commands as a developer would and looks for their results, on the screen for
 * the two orders and in the test shop's cart for the product.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import DevController from "./DevController";

const shop = useApp({ views: true, database: true, country: {} });

beforeAll(() => {
	// The thank-you page builds its order model with the cart from the context.
	context.cart = create("Cart");
	DevController.initialize(context, () => {});
});

test("a placed order and a returned one can be shown without a purchase", async () => {
	const state = openScreen();
	// The order page asks the tabs for the active state, so they are made to answer with this
	// screen.
	Object.assign(context, { state, tabs: { getActiveState: () => state } });
	context.dev.openThankYouPage();
	await expect.element(page.getByText("10499001")).toBeVisible();
	for (const name of ["Gift Card", "Abito in jersey", "Crema di nocciole"])
		await expect.element(page.getByText(name).first()).toBeInTheDocument();

	context.dev.openOrderDetailPage();
	await expect.element(page.getByText("10499002").first()).toBeVisible();
	await expect.element(page.getByText("44,90").first()).toBeInTheDocument();
});

test("the sample product can be bought", async () => {
	context.dev.addToCart();
	// The command returns nothing to wait for, so the cart is read until the product is there.
	await vi.waitFor(async () => {
		const [cart] = await shop.carts();
		expect(cart?.entries).toMatchObject([
			{ sku: "82227776050422", quantity: 1 },
		]);
	});
});
