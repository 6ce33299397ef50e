/*
 * Drives a single bar without a navigation view. `show` puts it in the shared variable `bar` and
 * waits until its parts exist. The first tests call `move` and compare inline styles, which hold
 * the target, or computed styles, which hold the current state of a transition. The others click
 * the parts and check their content.
 */
import "../../styles/index.css";
import { ViewStack } from "layerdeck";
import { View } from "modelbase";
import { afterEach, expect, test, vi } from "vitest";
import { comeToRest } from "../../../../tests/support/comeToRest";
import { passFrames } from "../../../../tests/support/passFrames";
import { html } from "../utils/html";
import OsBarView, { type OsBarViewOptions } from "./OsBarView";

const DURATION_MS = 100;
let bar: OsBarView;

// Removes the bar assigned last, so a test that makes a second one has to remove the first itself.
afterEach(() => bar.remove());

async function show(options: OsBarViewOptions = {}): Promise<void> {
	bar = new OsBarView({ duration: DURATION_MS, ...options });
	document.body.append(bar.el);
	bar.render();
	// The parts get into `bar.cache` during the render, so tests may read them only after this
	// wait.
	await vi.waitFor(() => expect(bar.rendered).toBe(true));
}

/** The visible title: its distance to the right in percent, and its opacity. */
function look(): { shift: number; opacity: number } {
	const { center } = bar.cache;
	if (!center) throw new Error("not rendered");
	const { transform, opacity } = getComputedStyle(center);
	// `m41` is the horizontal shift in pixels, and `offsetWidth` ignores transforms: 80 pixels at
	// a width of 200 give 40 percent. Without a shift, a width of 0 would give NaN, so tests of
	// the shift set a title.
	const shift = new DOMMatrix(transform).m41 / center.offsetWidth;
	return { shift: shift * 100, opacity: Number(opacity) };
}

test.each([
	[OsBarView.PUSH, 100, "translate3d(0%, 0px, 0px)", "1"],
	[OsBarView.DETACH, 0, "translate3d(-40%, 0px, 0px)", "0"],
	[OsBarView.RESTORE, 100, "translate3d(0%, 0px, 0px)", "1"],
	[OsBarView.POP, 0, "translate3d(40%, 0px, 0px)", "0"],
] as const)(
	"a move of kind %i to %i percent leaves each part of the bar in its place",
	async (kind, percentage, transform, opacity) => {
		await show();
		bar.move(percentage, kind, true);
		// A few frames are enough, because the inline style has its end value while the transition
		// still runs.
		await passFrames(4);
		for (const side of [bar.cache.left, bar.cache.center, bar.cache.right]) {
			expect(side?.style.transform).toBe(transform);
			expect(side?.style.opacity).toBe(opacity);
		}
	},
);

test("a bar that a finger releases continues from where it is", async () => {
	await show({ center: "Coats" });
	bar.move(100, OsBarView.PUSH, true);
	await comeToRest();
	bar.move(50, OsBarView.POP, false);
	const eased = bar.easingOut(0.5);
	// The way out is 40 percent of the width. If the easing gave 0.3, the title would be shifted
	// by 28 percent with an opacity of 0.3.
	expect(look().shift).toBeCloseTo(40 * (1 - eased), 0);
	expect(look().opacity).toBeCloseTo(eased, 2);
	const held = look();
	bar.move(0, OsBarView.POP, true);
	// Read without a frame in between, so a jump at the release would show here.
	expect(look()).toEqual(held);
	await comeToRest();
	expect(look()).toEqual({ shift: 40, opacity: 0 });
});

test.each(["push_left", "zoom_in"])(
	"a %s bar that has to return doesn't jump",
	async (pageAnimation) => {
		await show({ center: "Coats", pageAnimation });
		bar.move(100, OsBarView.PUSH, true);
		await comeToRest();
		// The number of frames the bar has been leaving: not at all, just begun, and well under
		// way.
		for (const gone of [0, 1, 4]) {
			if (gone) bar.move(0, OsBarView.DETACH, true);
			await passFrames(gone);
			const before = look();
			bar.move(100, OsBarView.RESTORE, true);
			const after = look();
			// Allows a difference of less than 0.5 percent, and the next line one of less than
			// 0.05 in opacity.
			expect(after.shift).toBeCloseTo(before.shift, 0);
			expect(after.opacity).toBeCloseTo(before.opacity, 1);
			// Brings the bar back to its place, where the next round has to begin.
			await comeToRest();
			expect(look()).toEqual({ shift: 0, opacity: 1 });
		}
	},
);

