/*
 * Drives the page that edits or adds an address from typing to the answer of the shop, including
 * lost answers, failed reads and an ended session. The tests open the page through
 * `UsersController`, fill it by its labels, save, and then wait for `done`, for `raised`, or for a
 * change in the customer's own address book. What the shop has stored is checked with
 * `fetchBook()`, which reads into a separate collection. The signed-in `user` is shared, so
 * changes to its addresses carry over from test to test.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { UsersController } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import { passFrames } from "../../../../../tests/support/passFrames";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type User from "../../account/User";
import type Address from "../Address";
import Addresses from "../Addresses";

const POST = { method: "POST", path: "/addresses" };

const shop = useApp({ views: true });
let user: User;
const raised = vi.fn();
const done = vi.fn<(error: null, address?: Address) => void>();

beforeAll(async () => {
	user = await signIn();
	const address = {
		billing: true,
		province: "select",
		state: "hidden",
	} as const;
	enterCountry({ address });
});

beforeEach(() => {
	// Closes the page of a failed try, which calls `done`.
	openScreen();
	// The spies are cleared after `openScreen()`, because a page that it closes may call `done`,
	// and that call would count in the next test.
	done.mockClear();
	raised.mockClear();
	// The listener of the previous test is dropped first. If it stayed, `raised` would be
	// registered twice, and one error would break the checks for a single call.
	context.pubsub.off().on("error", raised);
});

/** Reads the address book from the shop. */
function fetchBook(): Promise<Addresses> {
	// A collection of its own shows the state of the shop and leaves `user.addresses` as it is, so
	// a test can tell the two apart.
	const book = new Addresses();
	return new Promise((resolve, reject) =>
		book.fetch({ success: () => resolve(book), error: reject }),
	);
}

/** Opens the form, and waits until it is filled with the address. */
async function edit(address: Address): Promise<void> {
	UsersController.openAddressEditPage({
		state: openScreen(),
		originalModel: address,
		model: address.clone(true),
	});
	const town = page.getByLabelText("City*");
	await expect.element(town).toHaveValue(address.get("town"));
}

async function save(): Promise<void> {
	await nextTap();
	await page.getByRole("button", { name: "Save" }).click();
}

/**
 * Leaves the province out, so that a test can try to save without it. Tests that need a complete
 * address call `chooseProvince()` as well.
 */
async function typePlace(): Promise<void> {
	await page.getByLabelText("Address*").fill("Via Zamboni 33");
	await page.getByLabelText("City*").fill("Bologna");
	await page.getByLabelText("Phone number*").fill("+39 347 5550142");
	await page.getByLabelText("Postcode*").fill("40126");
}

const chooseProvince = () =>
	userEvent.selectOptions(page.getByLabelText("Province"), "Bologna");

test("what is typed as soon as the form shows stays", async () => {
	const [address] = user.addresses.models;
	if (!address) throw new Error("The book is empty");
	const model = address.clone(true);
	const state = openScreen();
	UsersController.openAddressEditPage({ state, originalModel: address, model });
	const town = page.getByLabelText("City*");
	// Looks for the field frame by frame and sets its value directly, to type at the earliest
	// moment, when the form might still fill in the stored town.
	while (!town.query()) await passFrames(1);
	(town.element() as HTMLInputElement).value = "Modena";
	// Gives a late filling of the form two frames in which it could overwrite the typed value.
	await passFrames(2);
	expect(town.element()).toHaveValue("Modena");
});

test("an address is saved only when no mandatory field is empty", async () => {
	UsersController.openNewAddressPage({ state: openScreen() }, done);
	await typePlace();
	await save();
	// The province is the one mandatory field left empty, so the save stops here. Choosing one
	// removes the message before the next try.
	await expect
		.element(page.getByText("The province must be provided"))
		.toBeVisible();
	await chooseProvince();
	await expect
		.element(page.getByText("The province must be provided"))
		.not.toBeInTheDocument();
	await save();
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	// `done` gets the error first and the address second, hence index 1. The first name wasn't
	// typed, so the form must have supplied it.
	const saved = done.mock.calls[0]?.[1];
	expect(saved?.attributes).toMatchObject({
		firstName: "Giulia",
		province: "BO",
		country: "it",
		shippingAddress: true,
	});
	expect(saved?.isNew()).toBe(false);
});

test("a new address whose answer got lost is saved once", async () => {
	const { length: before } = (await fetchBook()).models;
	UsersController.openNewAddressPage({ state: openScreen() }, done);
	await typePlace();
	await chooseProvince();
	// With `loseAnswer`, the shop carries out the request but the page sees a failure, so it can't
	// know whether the address exists.
	await shop.misbehave({ ...POST, loseAnswer: true });
	// The read of the address book that follows fails, too.
	await shop.misbehave({ method: "GET", path: "/addresses", drop: true });
	await save();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	await expect.element(page.getByLabelText("City*")).toHaveValue("Bologna");

	// The title changes between the two tries. One more address in the book with the new title
	// shows that the second save reached the record made by the first one and didn't add a
	// duplicate.
	await page.getByLabelText("Address title").fill("Università");
	await save();
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	const book = await fetchBook();
	expect(book.length).toBe(before + 1);
	expect(book.last()?.get("label")).toBe("Università");
});

