/*
 * Checks that showOrder puts an order into the open checkout when the payment's own one is gone.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import { ViewStack } from "layerdeck";
import { State } from "paneworks";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import { showOrder } from "./showOrder";

useApp({ views: true, country: {} });

test("a late order shows in the checkout that the customer has opened meanwhile", async () => {
	const model = create("Cart");
	context.cart = model;
	context.state = openScreen();
	requireClass("CheckoutModal").showModal({ model });
	const record = { order: { code: "10483012", entries: [] } };
	const order = create("PlaceOrder", record as object, {
		cart: model,
		parse: true,
	});
	order.fetched = true;
	// This stack was never put into the document, which showOrder takes as the sign of a closed
	// checkout.
	const closed = new State({ viewstack: new ViewStack() });
	showOrder(order, { state: closed, model });
	await expect.element(page.getByText("10483012")).toBeVisible();
	// A second dialog would mean a new checkout or an alert beside the open one.
	expect(page.getByRole("dialog").all()).toHaveLength(1);
});
