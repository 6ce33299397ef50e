/*
 * Runs the scanner dialog against a fake camera and fake timers, and checks that however it ends,
 * the caller gets one answer and the camera is off. The dialog starts the camera after its delay
 * and needs time to close, so each step is followed by moving the clock on.
 */
import context from "ambientbox";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Camera } from "../../../../../../tests/support/Camera";
import { openScreen } from "../../../../../../tests/support/services";
import { useApp } from "../../../../../../tests/support/useApp";
import BarcodeScannerModal from "./BarcodeScannerModal";

let camera: Camera;
let modal: BarcodeScannerModal;
const received = vi.fn();
const answered = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.useFakeTimers();
	vi.clearAllMocks();
	camera = new Camera();
	window.plugins = { cameraScanner: camera };
	context.cache = new Cache();
	context.state = openScreen();
	context.pubsub.on("error", ({ message }) => received(message));
});

// Lets a dialog that is still closing finish on the fake clock before the real timers return.
afterEach(async () => {
	await vi.advanceTimersByTimeAsync(1000);
	delete window.plugins;
	vi.useRealTimers();
});

async function show(): Promise<void> {
	// The scan starts after 50 ms, so the 100 ms below carry the dialog past that point.
	modal = BarcodeScannerModal.showModal({ delay: 50 }, answered);
	await vi.advanceTimersByTimeAsync(100);
}

const leave = () => context.viewstack.popView(modal);
const refuse = () => {
	camera.isAllowed = false;
};
const fail = () => camera.fail("BROKEN");

// Each row has a name, the act, the expected calls of the callback and the error texts. `[[]]`
// stands for one call without arguments, which means that the customer closed the dialog.
test.each([
	["a code", () => camera.read("123"), [[null, "123"]], []],
	["the cross", () => modal.cancel(), [[]], []],
	["the phone's back button", leave, [[]], []],
	[
		"a camera that fails",
		fail,
		[[{ name: "BROKEN" }, undefined]],
		["An error occurred while reading the barcode."],
	],
])(
	"%s ends the dialog with one answer, and the camera is off",
	async (_what, act, answers, texts) => {
		await show();
		expect(camera.isOn).toBe(true);
		act();
		await vi.advanceTimersByTimeAsync(1000);
		expect(answered.mock.calls).toEqual(answers);
		expect(received.mock.calls.flat()).toEqual(texts);
		expect(camera.isOn).toBe(false);
		expect(context.viewstack.getViewActive()).toBeUndefined();
		expect(document.documentElement.className).toBe("");
	},
);

test("a customer who refuses the camera is asked again the next time", async () => {
	refuse();
	await show();
	expect(camera.isOn).toBe(false);
	leave();
	camera.isAllowed = true;
	await show();
	expect(camera.isOn).toBe(true);
	expect(received).not.toHaveBeenCalled();
	leave();
});

test("a camera that is allowed after the dialog has gone stays off", async () => {
	let allow = () => {};
	// Holds the permission back until the test calls `allow`, long after the dialog has closed.
	camera.prepare = (done) => {
		allow = () => done({ authorized: true });
	};
	await show();
	leave();
	await vi.advanceTimersByTimeAsync(1000);
	allow();
	await vi.advanceTimersByTimeAsync(1000);
	expect(camera.isOn).toBe(false);
	// Still the single empty answer from leaving: the late permission adds no second one.
	expect(answered.mock.calls).toEqual([[]]);
});
