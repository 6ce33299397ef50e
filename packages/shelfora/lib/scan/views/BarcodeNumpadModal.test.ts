import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Emitter } from "modelbase";
import { State } from "paneworks";
import { Settings } from "prefkeep";
import { utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { fillConfiguration } from "../../../../../app/configuration";
import { passFrames } from "../../../../../tests/support/passFrames";
import { load } from "../../../localizations";
import BarcodeNumpadModal from "./BarcodeNumpadModal";

const answered = vi.fn();

beforeEach(async () => {
	vi.clearAllMocks();
	fillConfiguration();
	await load("en");
	const viewstack = new ViewStack({ el: document.body }).initStack();
	Object.assign(context, {
		pubsub: new Emitter(),
		settings: new Settings(),
		backbutton: new Emitter(),
		viewstack,
		state: new State({ viewstack }),
	});
	utils.setLanguage("en");
	BarcodeNumpadModal.showModal(answered);
	await passFrames(2);
});

const draw = () =>
	document.querySelector(".js-preview path")?.getAttribute("d");

test("a typed number is drawn as it grows, and confirmed once", async () => {
	const zeros = draw();
	expect(zeros).toBeTruthy();
	await userEvent.type(page.getByRole("textbox"), "12 3a");
	await expect.poll(draw).not.toBe(zeros);
	await userEvent.keyboard("{Enter}{Enter}");
	expect(answered.mock.calls).toEqual([[null, "123"]]);
});
