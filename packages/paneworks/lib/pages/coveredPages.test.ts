/*
 * Pushes and pops pages on a stack in a live document and asks the browser which element lies
 * under one fixed point. The button of each page covers it, so the element found tells which page
 * would get a tap there. The stylesheet is loaded because hit testing follows the styles in
 * effect.
 */
import "../../styles/index.css";
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test } from "vitest";
import PageView from "../PageView";

const POINT = [20, 20] as const;
const MOVE_MS = 100;

let stack: ViewStack;

beforeEach(() => {
	context.device = new Device(navigator);
	stack = new ViewStack({ className: "viewstack" });
	document.body.append(stack.el);
});

afterEach(() => {
	stack.destroy();
});

/** Puts a page with one button, raised above its page, on top of the stack. */
function open(): { page: PageView; button: HTMLElement } {
	const page = new PageView({ viewstack: stack, duration: MOVE_MS });
	const button = document.createElement("button");
	button.style.cssText = "position: absolute; inset: 0; z-index: 10";
	page.el.append(button);
	stack.pushView(page, { animated: true });
	return { page, button };
}

function tapped(): Element | null {
	return document.elementFromPoint(...POINT);
}

function settled(): Promise<void> {
	return new Promise((resolve) => setTimeout(resolve, MOVE_MS * 2));
}

test("a second tap never reaches what a page is about to cover, or what it uncovers", async () => {
	const first = open();
	await settled();
	expect(tapped()).toBe(first.button);

	const second = open();
	// Asked in the same task as the push, before a timer or frame can run, so the first button
	// must be out of reach as soon as pushView returns.
	expect(tapped()).not.toBe(first.button);
	await settled();
	expect(tapped()).toBe(second.button);

	stack.popView(second.page, { animated: true });
	expect(tapped()).not.toBe(second.button);
	expect(tapped()).not.toBe(first.button);
	await settled();
	expect(tapped()).toBe(first.button);
});
