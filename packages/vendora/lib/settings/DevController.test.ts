import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { loadViews } from "vendora";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { Shop } from "../../../../tests/support/Shop";
import {
	enterCountry,
	openDatabase,
	openScreen,
	startServices,
} from "../../../../tests/support/services";
import DevController from "./DevController";

let shop: Shop;

beforeAll(async () => {
	shop = await Shop.open();
	await startServices();
	await loadViews();
	await openDatabase();
	enterCountry();
	context.cart = create("Cart");
	context.collections = {} as typeof context.collections;
	DevController.initialize(context, () => {});
});

afterAll(() => shop.close());

test("a placed order and one that went back show without a purchase", async () => {
	const state = openScreen();
	Object.assign(context, { state, tabs: { getActiveState: () => state } });
	context.dev.openThankYouPage();
	await expect.element(page.getByText("10499001")).toBeVisible();
	for (const name of ["Gift Card", "Abito in jersey", "Crema di nocciole"])
		await expect.element(page.getByText(name).first()).toBeInTheDocument();

	context.dev.openOrderDetailPage();
	await expect.element(page.getByText("10499002").first()).toBeVisible();
	await expect.element(page.getByText("44,90").first()).toBeInTheDocument();
});

test("the size that developers buy is sold", async () => {
	context.dev.addToCart();
	await vi.waitFor(async () => {
		const [cart] = await shop.carts();
		expect(cart?.entries).toMatchObject([
			{ sku: "82227776050422", quantity: 1 },
		]);
	});
});