test("leaving the form after a lost answer reads the address book again", async () => {
	const [address] = user.addresses.models;
	if (!address) throw new Error("The book is empty");
	await edit(address);
	await page.getByLabelText("Additional data").fill("Scala D");
	await shop.misbehave({ method: "PATCH", loseAnswer: true });
	await save();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	// The form edits a clone, and the original changes only after a successful answer, so it still
	// has its old value although the shop has stored the new one.
	expect(address.get("line2")).not.toBe("Scala D");
	// Closing the page runs `onBeforePop()`, which reads the book again because the failure was
	// unclear. That read brings "Scala D" into the original address.
	context.viewstack.popView(context.viewstack.getViewActive());
	await vi.waitFor(() => expect(address.get("line2")).toBe("Scala D"));
});

test("an address that was removed on another device leaves the book after the form", async () => {
	const { addresses } = user;
	const address = addresses.last();
	if (!address) throw new Error("The book is empty");
	await edit(address);
	// The separate book plays the other device: the address is destroyed at the shop, while
	// `addresses` still holds it.
	const book = await fetchBook();
	await book.get(address.id)?.destroy();
	await page.getByLabelText("Additional data").fill("Scala E");
	await save();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	context.viewstack.popView(context.viewstack.getViewActive());
	// The failed save marks the book as outdated, and the read on closing then drops the address
	// from it.
	await vi.waitFor(() => expect(addresses.get(address.id)).toBeUndefined());
});

test("an address keeps its province when the list of provinces can't be loaded", async () => {
	const [address] = user.addresses.models;
	if (!address) throw new Error("The book is empty");
	// Clears the provinces that are already loaded, so the form has to request the list and meets
	// the failure.
	context.collections.provinces = undefined;
	await shop.misbehave({ path: "/provinces", status: 500 });
	await edit(address);
	await page.getByLabelText("Additional data").fill("Scala C");
	await save();
	await vi.waitFor(() => expect(address.get("line2")).toBe("Scala C"));
	// Without the list there is no option to choose, yet saving another field must not empty the
	// stored province.
	expect(address.get("province")).toBe("BO");
});

test("a company name from a first try isn't saved with a professional's address", async () => {
	UsersController.openNewAddressPage({ state: openScreen(), type: "billing" });
	const who = page.getByLabelText("Title", { exact: true });
	await userEvent.selectOptions(who, "COMPANY");
	// The failed save below leaves this company name in the edited model, although the next
	// billing type has no such field.
	await page.getByLabelText("Full name or company name").fill("Ferri srl");
	await save();
	await expect
		.element(page.getByText("The VAT number must be provided"))
		.toBeVisible();
	await userEvent.selectOptions(who, "VATNUMBER");
	await page.getByLabelText("VAT number").fill("01234567897");
	await page.getByLabelText("SDI address").fill("M5UXCR1");
	await typePlace();
	await chooseProvince();
	await save();
	await expect.element(who).not.toBeInTheDocument();
	const saved = (await fetchBook()).last();
	expect(saved?.get("customerBillingType")).toBe("VATNUMBER");
	// `onSave()` puts the fields that the chosen type lacks back to their original values, so the
	// address is named after the person and not "Ferri srl".
	expect(saved?.getAddressName()).toBe("Giulia Ferri");
});

test("an address book that was being read while an address was saved is read again", async () => {
	const { addresses } = user;
	await edit(addresses.getShippingAddresses().at(0) as Address);
	await page.getByLabelText("City*").fill("Modena");
	const read = vi.spyOn(addresses, "fetch");
	// Pretends that a read of the book began before the save. Its answer would lack the change, so
	// the page has to call `fetch` once more when it closes.
	addresses.fetching = true;
	await save();
	await vi.waitFor(() => expect(read).toHaveBeenCalledOnce());
	// The collection belongs to the shared `user`, so the spy must not stay on it.
	read.mockRestore();
});

test("an address that was typed before the session was lost is saved after the next sign-in", async () => {
	UsersController.openNewAddressPage({ state: openScreen() }, done);
	await typePlace();
	await page.getByLabelText("Address title").fill("Biblioteca");
	await chooseProvince();
	// The session ends after the form is filled, so it is the save that leads to the sign-in form.
	context.auth.endSession();
	await save();
	await expect.element(page.getByPlaceholder("Password")).toBeVisible();
	await signIn();
	// Save isn't tapped again after the sign-in: the waiting save has to go on by itself with the
	// typed values.
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	const book = await fetchBook();
	expect(book.last()?.get("label")).toBe("Biblioteca");
});
