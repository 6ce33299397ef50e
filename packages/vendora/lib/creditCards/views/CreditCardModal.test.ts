/*
 * Drives the dialog for a single card payment in a real browser, with the keyboard and the mouse,
 * and checks what the caller's callback receives. A finished card arrives as `(null, card)`, a
 * closed dialog as a call without arguments, and a faulty card as no call at all. The tests share
 * one `done` mock, which is cleared before each of them so that the counts start at zero.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { requireClass } from "classbin";
import type { BaseView, State } from "paneworks";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";

useApp({ views: true });
let state: State;
const done = vi.fn();

beforeEach(() => {
	state = openScreen();
	done.mockClear();
});

/**
 * Two years ahead, so the expiry date lies in the future whenever the tests run.
 */
const year = new Date().getFullYear() + 2;
const number = page.getByLabelText("Credit card number");
const forename = page.getByLabelText("Name", { exact: true });
const code = page.getByLabelText("CVV");
const pay = page.getByRole("button", { name: "Pay € 559,30" });

/**
 * The first test passes false, because it looks at the dialog after the card was accepted and
 * closes it by itself.
 */
const open = (autoClose = true) =>
	requireClass("CreditCardModal").showModal(
		{ state, price: "€ 559,30", autoClose },
		done,
	);

test("the focus moves on by itself while a card is typed", async () => {
	const modal = open(false);
	await expect.element(number).toHaveFocus();
	await userEvent.keyboard("4111111111111111");
	await expect.element(number).toHaveValue("4111 1111 1111 1111");
	await expect.element(page.getByText("Visa")).toHaveClass("active");
	await expect.element(forename).toHaveFocus();
	// The single 9 has to become "09-". With the four digits of the year the text is then 7
	// characters long, and that length moves the focus to the code.
	await userEvent.keyboard("Giulia{Tab}D'Amico{Tab}9");
	await userEvent.keyboard(String(year));
	await expect.element(code).toHaveFocus();
	// The space after the code must not reach the caller: the card below has "737".
	await userEvent.keyboard("737 {Enter}");
	expect(done).toHaveBeenCalledOnce();
	const [error, card] = done.mock.lastCall ?? [];
	expect(error).toBeNull();
	expect(card.toJSON()).toEqual({
		bill_to_forename: "Giulia",
		bill_to_surname: "D'Amico",
		card_number: "4111111111111111",
		card_expiry_date: `09-${year}`,
		card_cvn: "737",
		card_type: "001",
	});
	// The inputs are collected while the dialog is open, so their values can still be read after
	// it is destroyed.
	const inputs = modal.$("input").get() as HTMLInputElement[];
	modal.close();
	await vi.waitFor(() => expect(modal.isDestroyed()).toBe(true));
	// The names may stay, so the check looks for digits: the number, the date and the code must be
	// gone.
	expect(inputs.map(({ value }) => value).join("")).not.toMatch(/\d/);
	expect(done).toHaveBeenCalledOnce();
});

test("a digit in the middle keeps the caret, and a short year is completed", async () => {
	open();
	await number.fill("5555 5555");
	const input = number.element() as HTMLInputElement;
	input.setSelectionRange(4, 4);
	await userEvent.keyboard("1");
	// The digits 5555 1 5555 are grouped anew as "5555 1555 5". The caret belongs behind the typed
	// 1, which is at 6 because of the space before it.
	expect([input.value, input.selectionStart]).toEqual(["5555 1555 5", 6]);
	const expiry = page.getByLabelText("Expiry date");
	await expiry.fill(`09${year % 100}`);
	// Enter submits while the focus is still in the date field. The short year must count as valid
	// already, although the text is completed later, on leaving the field.
	await userEvent.keyboard("{Enter}");
	await expect.element(page.getByText("Enter CVV number")).toBeVisible();
	await expect.element(expiry).toBeValid();
	await userEvent.tab();
	await expect.element(expiry).toHaveValue(`09-${year}`);
});

test("an incomplete card is marked, and not given to the caller", async () => {
	open();
	// The last digit is changed from 1 to 2, so the check digit no longer fits.
	await number.fill("4111111111111112");
	await pay.click();
	await expect.element(page.getByText("Check the card number")).toBeVisible();
	await expect.element(page.getByText("Enter CVV number")).toBeVisible();
	expect(done).not.toHaveBeenCalled();
});

test.each<[string, (modal: BaseView) => unknown]>([
	["the cross", () => page.getByLabelText("Close").click()],
	["the escape key", () => userEvent.keyboard("{Escape}")],
	["the phone's back button", (modal) => context.viewstack.popView(modal)],
])("the caller hears once when %s closes the dialog", async (_, leave) => {
	const modal = open();
	await expect.element(number).toHaveFocus();
	await leave(modal);
	await vi.waitFor(() => expect(modal.isDestroyed()).toBe(true));
	// One call with no arguments: the caller can tell leaving from an error or a card.
	expect(done.mock.calls).toEqual([[]]);
});
