/*
 * Runs the loading screen in a browser with real timers, so the pauses are chosen around its
 * limits: it appears 200 ms after `show`, stays 500 ms after the last `hide`, shows a mark for 800
 * ms and speaks after 1200 ms. Before each test the shared `context` gets its screen anew, and
 * `getScreen` reads it from there. The mock `left` counts the events that tell that the screen has
 * gone.
 */
import "paneworks/styles.css";
import "vendora";
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import ComponentsController from "../../../../../../app/loading/ComponentsController";
import { openScreen } from "../../../../../../tests/support/services";
import { useApp } from "../../../../../../tests/support/useApp";

const left = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.clearAllMocks();
	openScreen();
	// Without the old screen, `getScreen` throws below unless the middleware has set one, so no
	// counter carries over from the test before.
	Object.assign(context, {
		loadingScreen: undefined,
		notificationCenter: undefined,
	});
	ComponentsController.initializeStaticViewMiddleware(context, () => {});
	getScreen().on("screenAnimationEnd", left);
});

function getScreen() {
	if (!context.loadingScreen) throw new Error("There is no loading screen");
	return context.loadingScreen;
}

function pass(milliseconds: number): Promise<void> {
	return new Promise((resolve) => setTimeout(resolve, milliseconds));
}

test("a short wait shows no screen", async () => {
	getScreen().show();
	// Ends before the 200 ms are over, so `hide` cancels the appearance. The loop then watches for
	// 700 ms, past the 500 ms after which hiding runs. That finds no class `show` to replace, so
	// no event follows.
	await pass(100);
	getScreen().hide();
	for (let i = 0; i < 7; i++) {
		await pass(100);
		expect(getScreen().el).not.toBeVisible();
	}
	expect(left).not.toHaveBeenCalled();
});

test("waits that overlap share the screen, which raises one event when it has gone", async () => {
	getScreen().show();
	getScreen().show();
	await vi.waitFor(() => expect(getScreen().el).toBeVisible());
	getScreen().hide();
	await pass(700);
	expect(getScreen().isVisible()).toBe(true);

	getScreen().hide();
	await vi.waitFor(() => expect(left).toHaveBeenCalled());
	await vi.waitFor(() => expect(getScreen().el).not.toBeVisible());
	expect(left).toHaveBeenCalledOnce();
});

test("the screen stays when the next wait begins shortly after the last one", async () => {
	getScreen().show();
	await vi.waitFor(() => expect(getScreen().el).toBeVisible());
	// The timer of this `hide` still fires after 500 ms, but finds the counter at 1 and leaves the
	// screen.
	getScreen().hide();
	getScreen().show();
	await pass(700);
	expect(getScreen().isVisible()).toBe(true);

	getScreen().hide();
	await vi.waitFor(() => expect(left).toHaveBeenCalledOnce());
});

test("a mark ends the wait without a call of `hide`, and the next wait begins without it", async () => {
	const screen = getScreen();
	const find = (name: string) => screen.el.querySelector(`.${name}`);
	screen.show();
	await pass(300);
	screen.success();
	await vi.waitFor(() => expect(find("success")).toBeVisible());
	expect(find("loading")).not.toBeVisible();
	await vi.waitFor(() => expect(left).toHaveBeenCalledOnce());

	expect(screen.counter).toBe(0);
	screen.show();
	await vi.waitFor(() => expect(find("loading")).toBeVisible());
	expect(find("success")).toBeNull();
});

test("a mark that comes while the screen fades out ends its own wait, too", async () => {
	const screen = getScreen();
	screen.show();
	await pass(300);
	screen.hide();
	// 350 ms lie within the 500 ms of the pending hide, so its timer finds the new wait. The mark
	// calls `hide` itself 800 ms after `success`, which takes the counter from 1 to 0.
	await pass(350);
	screen.show();
	screen.success();
	await vi.waitFor(() => expect(screen.counter).toBe(0));
	await vi.waitFor(() => expect(screen.el).not.toBeVisible());
});

test("a screen reader says once that the customer has to wait, and nothing about a short wait", async () => {
	const screen = getScreen();
	const said: string[] = [];
	await vi.waitFor(() => expect(screen.rendered).toBe(true));
	const status = screen.el.querySelector("[role=status]");
	const listener = new MutationObserver(() => {
		// `reset` empties the text, which the observer notices too, so only a filled one counts.
		if (status?.textContent) said.push(status.textContent);
	});
	listener.observe(screen.el, { childList: true, subtree: true });
	const wait = async (milliseconds: number) => {
		screen.show();
		await pass(milliseconds);
		screen.hide();
	};

	// 600 ms stay under the 1200 ms. The four waits below last 2800 ms together, and each begins
	// before the next frame, so the first one's timer goes on and speaks once.
	await wait(600);
	await vi.waitFor(() => expect(left).toHaveBeenCalledOnce());
	expect(said).toEqual([]);
	// One wait follows the other at once.
	for (let part = 0; part < 4; part++) await wait(700);
	await vi.waitFor(() => expect(left).toHaveBeenCalledTimes(2));
	expect(said).toEqual(["Please wait"]);
	// The page of a bank covers the app during a wait.
	screen.show();
	await vi.waitFor(() => expect(said).toHaveLength(2));
	screen.tellAgain();
	await vi.waitFor(() => expect(said).toHaveLength(3));
	screen.hide();
});

test("the page takes no taps during a wait, and takes them again afterwards", async () => {
	const getTopmost = () => document.elementFromPoint(9, 9);
	const below = getTopmost();
	getScreen().show();
	await vi.waitFor(() => expect(getTopmost()).toBe(getScreen().el));
	getScreen().hide();
	await vi.waitFor(() => expect(getTopmost()).toBe(below));
});

test("the keyboard doesn't press a covered button", async () => {
	const button = document.createElement("button");
	const press = vi.fn();
	button.addEventListener("click", press);
	document.body.append(button);
	button.focus();
	getScreen().show();
	await vi.waitFor(() => expect(getScreen().el).toBeVisible());
	await userEvent.keyboard("{Enter} ");
	expect(press).not.toHaveBeenCalled();

	getScreen().hide();
	// The screen is still visible here, but keys are stopped only while the counter is above 0.
	await userEvent.keyboard("{Enter}");
	expect(press).toHaveBeenCalledOnce();
	button.remove();
});
