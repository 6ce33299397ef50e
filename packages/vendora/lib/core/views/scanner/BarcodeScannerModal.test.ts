import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Emitter } from "modelbase";
import { State } from "paneworks";
import { Settings } from "prefkeep";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Camera } from "../../../../../../tests/support/Camera";
import { load } from "../../../../localizations";
import { setLanguage } from "../../country/currentLanguage";
import BarcodeScannerModal from "./BarcodeScannerModal";

let camera: Camera;
let modal: BarcodeScannerModal;
let viewstack: ViewStack;
const told = vi.fn();
const answered = vi.fn();

beforeEach(async () => {
	vi.useFakeTimers();
	vi.clearAllMocks();
	await load("en");
	camera = new Camera();
	window.plugins = { cameraScanner: camera };
	viewstack = new ViewStack().initStack();
	Object.assign(context, {
		cache: new Cache(),
		pubsub: new Emitter(),
		settings: new Settings(),
	});
	setLanguage("en");
	context.pubsub.on("error", ({ message }) => told(message));
});

afterEach(async () => {
	await vi.advanceTimersByTimeAsync(1000);
	delete window.plugins;
	vi.useRealTimers();
});

async function show(): Promise<void> {
	const state = new State({ viewstack });
	modal = BarcodeScannerModal.showModal({ delay: 50, state }, answered);
	await vi.advanceTimersByTimeAsync(100);
}

const leave = () => viewstack.popView(modal);
const refuse = () => {
	camera.isAllowed = false;
};
const fail = () => camera.fail("BROKEN");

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
		expect(told.mock.calls.flat()).toEqual(texts);
		expect(camera.isOn).toBe(false);
		expect(viewstack.getViewActive()).toBeUndefined();
		expect(document.documentElement.className).toBe("");
	},
);

test("who refuses the camera is asked again the next time", async () => {
	refuse();
	await show();
	expect(camera.isOn).toBe(false);
	leave();
	camera.isAllowed = true;
	await show();
	expect(camera.isOn).toBe(true);
	expect(told).not.toHaveBeenCalled();
	leave();
});

test("a camera that is allowed after the dialog has gone stays off", async () => {
	let allow = () => {};
	camera.prepare = (done) => {
		allow = () => done({ authorized: true });
	};
	await show();
	leave();
	await vi.advanceTimersByTimeAsync(1000);
	allow();
	await vi.advanceTimersByTimeAsync(1000);
	expect(camera.isOn).toBe(false);
	expect(answered.mock.calls).toEqual([[]]);
});
