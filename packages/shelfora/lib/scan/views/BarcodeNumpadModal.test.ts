/*
 * Tests the dialog for typed codes in a browser, with key presses and changes of the window's
 * size. Each test starts with a newly opened dialog, whose answers are collected in `answered`.
 */
import context from "ambientbox";
import { Emitter } from "modelbase";
import { loadTexts } from "shelfora";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { passFrames } from "../../../../../tests/support/passFrames";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import BarcodeNumpadModal from "./BarcodeNumpadModal";

const answered = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	vi.clearAllMocks();
	await loadTexts("en");
	Object.assign(context, { backbutton: new Emitter(), state: openScreen() });
	BarcodeNumpadModal.showModal(answered);
	await passFrames(2);
});

const draw = () =>
	document.querySelector(".js-preview path")?.getAttribute("d");

test("each typed digit is drawn in the barcode, and the number is confirmed once", async () => {
	const zeros = draw();
	expect(zeros).toBeTruthy();
	// The space and the letter are taken out, so "123" is drawn, filled up with zeros.
	await userEvent.type(page.getByRole("textbox"), "12 3a");
	await expect.poll(draw).not.toBe(zeros);
	await userEvent.keyboard("{Enter}{Enter}");
	expect(answered.mock.calls).toEqual([[null, "123"]]);
});

test("the button stays above the keyboard, also after the device was turned", async () => {
	const button = page.getByRole("button", { name: "Confirm" });
	// On the turned screen, 820 px high with a keyboard of 400 px, the button must end at 420 px.
	const openKeyboard = async (keyboardHeight: number) => {
		context.pubsub.trigger("keyboard:willShow", { keyboardHeight });
		await expect
			.poll(() => button.element().getBoundingClientRect().bottom)
			.toBe(innerHeight - keyboardHeight);
	};
	await openKeyboard(300);
	// The width has to change too: the dialog takes a change of height alone for a keyboard and
	// doesn't measure itself anew.
	await page.viewport(1180, 820);
	await openKeyboard(400);
	await page.viewport(390, 844);
	await openKeyboard(300);
});
