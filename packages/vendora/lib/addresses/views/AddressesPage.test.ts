/*
 * Drives the addresses page in a browser against a test shop, from removal and keyboard order to
 * failed reads and scroll position. Before each test a customer signs in, and the confirmation
 * dialog is replaced by one that answers at once, so a tap on "Remove" leads straight to the
 * request. `open` shows the page with the user's own address book, so what a test changes in
 * `user.addresses` reaches the page through the events of that book.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type User from "../../account/User";
import Dialogs from "../../core/device/Dialogs";
import Address from "../Address";
import type { AddressesPageOptions } from "./AddressesPage";

const shop = useApp({ shop: "perTest", views: true, country: {} });
let user: User;
const raised = vi.fn();

/** Every test has a new shop, so each reads the address book again. */
beforeEach(async () => {
	user = await signIn();
	context.dialogs = class extends Dialogs {
		static override confirm(...[, done]: Parameters<typeof Dialogs.confirm>) {
			// The answer 2 lets the removal go ahead: the confirming label is the second one in
			// `removeAddress`.
			done?.(2);
		}
	};
	context.pubsub.on("error", raised);
	// All tests share this mock, so its count must start again at zero for the exact counts below.
	raised.mockClear();
});

function open(options: Partial<AddressesPageOptions> = {}) {
	const state = openScreen();
	const addresses = create("AddressesPage", {
		state,
		type: "shipping",
		collection: user.addresses,
		canEditItems: true,
		canRemoveItems: true,
		...options,
	});
	context.viewstack.pushView(addresses);
	return addresses;
}

const card = (name: string) =>
	page.getByRole("listitem").filter({ hasText: name });
const button = (name: string) => page.getByRole("button", { name });

test("an address stays until the shop has removed it", async () => {
	open();
	const button = card("Ufficio").getByRole("button", { name: "Remove" });
	// The list holds back its `done` for 300 ms after a tap on "Remove", hence the wait before the
	// next tap.
	const remove = async () => {
		await button.click();
		await nextTap();
	};
	await shop.misbehave({ method: "DELETE", status: 500 });
	await remove();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	await expect.element(card("Ufficio")).toBeVisible();

	// The shop removes it, and the answer gets lost. The second try finds it removed.
	await shop.misbehave({ method: "DELETE", loseAnswer: true });
	await remove();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledTimes(2));
	await remove();
	await expect.element(card("Ufficio")).not.toBeInTheDocument();
	// Still two: the last try raises no error, although the shop no longer had the address.
	expect(raised).toHaveBeenCalledTimes(2);
});

test("the keyboard goes from button to button, and doesn't stop at the rows", async () => {
	open();
	const edit = (name: string) =>
		card(name).getByRole("button", { name: "Change address" });
	await expect.element(edit("Casa")).toBeVisible();
	(edit("Casa").element() as HTMLElement).focus();
	// The first step goes to the "Remove" button of the same card, the second to the next card. A
	// row that took the focus would need one step more.
	await userEvent.tab();
	await userEvent.tab();
	await expect.element(edit("Ufficio")).toHaveFocus();
});

test("a long address has room for its last line", async () => {
	// The row has room only if `getSize` counts the breaks in long lines. It reckons 7.5 px a
	// letter, so the 56 characters of `line1` take 420 px. In a window of 400 px, which leaves 334
	// px for text, that line alone adds one break.
	user.addresses.first().set({
		line1: "Via Santo Stefano della Rotonda 112, scala B, interno 14",
		line2: "c/o Condominio Le Terrazze, citofono Ferri-Neri, secondo piano",
	});
	open();
	const country = card("Casa").getByText("Italy");
	await expect.element(country).toBeVisible();
	const { bottom } = country.element().getBoundingClientRect();
	const change = card("Casa").getByRole("button").first().element();
	expect(bottom).toBeLessThanOrEqual(change.getBoundingClientRect().top);
});

test("the last address of a book can't be removed", async () => {
	open();
	const remove = card("Casa").getByRole("button", { name: "Remove" });
	await expect.element(remove).toBeVisible();
	// Leaves the first address alone in the book. Its row must hide the button on the "update"
	// event, without being opened again.
	user.addresses.remove(user.addresses.models.slice(1));
	await expect.element(remove).not.toBeInTheDocument();
	await expect.element(card("Casa")).toBeVisible();
});

test("fast checkout sends to the address that was tapped last", async () => {
	const [home] = user.addresses.models;
	const chosen = vi.fn();
	open({
		fastCheckout: true,
		canSelectItems: true,
		selectedModel: home,
	}).on("save", chosen);
	const radio = (name: string) => card(name).getByRole("radio");
	await expect.element(radio("Casa")).toBeChecked();
	await card("Ufficio").click();
	await expect.element(radio("Ufficio")).toBeChecked();
	await expect.element(radio("Casa")).not.toBeChecked();
	await button("Save").click();
	// "save" carries the address that is marked in the book, so this checks the mark itself and
	// not just the radio buttons.
	expect(chosen.mock.calls[0]?.[0].get("label")).toBe("Ufficio");
});

test("with an invoice address of each type no further one can be added", async () => {
	open({ type: "billing" });
	await expect.element(button("Add new address")).toBeVisible();
	// These are added while the page is open, so the button has to disappear in answer to the
	// "update" event.
	for (const customerBillingType of ["VATNUMBER", "COMPANY"] as const)
		user.addresses.add(
			new Address({ billingAddress: true, customerBillingType }),
		);
	await expect.element(button("Add new address")).not.toBeInTheDocument();
});

test("an address book that couldn't be read offers another try", async () => {
	// A book that hasn't been read, since the one from signing in may be filled already. Once both
	// failures are used up, "Try again" gets a proper answer.
	user.addresses = create("Addresses");
	// The request of the account fails, and that of the page, too.
	await shop.misbehave({ path: "/addresses", status: 500, times: 2 });
	open();
	user.addresses.fetch();
	await button("Try again").click();
	await expect.element(card("Casa")).toBeVisible();
});

test("the list stays where it was scrolled to when the book is read again", async () => {
	const addresses = Array.from({ length: 20 }, (_, index) => ({
		id: `${index}`,
		label: `Home ${index}`,
		shippingAddress: true,
	}));
	user.addresses.reset(addresses);
	const { el } = open();
	await expect.element(card("Home 0")).toBeVisible();
	const list = el.querySelector(".addresses-list");
	list?.scrollTo(0, 1500);
	await expect.element(card("Home 10")).toBeVisible();
	// The answer lacks "Home 0", so the cards move up by one while the scroll position has to
	// stay. As neither the old list nor the new one is empty, the page changes the records in
	// place.
	await shop.misbehave({ body: { addresses: addresses.slice(1) } });
	user.addresses.fetch();
	await expect.element(card("Home 11")).toBeVisible();
	expect(list?.scrollTop).toBe(1500);
});
