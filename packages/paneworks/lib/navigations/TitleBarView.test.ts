/*
 * Checks a title bar's fades by its inline opacity, and how it renders text and markup.
 */
import { expect, test, vi } from "vitest";
import { html } from "../utils/html";
import TitleBarView from "./TitleBarView";

test("a title fades with its page, and a finger replaces a fade that hasn't begun", async () => {
	const bar = new TitleBarView({ title: "Coats", duration: 0 });
	const { style } = bar.el;
	expect(style.opacity).toBe("0");
	bar.move(100, TitleBarView.PUSH);
	await vi.waitFor(() => expect(style.opacity).toBe("1"));
	bar.move(0, TitleBarView.POP);
	// Follows without a wait, so it has to cancel the fade to 0.
	bar.move(50, TitleBarView.POP);
	const held = style.opacity;
	expect(Number(held)).toBeCloseTo(bar.easingOut(0.5), 3);
	// Gives a leftover fade the time to show itself.
	await new Promise((resolve) => setTimeout(resolve, 60));
	expect(style.opacity).toBe(held);
});

// A plain string is shown as text; only `html` gives markup.
test.each([
	["<i>Coats</i>", "<i>Coats</i>"],
	[html`<i>Coats</i>`, "Coats"],
])("the title %s reads %s", async (title, text) => {
	const bar = new TitleBarView({ title });
	bar.render();
	await vi.waitFor(() => expect(bar.el.textContent).toBe(text));
});
