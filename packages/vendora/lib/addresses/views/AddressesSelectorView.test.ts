/*
 * Mounts the address selector in the browser and checks which address it starts with and how the
 * selection moves. The customer signs in once, and the resulting address book is shared by the
 * tests. Each test calls `show()`, which opens a screen, builds the view and appends it, and the
 * view is destroyed afterwards. The `selected` spy counts the "select" events of the current view.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type Addresses from "../Addresses";
import type AddressesSelectorView from "./AddressesSelectorView";
import type { AddressesSelectorViewOptions } from "./AddressesSelectorView";

/**
 * The first shipping address in the book has to be HOME, since the tests expect it wherever the
 * first address is selected.
 */
const HOME = "8801203879941";
const OFFICE = "8801203912709";

useApp({ views: true });
let book: Addresses;
let view: AddressesSelectorView;
const selected = vi.fn();

beforeAll(async () => {
	const address = { province: "select", state: "hidden" } as const;
	enterCountry({ address });
	const { addresses } = await signIn();
	book = addresses;
});

beforeEach(() => selected.mockClear());
afterEach(() => view.destroy());

function show(options: Partial<AddressesSelectorViewOptions> = {}): void {
	const state = openScreen();
	view = create("AddressesSelectorView", {
		state,
		type: "shipping",
		collection: book.getShippingAddresses(),
		canSelectItems: true,
		...options,
	});
	// The constructor picks the first selection before this listener exists, but an event raised
	// by rendering the rows would be counted.
	view.on("select", selected);
	context.viewstack.el.append(view.render().el);
}

const radio = (name: RegExp) => page.getByRole("radio", { name });

// For a shipping address, the view keeps an id that the book lacks. "1" is therefore reported as
// selected although it has no row, and no radio button is checked.
test.each<[string, Partial<AddressesSelectorViewOptions>, string | null]>([
	["the first address", {}, HOME],
	["the cart's address", { selectedAddressId: OFFICE }, OFFICE],
	["a cart's address that the book lacks", { selectedAddressId: "1" }, "1"],
	["no address", { autoselectFirstItem: false }, null],
])("at first %s is selected", async (_, options, id) => {
	show(options);
	expect(view.getSelectedAddressId()).toBe(id);
	// Waits for the rows, because the count of checked inputs below is taken only once.
	await expect.element(radio(/Ufficio/)).toBeVisible();
	const checked = view.$("input:checked");
	expect(checked).toHaveLength(id && id !== "1" ? 1 : 0);
	expect(selected).not.toHaveBeenCalled();
});

test("the invoice address of the cart is selected", () => {
	const collection = book.getBillingAddresses();
	// A billing id is kept only if the collection has it, so the id is taken from that collection.
	const id = String(collection.first().id);
	show({ type: "billing", collection, selectedAddressId: id });
	expect(view.getSelectedAddressId()).toBe(id);
});

test("a tap, a new address and the removal of the selected one change the selection", async () => {
	show();
	await page.getByText("Ufficio").click();
	await expect.element(radio(/Ufficio/)).toBeChecked();
	expect(view.getSelectedAddressId()).toBe(OFFICE);
	view.collection.remove(OFFICE);
	await expect.element(radio(/Casa/)).toBeChecked();

	await page.getByRole("button", { name: "Add new address" }).click();
	await page.getByLabelText("Address*").fill("Via Zamboni 33");
	await page.getByLabelText("City*").fill("Bologna");
	await page.getByLabelText("Phone number*").fill("+39 347 5550142");
	await page.getByLabelText("Postcode*").fill("40126");
	await userEvent.selectOptions(page.getByLabelText("Province"), "Bologna");
	await page.getByRole("button", { name: "Save" }).click();
	await expect.element(radio(/Zamboni/)).toBeChecked();
	// One event each for the tap, the fallback to the first address after the removal, and the
	// saved new address.
	expect(selected).toHaveBeenCalledTimes(3);
});
