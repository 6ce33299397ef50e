/*
 * Checks in a browser how a dialog handles buttons, taps, keys, focus, its name and its answer.
 * Each test starts with a new stack, opener button and log. The helper `open` shows a dialog that
 * writes handler calls and event names into that one log, so a comparison proves their order too.
 * Focus, names and removal can follow a call with a delay, hence the waits.
 */
import { ViewStack } from "layerdeck";
import { confirm } from "platform/dialogs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { requestNextAnimationFrame } from "../utils/requestAnimationFrame";
import "../../styles/index.css";
import ModalView, { type ModalViewOptions } from "./ModalView";

let stack: ViewStack;
let opener: HTMLButtonElement;
let calls: string[];

beforeEach(() => {
	stack = new ViewStack();
	opener = document.createElement("button");
	opener.textContent = "Open";
	document.body.append(opener, stack.el);
	calls = [];
});

afterEach(() => {
	vi.useRealTimers();
	stack.destroy();
	opener.remove();
});

/**
 * Both handlers return false, with different effects. After a tap on a toolbar button, false stops
 * the event, so only the handler is logged. The overlay goes through `cancel`, which ignores the
 * result, so "onCancel" is followed by "cancel".
 */
class NotingModal extends ModalView {
	onConfirm(): unknown {
		calls.push("onConfirm");
		return false;
	}
	override onCancel(): unknown {
		calls.push("onCancel");
		return false;
	}
}

async function open(
	options: ModalViewOptions = {},
	viewstack = stack,
): Promise<NotingModal> {
	const modal = new NotingModal({ viewstack, ...options });
	modal.on("all", (event: string) => calls.push(event));
	modal.open();
	await frames();
	return modal;
}

function frames(): Promise<void> {
	return new Promise((resolve) => requestNextAnimationFrame(() => resolve()));
}

function tap(modal: ModalView, selector: string): void {
	modal.el.querySelector<HTMLElement>(selector)?.click();
}

function buttonsOf(modal: ModalView): (string | null)[][] {
	return [...modal.el.querySelectorAll(".toolbar button")].map((button) => [
		button.getAttribute("data-button-name"),
		button.textContent,
		button.getAttribute("disabled"),
	]);
}

test("the toolbar shows its buttons, and new ones in their place", async () => {
	// Only false disables a button, so the 0 leaves "cancel" enabled.
	const modal = await open({ enables: { confirm: false, cancel: 0 } });
	expect(buttonsOf(modal)).toEqual([
		["cancel", "Cancel", null],
		["confirm", "Ok", "disabled"],
	]);
	// The empty label gives no button. Without a second argument the new names start enabled,
	// whatever was disabled before.
	modal.setButtons({ copy: "Copy <link>", none: "" });
	expect(buttonsOf(modal)).toEqual([["copy", "Copy <link>", null]]);
	expect(modal.isButtonEnabled("copy")).toBe(true);
	modal.setButtonEnabled("copy", false);
	expect(buttonsOf(modal)).toEqual([["copy", "Copy <link>", "disabled"]]);
	const bare = await open({ buttons: {} });
	expect(bare.el.className).not.toContain("has-toolbar");
	expect(bare.$(".toolbar")).toHaveLength(0);
});

test("a double tap on a button calls its handler once, which can stop the event", async () => {
	const modal = await open({ buttons: { confirm: "Ok", apply: "Apply" } });
	// A tap starts its pause with `setTimeout`, so the fake clock must be in place before the
	// first one.
	vi.useFakeTimers();
	tap(modal, ".confirm");
	tap(modal, ".apply");
	vi.advanceTimersByTime(200);
	tap(modal, ".confirm");
	tap(modal, ".apply");
	// Each button has its own pause of 300 ms: both react at 0 ms, both are ignored at 200 ms, and
	// "confirm" reacts again at 300 ms. "apply" has no handler here, so its event is logged
	// instead.
	expect(calls).toEqual(["onConfirm", "apply"]);
	vi.advanceTimersByTime(100);
	tap(modal, ".confirm");
	expect(calls).toEqual(["onConfirm", "apply", "onConfirm"]);
});

test('a tap beside the dialog and the Escape key raise "cancel", and don\'t close it', async () => {
	const modal = await open();
	tap(modal, ".overlay");
	expect(calls).toEqual(["onCancel", "cancel"]);
	await userEvent.keyboard("{Escape}");
	expect(calls).toEqual(["onCancel", "cancel", "onCancel", "cancel"]);
	expect(stack.getViewActive()).toBe(modal);
	// On an event that isn't cancelable, `preventDefault` does nothing and the check below would
	// fail.
	const move = new Event("touchmove", { bubbles: true, cancelable: true });
	modal.el.querySelector(".overlay")?.dispatchEvent(move);
	expect(move.defaultPrevented).toBe(true);
});

test("the second tap of a double tap leaves a new dialog open", async () => {
	stack.el.style.setProperty("--calm", "60s");
	const modal = await open();
	modal.el.classList.add("sheet");
	const getTapped = () => document.elementFromPoint(20, 20);
	expect(getTapped()).toBe(modal.el);
	// Until the animations end, the dialog's own element takes the tap. Cancelling is bound to the
	// overlay, so such a tap has no effect.
	for (const animation of document.getAnimations()) animation.finish();
	expect(getTapped()?.className).toContain("overlay");
});

test("a closing dialog takes no other answer, and lets no tap through", async () => {
	const modal = await open();
	const getTapped = () => document.elementFromPoint(20, innerHeight - 20);
	const [button] = modal.$(".toolbar .cancel");
	// Without this wait the last check could pass because the dialog is still opening, not because
	// it is closing.
	await vi.waitFor(() => expect(getTapped()).toBe(button));
	modal.close();
	expect(getTapped()).toBe(modal.el);
});

