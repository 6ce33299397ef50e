/*
 * Presses the back button by a DOM event and checks what is popped, closed, opened or announced.
 * Before each test the context gets a fresh app stack and a fresh tab stack with one view each,
 * and the middleware then installs a new button. The button looks at the context and the tabs at
 * the moment of a press, so a test may change `tabName`, the stacks or parts of the context after
 * the setup.
 */
import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Emitter, View } from "modelbase";
import { BaseView, NavigationModalView, State } from "paneworks";
import { Settings } from "prefkeep";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { load } from "../../../localizations";

const exit = vi.fn();
const notify = vi.fn();
const navigate = vi.fn();
let tabName: string;
let tabStack: ViewStack;

beforeEach(async () => {
	vi.useFakeTimers();
	vi.clearAllMocks();
	fillConfiguration();
	await load("en");
	window.plugins = { appExit: { exit } };
	tabName = "home";
	tabStack = new ViewStack().pushView(new View());
	// `initStack` follows the push so that `size()` equals `_length`, which the button reads as
	// "nothing above the tabs". A view pushed later makes the two differ and counts as a dialog.
	Object.assign(context, {
		settings: new Settings(),
		pubsub: new Emitter(),
		page: { navigate },
		viewstack: new ViewStack().pushView(new View()).initStack(),
		loadingScreen: { isVisible: () => false },
		tabs: {
			getActiveState: () => new State({ viewstack: tabStack }),
			getActiveTabName,
		},
	});
	utils.setLanguage("en");
	context.pubsub.on("notify", notify);
	utils.BackButton.middleware()(context, () => {});
});

afterEach(() => {
	// Without this, the buttons of earlier tests would answer the next press too.
	context.backbutton.off();
	delete window.plugins;
	vi.useRealTimers();
});

function getActiveTabName(): string {
	return tabName;
}

function press(): Event {
	// The event has to be cancelable, or `defaultPrevented` would stay false even after
	// `preventDefault`.
	const event = new Event("backbutton", { cancelable: true });
	document.dispatchEvent(event);
	return event;
}

test("two presses in time leave the app from the home tab", () => {
	expect(press().defaultPrevented).toBe(true);
	expect(notify).toHaveBeenCalledExactlyOnceWith("Press again to exit", {
		autohide: true,
		timeout: 3500,
		showIcon: false,
	});
	// At 3500 ms the first press has expired, so the second only announces again. The third comes
	// 3499 ms after that one, just in time to exit.
	vi.advanceTimersByTime(3500);
	press();
	expect(notify).toHaveBeenCalledTimes(2);
	expect(exit).not.toHaveBeenCalled();
	vi.advanceTimersByTime(3499);
	press();
	expect(exit).toHaveBeenCalledOnce();
});

test("another tab goes back page by page, then home", () => {
	tabName = "cart";
	// With two pages the first press pops one. The second finds nothing to go back to and opens
	// the home tab, without asking for another press.
	tabStack.pushView(new View());
	press();
	expect(tabStack.size()).toBe(1);
	expect(navigate).not.toHaveBeenCalled();
	press();
	expect(navigate).toHaveBeenCalledExactlyOnceWith("home", { trigger: true });
	expect(notify).not.toHaveBeenCalled();
});

test("a dialog with pages goes back page by page, then closes", () => {
	const modal = new NavigationModalView({ state: context.state });
	// The stub keeps the dialog from really closing; only the call matters here.
	const close = vi.spyOn(modal, "close").mockReturnValue();
	context.viewstack.pushView(modal);
	const pages = modal.getState()?.get("viewstack");
	pages?.pushView(new BaseView()).pushView(new BaseView());
	press();
	expect(pages?.size()).toBe(1);
	expect(close).not.toHaveBeenCalled();
	press();
	expect(close).toHaveBeenCalledOnce();
});

test("any other view above the tabs closes with the movement with which it opened", () => {
	const popView = vi.spyOn(context.viewstack, "popView");
	const dialog = new View();
	context.viewstack.pushView(dialog, { animated: true });
	press();
	expect(popView).toHaveBeenCalledExactlyOnceWith(dialog, { animated: true });
	expect(context.viewstack.size()).toBe(1);
});

test("the button does nothing under the loading screen", () => {
	Object.assign(context, { loadingScreen: { isVisible: () => true } });
	// The press is consumed even here, because `preventDefault` runs before the loading screen is
	// checked.
	expect(press().defaultPrevented).toBe(true);
	expect(notify).not.toHaveBeenCalled();
});

test("the tab bar stays while the first tab isn't there yet", () => {
	const { viewstack } = context;
	Object.assign(context, { tabs: { getActiveState() {}, getActiveTabName } });
	// Calling `initStack` again makes the second view part of the base, so it isn't taken for a
	// dialog. With no active state the button falls back to the app's stack, which must keep both
	// views.
	viewstack.pushView(new View()).initStack();
	press();
	expect(viewstack.size()).toBe(2);
});

test("on the first-run screens, where there are no tabs, the button goes back and leaves the app", () => {
	Object.assign(context, { tabs: undefined, loadingScreen: undefined });
	context.viewstack.pushView(new View());
	press();
	expect(context.viewstack.size()).toBe(1);
	// Without tabs the name defaults to "home", so this press announces the exit and the next one
	// leaves.
	press();
	press();
	expect(exit).toHaveBeenCalledOnce();
});
