/*
 * Opens both blocking dialogs by their class names, over a view stack that holds one plain view,
 * and taps their buttons. The mock `open` takes the place of the browser plugin, and another that
 * of `restartApp`, so that the tests can count what a tap causes.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { getClass } from "classbin";
import { Device } from "gadgetinfo";
import { View } from "modelbase";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../../tests/support/services";
import { useApp } from "../../../../../../tests/support/useApp";
import { restartApp } from "../../device/restartApp";
import TooltipView from "../widgets/TooltipView";

// Keeps the module's other exports and replaces `restartApp` only.
vi.mock("../../device/restartApp", async (load) => ({
	...(await load<object>()),
	restartApp: vi.fn(),
}));

const open = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.clearAllMocks();
	window.plugins = { inAppBrowser: { open } };
	openScreen();
	context.viewstack.pushView(new View()).initStack();
});

afterEach(() => {
	delete window.plugins;
});

async function tap(selector: string): Promise<void> {
	// Looks the element up anew on each try, since the dialog may not be rendered at the first
	// one.
	const find = () => context.viewstack.el.querySelector<HTMLElement>(selector);
	await vi.waitFor(() => expect(find()).toBeVisible());
	find()?.click();
}

test.each([
	["iPhone OS 17_0", "itms-apps://apps.apple.com/app/id1000000001"],
	["Android 14", "https://play.calvory.example/app"],
])(
	"on %s an old app opens the store with the new one, and can't be used",
	async (userAgent, address) => {
		// The button asks the device which address to open, so this must be set before the tap.
		context.device = new Device({
			userAgent: `(${userAgent})`,
			maxTouchPoints: 5,
		});
		getClass("MessageUpgradeModal").showModal();
		await tap(".js-open-store");
		expect(open).toHaveBeenCalledExactlyOnceWith(address, "_system", "");

		// The back button calls `close`, which is empty in BlockingModal, so the stack keeps 2
		// entries: the plain view and the dialog.
		const backButton = new utils.BackButton();
		backButton.onBackButton();
		backButton.off();
		document.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape" }));
		expect(context.viewstack.size()).toBe(2);
	},
);

test("the button of the dialog about a lost connection restarts the app, also if a tip was open", async () => {
	TooltipView.show({ tooltipId: "tip", tooltipKey: "here" });
	getClass("ServerErrorModal").showModal();
	await page
		.getByRole("dialog", { name: "We detected an issue" })
		.getByRole("button", { name: "Try again" })
		.click();
	expect(restartApp).toHaveBeenCalledOnce();
});