test("taps and keys in a dialog don't reach the dialog around it", async () => {
	const outer = await open();
	const pages = new ViewStack();
	outer.cache.$content.append(pages.el);
	const inner = await open({}, pages);
	// Takes the log's listener off the inner dialog, so a "cancel" could only come from the outer
	// one. Two taps and Escape must leave exactly three handler calls.
	inner.off();
	tap(inner, ".overlay");
	tap(inner, ".cancel");
	await userEvent.keyboard("{Escape}");
	expect(calls).toEqual(["onCancel", "onCancel", "onCancel"]);
	inner.close();
	await userEvent.keyboard("{Escape}");
	expect(calls.slice(3)).toEqual(["onCancel", "cancel"]);
	pages.destroy();
});

test("the keys answer a message of the browser, and leave the dialog below it open", async () => {
	const modal = await open();
	modal.$(".cancel")[0]?.focus();
	const chosen = vi.fn();
	const buttonLabels = ["Return", "Exchange"];
	confirm({ message: "What next?", buttonLabels, isChoice: true }, chosen);
	// The message gets these keys, so the log stays empty despite the Escape. The focus then
	// returns to the button, and the next Escape cancels the dialog.
	await userEvent.keyboard("{Escape}{Tab}{Enter}");
	expect(chosen).toHaveBeenCalledExactlyOnceWith(2);
	expect(calls).toEqual([]);
	expect(document.activeElement).toBe(modal.$(".cancel")[0]);
	await userEvent.keyboard("{Escape}");
	expect(calls).toEqual(["onCancel", "cancel"]);
});

class SizeModal extends ModalView<ModalViewOptions, [size: string]> {}

test.each<[string, (modal: SizeModal) => unknown]>([
	["closed", (modal) => modal.close()],
	["taken off by the phone's back button", () => stack.popView()],
	["cleared with its stack", () => stack.clearStack(0)],
	["destroyed", (modal) => modal.destroy()],
])("a dialog that is %s tells its caller once", async (_way, leave) => {
	const done = vi.fn();
	stack.pushView(new ModalView());
	const left = new SizeModal({ viewstack: stack }).open(done);
	leave(left);
	await vi.waitFor(() => expect(left.isDestroyed()).toBe(true));
	// Both `onPop` and `onDestroy` call `answer`, but the first call clears the callback. In the
	// second round "M" uses it up, so neither "L" nor the leaving adds a call.
	expect(done.mock.calls).toEqual([[]]);
	const answered = new SizeModal({ viewstack: stack }).open(done);
	answered.answer("M");
	answered.answer("L");
	leave(answered);
	await vi.waitFor(() => expect(answered.isDestroyed()).toBe(true));
	expect(done.mock.calls).toEqual([[], ["M"]]);
});

test("the focus stays in the dialog and the toasts above it, and returns to the control that had opened it", async () => {
	opener.focus();
	const modal = await open();
	const toast = document.createElement("button");
	toast.textContent = "Try again";
	stack.el.after(toast);
	opener.inert = true;
	modal.cache.$content.append(
		'<button style="visibility: hidden">Back</button><input id="name">',
	);
	expect(document.activeElement).toBe(modal.el);
	const visited = [];
	for (let step = 0; step < 5; step++) {
		await userEvent.tab();
		visited.push(document.activeElement?.textContent);
	}
	// The input has no text and shows as "". The invisible "Back" is skipped, and the fifth Tab
	// wraps from the toast to the input.
	expect(visited).toEqual(["", "Cancel", "Ok", "Try again", ""]);
	await userEvent.tab({ shift: true });
	expect(document.activeElement).toBe(toast);
	toast.remove();
	// An inert element can't take the focus, so this must be lifted before the dialog closes.
	opener.inert = false;
	modal.$("#name")[0]?.focus();
	modal.$("#name")[0]?.blur();
	await frames();
	expect(document.activeElement).toBe(modal.el);
	modal.close();
	await vi.waitFor(() => expect(document.activeElement).toBe(opener));
});

test("the keys scroll a text that is longer than its dialog", async () => {
	const modal = await open();
	const [content] = modal.cache.$content;
	if (!content) throw new Error("The dialog has no content");
	content.innerHTML = '<p style="height: 3000px">Returns</p>';
	// Tab has to reach the scrolling content first, since End scrolls what has the focus.
	await userEvent.keyboard("{Tab}{End}");
	await vi.waitFor(() => expect(content.scrollTop).toBeGreaterThan(0));
	await userEvent.tab();
	expect(document.activeElement?.textContent).toBe("Cancel");
});

test("a dialog has its title as its name, also when the title comes later", async () => {
	const modal = await open();
	expect(modal.el).toHaveRole("dialog");
	// The blank `h1` must not become the name.
	modal.cache.$content.append("<h1> </h1><h2>Returns</h2>");
	await vi.waitFor(() => expect(modal.el).toHaveAccessibleName("Returns"));
});

test("after a dialog that another one opened, the focus returns to the opener of the first", async () => {
	opener.focus();
	const first = await open();
	first.$(".confirm")[0]?.focus();
	const second = await open();
	// The button that was focused when the second dialog opened goes away with the first, so the
	// focus has to return one opener further back.
	stack.popView(first);
	second.close();
	await vi.waitFor(() => expect(document.activeElement).toBe(opener));
});

test("the focus goes to the next control when the opener is hidden", async () => {
	const next = document.createElement("button");
	opener.after(next);
	opener.focus();
	const modal = await open();
	opener.hidden = true;
	modal.close();
	await vi.waitFor(() => expect(document.activeElement).toBe(next));
	next.remove();
});
