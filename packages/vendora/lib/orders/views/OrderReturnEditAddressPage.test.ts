/*
 * Opens the address page of a return in a browser and checks what its form holds before anything
 * is typed. Each row sets whether the order came from a store and whether an address was entered
 * earlier, then names the street expected. The text that explains the page must follow the store
 * flag alone.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { expect, test } from "vitest";
import { page as screen } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import OrderReturn from "../OrderReturn";
import OrderReturnEditAddressPage from "./OrderReturnEditAddressPage";

useApp({ shop: "none", views: true, country: {} });

test.each([
	["the order's", false, false, "Via Santo Stefano 41"],
	["none, because the order's address is a store", true, false, ""],
	["the one that was typed before", true, true, "Via Santo Stefano 41"],
])(
	"an exchange begins with an address: %s",
	async (_, isFromStore, isTyped, line1) => {
		const model = new OrderReturn({ orderCode: "1" });
		const address = create("Address", {
			firstName: "Anna",
			line1: "Via Santo Stefano 41",
		});
		// The second and third rows differ only here: a plain assignment leaves the store's
		// address unused, while `sendTo` makes the form show it.
		if (isTyped) model.sendTo(address);
		else model.shippingAddress = address;
		const state = openScreen();
		const options = { state, model, isFromStore, isUsedAsModal: true };
		context.viewstack.pushView(new OrderReturnEditAddressPage(options));
		const street = screen.getByLabelText(/^Address/);
		await expect.element(street).toHaveValue(line1);
		const name = screen.getByLabelText("Name*", { exact: true });
		// An empty `line1` makes this expression empty too, so a blank street goes with a blank
		// name.
		await expect.element(name).toHaveValue(line1 && "Anna");
		const reason = isFromStore ? "Click&Collect" : "exchange will be delivered";
		await expect.element(screen.getByText(reason)).toBeVisible();
	},
);