test('a bar with "zoom_in" only fades', async () => {
	await show({ pageAnimation: "zoom_in" });
	bar.move(100, OsBarView.PUSH, true);
	await comeToRest();
	expect(look().opacity).toBe(1);
	bar.move(50, OsBarView.POP, false);
	bar.move(0, OsBarView.POP, true);
	await comeToRest();
	expect(look().opacity).toBe(0);
	// An empty inline style means that no transform was set, not even one of zero.
	expect(bar.cache.center?.style.transform).toBe("");
});

test("a side that isn't animated moves only with a finger", async () => {
	await show({ animateLeft: false });
	bar.move(100, OsBarView.PUSH, true);
	await comeToRest();
	// This is the opacity from the render, which the animated move left alone.
	expect(bar.cache.left?.style.opacity).toBe("0");
	bar.move(100, OsBarView.POP, false);
	expect(bar.cache.left?.style.opacity).toBe("1");
});

test("a double tap on the left side goes back once", async () => {
	const viewstack = new ViewStack();
	const clicked = vi.fn();
	// The spy still calls the real method, here on an empty stack.
	const popped = vi.spyOn(viewstack, "popView");
	await show({ viewstack, left: html`<i class="icon-angle-left"></i>` });
	bar.on("leftClick", clicked);
	bar.cache.left?.click();
	// Follows at once, so the debounced handler drops it. The first click has to take effect
	// without delay, as the checks don't wait.
	bar.cache.left?.click();
	expect(clicked).toHaveBeenCalledOnce();
	expect(popped).toHaveBeenCalledExactlyOnceWith(undefined, {
		animated: true,
		delay: true,
	});
});

test("a left side that isn't a back button pops no page", async () => {
	const viewstack = new ViewStack();
	const clicked = vi.fn();
	const popped = vi.spyOn(viewstack, "popView");
	// The click is still raised as an event, so the owner of the bar can decide what it does.
	await show({ viewstack, popViewOnBackButton: false, left: "Cancel" });
	bar.on("leftClick", clicked);
	bar.cache.left?.click();
	expect(clicked).toHaveBeenCalledOnce();
	expect(popped).not.toHaveBeenCalled();
});

test("the back button can be hidden and shown before and after the render", async () => {
	await show({ left: "Back" });
	bar.hideBackButton();
	// On a rendered bar the display changes in an animation frame, not during the call.
	await passFrames(1);
	expect(bar.cache.left?.style.display).toBe("none");
	bar.showBackButton();
	await passFrames(1);
	expect(bar.cache.left?.style.display).toBe("");

	bar.remove();
	bar = new OsBarView();
	// Before the render there is no part to hide. The call only sets the option, which the render
	// reads.
	bar.hideBackButton();
	bar.render();
	await passFrames(2);
	expect(bar.cache.left?.style.display).toBe("none");
});

test("a side shows a view, an element or markup, and a text as it is written", async () => {
	const view = new View({ className: "child" });
	await show({
		left: view,
		center: "<b>Coats</b> & jackets",
		right: html`<i class="icon-share"></i>`,
		addClass: () => "back-bar form-bar",
	});
	// The view's own element is put in, not a copy.
	expect(bar.cache.left?.firstElementChild).toBe(view.el);
	// The tags are part of the text, so a plain string isn't parsed as markup. The value made with
	// `html` on the right side is.
	expect(bar.cache.center?.textContent).toBe("<b>Coats</b> & jackets");
	expect(bar.cache.right?.querySelector(".icon-share")).not.toBeNull();
	expect(bar.el.matches(".ui-os-navigation-bar.back-bar.form-bar")).toBe(true);
});
