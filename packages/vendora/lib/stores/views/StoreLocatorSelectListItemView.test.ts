/*
 * Checks a single row in the browser, from its empty state to its two events. The row listens to
 * the taps itself because enableEvents is true, and a mock on "all" records each event that it
 * raises.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { useApp } from "../../../../../tests/support/useApp";
import Geolocation from "../../core/position/Geolocation";
import Store from "../Store";
import StoreLocatorSelectListItemView from "./StoreLocatorSelectListItemView";

const address = {
	line1: "Via Mazzini 47",
	postalCode: "37121",
	town: "Verona",
	province: "VR",
};

useApp({ shop: "none" });

test("a single row raises one event for a tap on the store and one for its button", async () => {
	Object.assign(context, { geolocation: new Geolocation() });
	const model = new Store({ storeId: "1", name: "Verona", address });
	const row = new StoreLocatorSelectListItemView({
		model,
		enableEvents: true,
		buttonChangeLabel: "Change",
	});
	const tell = vi.fn();
	row.on("all", tell);
	document.body.append(row.render().el);
	// The store has no code yet, so the row is there but can't be seen.
	await vi.waitFor(() => expect(row.el).toHaveStyle({ opacity: "0" }));

	// Once the code is set, the same row must fill in and appear.
	model.set({ code: "1", favourite: true });
	await expect.element(page.getByText("Verona (VR)")).toBeVisible();
	await expect.element(page.getByText("37121")).toBeVisible();
	// A double tap must raise "select-item" once, which needs the debounced handler.
	await doubleTap(page.getByText("Via Mazzini"));
	await page.getByRole("button", { name: "Change Verona" }).click();
	expect(tell.mock.calls).toEqual([
		["select-item", model],
		["change-item", model],
	]);
	row.destroy();
});
